namespace Brimwold.Engine;

public enum LogKind { Info, Warning, Error, Exception }

public readonly record struct LogEntry(LogKind Kind, string Text, string? Stack);

/// <summary>The engine's log. Colour tags in a text pass through; whoever shows it decides what they mean.</summary>
public static class Log
{
    static readonly Lock Gate = new();
    static LogFile? _file;
    static bool _telling;

    /// <summary>Entries below this kind are not printed; they are still told and stand in the file.</summary>
    public static LogKind LeastPrinted { get; set; } = LogKind.Info;

    /// <summary>Entries below this kind are neither written nor told.</summary>
    public static LogKind Least { get; set; } = LogKind.Info;

    /// <summary>Where lines go; the console unless the host says otherwise.</summary>
    public static TextWriter Output { get; set; } = Console.Out;

    /// <summary>Told at once, on the thread that wrote the entry, one entry after the other.</summary>
    public static event Action<LogEntry>? Written;

    public static void Info(string text) => Write(LogKind.Info, text, null);
    public static void Warning(string text) => Write(LogKind.Warning, text, null);
    public static void Error(string text) => Write(LogKind.Error, text, null);
    public static void Exception(Exception e, string? where = null) =>
        Write(LogKind.Exception, where == null ? $"{e.GetType().Name}: {e.Message}" : $"{where}: {e.GetType().Name}: {e.Message}", e.StackTrace);

    /// <summary>Stands in the file only, whatever the level.</summary>
    internal static void Note(string text) => _file?.Add($"{DateTime.Now:HH:mm:ss.fff} {text}");

    /// <summary>From now on the log goes to a file as well, beside those of the last few runs.</summary>
    internal static void Open(string? dataFolder)
    {
        if (dataFolder == null) return;
        _file = new LogFile(Path.Combine(dataFolder, "logs"));
        AppDomain.CurrentDomain.UnhandledException += Crash;
    }

    internal static void Close()
    {
        AppDomain.CurrentDomain.UnhandledException -= Crash;
        _file?.Dispose();
        _file = null;
        LeastPrinted = Least = LogKind.Info;
    }

    static void Crash(object sender, UnhandledExceptionEventArgs e)
    {
        Exception((Exception)e.ExceptionObject, "crash");
        Close();
    }

    static void Write(LogKind kind, string text, string? stack)
    {
        if (kind < Least) return;
        lock (Gate)
        {
            string line = kind == LogKind.Info ? text : $"{kind}: {text}";
            if (stack != null) line += Environment.NewLine + stack;
            if (kind >= LeastPrinted) Output.WriteLine(line);
            Note(line);
            // What a receiver writes itself is not told again, or it would never end.
            if (_telling) return;
            _telling = true;
            foreach (var receiver in Written?.GetInvocationList() ?? [])
                try { ((Action<LogEntry>)receiver)(new(kind, text, stack)); } catch { }
            _telling = false;
        }
    }
}
