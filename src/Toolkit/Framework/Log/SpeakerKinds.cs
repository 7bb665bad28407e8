/*
 * Marks lines with a prefix, and with colour tags for all but plain ones, before passing them to
 * HLog.
 */
namespace Pellack.Framework.Core;

/// <summary>More kinds of lines for <see cref="Speaker"/>.</summary>
public static class SpeakerKinds
{
    extension(Speaker)
    {
        public static void Log(object? message) => HLog.Log($"[>>] {message}");
        public static void Warning(object? message) => HLog.LogWarning($"<color=yellow>[>>] {message}</color>");
        public static void Error(object? message) => HLog.LogError($"<color=red>[>>] {message}</color>");
        public static void Exception(string? exception) => HLog.LogError($"<color=red>[Exception] {exception}</color>");
        // Only the message is kept; the type, stack trace and inner exceptions do not reach the
        // log.
        public static void Exception(Exception exception) => Speaker.Exception(exception.Message);
    }
}
