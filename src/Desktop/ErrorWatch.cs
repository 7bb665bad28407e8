using System.IO.Enumeration;
using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>Notes whether the log tells errors while this lives.</summary>
public sealed class ErrorWatch : IDisposable
{
    readonly List<string> _allowed = [];

    public ErrorWatch() => Log.Written += Note;

    public string? First { get; private set; }

    /// <summary>From now on such an error does not count. * stands for anything.</summary>
    public void Allow(string text) => _allowed.Add(text);

    public void Dispose() => Log.Written -= Note;

    void Note(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error && !_allowed.Exists(text => FileSystemName.MatchesSimpleExpression(text, entry.Text, ignoreCase: false))) First ??= entry.Text;
    }
}
