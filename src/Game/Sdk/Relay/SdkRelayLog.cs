namespace Brimwold;

/// <summary>The log of the platform's services.</summary>
public static class SdkRelayLog
{
    public static void Log(object? message) => HLog.Log(Line(message));
    public static void LogWarning(object? message) => HLog.LogWarning(Line(message));
    public static void LogError(object? message) => HLog.LogError(Line(message));

    static string Line(object? message) => $"[SdkRelay][Tick:{Time.Clock.GetLocalNow().TimeOfDay:c}]: {message ?? "Null"} ";
}
