/*
 * Adds formatted, tagged and exception entries on top of the log's own methods. The format
 * variants build the whole text first and then pass it on as a plain message.
 */
namespace Brimwold;

/// <summary>More words for <see cref="SdkRelayLog"/>.</summary>
public static class SdkRelayLogKinds
{
    extension(SdkRelayLog)
    {
        public static void LogAssertion(object? message) => SdkRelayLog.Write(SdkRelayLog.DLogType.Assert, message);
        public static void LogFormat(string format, params object?[] args) => SdkRelayLog.Log(Utils.FormatString(format, args));
        public static void LogWarningFormat(string format, params object?[] args) => SdkRelayLog.LogWarning(Utils.FormatString(format, args));
        public static void LogErrorFormat(string format, params object?[] args) => SdkRelayLog.LogError(Utils.FormatString(format, args));
        // A null message is written out: the tag Pay gives "[Pay]Null".
        public static void TagLog(SdkRelayLog.DLogType type, string tag, object? message) => SdkRelayLog.Write(type, $"[{tag}]{message ?? "Null"}");

        public static void TagLogFormat(SdkRelayLog.DLogType type, string tag, string format, params object?[] args) =>
            SdkRelayLog.TagLog(type, tag, Utils.FormatString(format, args));

        // Makes two entries, the message as an ordinary one and then the exception as an error,
        // with its stack trace and inner exceptions.
        public static void LogException(string msg, Exception error)
        {
            SdkRelayLog.Log(msg);
            SdkRelayLog.LogError($"[Exception]{error}");
        }
    }
}
