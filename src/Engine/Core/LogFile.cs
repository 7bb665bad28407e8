using System.Collections.Concurrent;

namespace Brimwold.Engine;

/// <summary>
/// Keeps lines in a file beside those of the last few runs. A thread of its own writes them: a slow disk never holds up a frame.
/// </summary>
public sealed class LogFile : IDisposable
{
    const int Kept = 5;
    const long Most = 20_000_000;

    readonly BlockingCollection<string> _lines = [];
    readonly Thread _writer;

    public LogFile(string folder)
    {
        _writer = new Thread(() => Write(folder)) { IsBackground = true, Name = "log" };
        _writer.Start();
    }

    /// <summary>For any thread.</summary>
    public void Add(string line)
    {
        // It may come while the file is being closed.
        try { _lines.Add(line); }
        catch (InvalidOperationException) { }
    }

    /// <summary>Returns when everything is written.</summary>
    public void Dispose()
    {
        _lines.CompleteAdding();
        _writer.Join();
    }

    void Write(string folder)
    {
        try
        {
            using var file = Open(folder);
            foreach (var line in _lines.GetConsumingEnumerable())
            {
                // A fault in every frame would fill the disk.
                if (file.BaseStream.Position > Most) continue;
                file.WriteLine(line);
                if (_lines.Count == 0) file.Flush();
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"no log file: {e.Message}");
            foreach (var _ in _lines.GetConsumingEnumerable()) { }
        }
    }

    static StreamWriter Open(string folder)
    {
        SafeFile.MakeFolder(folder);
        foreach (var old in Directory.GetFiles(folder, "*.log").OrderDescending().Skip(Kept - 1)) File.Delete(old);
        return new StreamWriter(SafeFile.Create(Path.Combine(folder, $"{DateTime.Now:yyyy-MM-dd HH.mm.ss} {Environment.ProcessId}.log"), FileMode.Append));
    }
}
