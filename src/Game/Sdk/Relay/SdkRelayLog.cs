namespace Brimwold;

/// <summary>The log of the platform's services.</summary>
public static class SdkRelayLog
{
    /// <summary>Lines below it are not written.</summary>
    public static DLogType MinLogType { get; set; } = DLogType.Log;

    public static void Log(object? message) => Write(DLogType.Log, message);
    public static void LogWarning(object? message) => Write(DLogType.Warning, message);
    public static void LogError(object? message) => Write(DLogType.Error, message);
    public static void LogAssertion(object? message) => Write(DLogType.Assert, message);
    public static void LogFormat(string format, params object?[] args) => Log(SdkRelayUtils.FormatString(format, args));
    public static void LogWarningFormat(string format, params object?[] args) => LogWarning(SdkRelayUtils.FormatString(format, args));
    public static void LogErrorFormat(string format, params object?[] args) => LogError(SdkRelayUtils.FormatString(format, args));
    public static void TagLog(DLogType logType, string tag, object? message) => Write(logType, $"[{tag}]{message ?? "Null"}");

    public static void LogException(string msg, Exception error)
    {
        Log(msg);
        LogError($"[Exception]{error}");
    }

    static void Write(DLogType type, object? message)
    {
        if (type < MinLogType) return;
        string line = $"[SdkRelay][Tick:{Time.Clock.GetLocalNow().TimeOfDay:c}]: {message ?? "Null"} ";
        if (type == DLogType.Log) HLog.Log(line);
        else if (type == DLogType.Warning) HLog.LogWarning(line);
        else HLog.LogError(line);
    }

    public enum DLogType { Log = 1, Warning, Error, Assert, TrueLog }
}
