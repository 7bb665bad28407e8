/*
 * Adds warnings, formatted lines and JSON dumps to QuarnLog, each handing its kind of line to
 * Write or WriteFormat.
 */
using Quarn.Tool;

namespace Quarn;

/// <summary>More kinds of lines for <see cref="QuarnLog"/>.</summary>
public static class QuarnLogKinds
{
    extension(QuarnLog)
    {
        public static void LogWarning(string? tag, object? _object) => QuarnLog.Write(QuarnLog.DLogType.Warning, tag, _object);

        /// <summary>Assertions have no output.</summary>
        public static void LogAssertion(string? tag, object? _object) { }

        public static void LogFormat(string? tag, string format, params object?[] args) => QuarnLog.WriteFormat(QuarnLog.DLogType.Log, tag, format, args);
        public static void LogWarningFormat(string? tag, string format, params object?[] args) => QuarnLog.WriteFormat(QuarnLog.DLogType.Warning, tag, format, args);

        public static void LogJson(string tag, string pKey, object? pJsonObj)
        {
            // Asks IsShow first, so the object is not turned into JSON when such lines are hidden.
            // A null object writes nothing, not even its key.
            if (pJsonObj != null && QuarnLog.IsShow(QuarnLog.DLogType.Log)) QuarnLog.LogFormat(tag, "{0} + {1}", pKey, DataConvert.ToJson(pJsonObj));
        }
    }
}
