namespace Brimwold;

/// <summary>The log of the platform's services.</summary>
public static partial class SdkRelayLog
{
    public static void Log(object? message) => HLog.Log($"[SdkRelay][Tick:{Time.Clock.GetLocalNow().TimeOfDay:c}]: {message ?? "Null"} ");
}
