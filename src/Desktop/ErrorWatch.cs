using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>Notes whether the log tells errors while this lives.</summary>
public sealed class ErrorWatch : IDisposable
{
    public ErrorWatch() => Log.Written += Note;

    public string? First { get; private set; }

    public void Dispose() => Log.Written -= Note;

    void Note(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error) First ??= entry.Text;
    }
}
