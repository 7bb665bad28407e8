/*
 * Turns a message into text with ToString, null into an empty line, and adds neither level nor
 * time.
 */
namespace Brimwold;

/// <summary>Passes text straight to the engine's log.</summary>
public static class HLog
{
    public static void Log(object? message) => Engine.Log.Info(message?.ToString() ?? "");
    public static void LogWarning(object? message) => Engine.Log.Warning(message?.ToString() ?? "");
    public static void LogError(object? message) => Engine.Log.Error(message?.ToString() ?? "");
}
