namespace Brimwold;

/// <summary>Passes text straight to the engine's log.</summary>
public static class HLog
{
    public static void Log(object? message) => Engine.Log.Info(message?.ToString() ?? "");
    public static void LogWarning(object? message) => Engine.Log.Warning(message?.ToString() ?? "");
    public static void LogError(object? message) => Engine.Log.Error(message?.ToString() ?? "");
    public static void LogFormat(string format, params object?[] args) => Log(string.Format(format, args));
    public static void LogWarnFormat(string format, params object?[] args) => LogWarning(string.Format(format, args));
    public static void LogErrorFormat(string format, params object?[] args) => LogError(string.Format(format, args));

    /// <summary>Tells what is wrong when the condition does not hold.</summary>
    public static void Assert(bool condition, string info)
    {
        if (!condition) LogError(info);
    }
}
