namespace Pellack.Framework.Core;

/// <summary>Coloured lines, straight to the engine's log.</summary>
public static class Speaker
{
    public static void Log(object? message) => HLog.Log($"[>>] {message}");
    public static void Warning(object? message) => HLog.LogWarning($"<color=yellow>[>>] {message}</color>");
    public static void Error(object? message) => HLog.LogError($"<color=red>[>>] {message}</color>");
    public static void Highlight(object? message) => HLog.Log($"<color=green>[>>] {message}</color>");
    public static void Exception(string? exception) => HLog.LogError($"<color=red>[Exception] {exception}</color>");
    public static void Exception(Exception exception) => Exception(exception.Message);
}
