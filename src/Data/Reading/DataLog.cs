using System.Collections.Concurrent;

namespace Brimwold;

/// <summary>What the data have to say. The program hands it on to its log.</summary>
public static class DataLog
{
    public static Action<string>? OnInfo { get; set; }

    /// <summary>Hears each fault once, however many read the same tables.</summary>
    public static Action<string>? OnError
    {
        get;
        set
        {
            field = value;
            Told.Clear();
        }
    }

    static readonly ConcurrentDictionary<string, bool> Told = new();

    /// <summary>Errors told by this thread so far: whoever reads something doubtful compares before and after.</summary>
    [field: ThreadStatic]
    internal static int Errors { get; private set; }

    /// <summary>Tells what this thread is reading, for errors.</summary>
    [field: ThreadStatic]
    internal static Func<string>? Place { get; set; }

    public static void Info(string text) => OnInfo?.Invoke(text);

    public static void Error(string text)
    {
        Errors++;
        string line = Place == null ? text : $"{Place()}: {text}";
        if (Told.TryAdd(line, true)) OnError?.Invoke(line);
    }
}
