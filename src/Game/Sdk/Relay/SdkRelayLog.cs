/*
 * Puts a common prefix with the local time of day before each message and passes it to the HLog
 * method for its level.
 */
namespace Brimwold;

/// <summary>The log of the platform's services.</summary>
public static class SdkRelayLog
{
    /// <summary>Lines below it are not written.</summary>
    public static DLogType MinLogType { get; set; } = DLogType.Log;

    public static void Log(object? message) => Write(DLogType.Log, message);
    public static void LogWarning(object? message) => Write(DLogType.Warning, message);
    public static void LogError(object? message) => Write(DLogType.Error, message);

    internal static void Write(DLogType type, object? message)
    {
        // Compares enum numbers: with Warning (2) as minimum, Log (1) is dropped and Error (3) is
        // written.
        if (type < MinLogType) return;
        string line = $"[SdkRelay][Tick:{Time.Clock.GetLocalNow().TimeOfDay:c}]: {message ?? "Null"} ";
        if (type == DLogType.Log) HLog.Log(line);
        else if (type == DLogType.Warning) HLog.LogWarning(line);
        else HLog.LogError(line);
    }

    public enum DLogType { Log = 1, Warning, Error, Assert, TrueLog }
}
