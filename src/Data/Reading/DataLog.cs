namespace Brimwold;

/// <summary>What the data have to say. The program hands it on to its log.</summary>
public static class DataLog
{
    public static Action<string>? OnInfo { get; set; }
    public static Action<string>? OnError { get; set; }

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
        OnError?.Invoke(Place == null ? text : $"{Place()}: {text}");
    }
}
