/*
 * Adds debug lines, formatted exceptions, assertions and switches to GLog, and short names and
 * colours to GlogExtension. The GLog additions that write go through the shared GLog.Instance,
 * whose flags and enabled state are also reached here. The GlogExtension ones only forward to GLog
 * or to LogColored.
 */
namespace Brimwold;

/// <summary>More kinds of lines for <see cref="GLog"/>.</summary>
public static class GLogKinds
{
    extension(GLog log)
    {
        public int ErrorTrackType => 2;
        public static void LogDebug(object? message) => GLog.Instance.Write(GLog.LOG_DEBUG, message);
        public static void LogDebugFormat(string? message, params object?[] args) => GLog.Instance.Write(GLog.LOG_DEBUG, message, args);
        public static void LogExceptionFormat(Exception ex, string? message, params object?[] args) => GLog.Instance.WriteException(ex, message, args);

        /// <summary>Gives the condition back and writes nothing.</summary>
        public static bool Assert(bool condition) => condition;
        // The message is dropped, yet the caller still pays for building it. The result is the
        // only sign of a failed condition.
        public static bool Assert(bool condition, object? message) => condition;
        public static bool AssertFormat(bool condition, string? message, params object?[] args) => condition;

        // Sets the flag of one kind of line on the shared instance, so it holds for all users of
        // it.
        public static void SetFlag(int logType, int flag)
        {
            // A type outside LOG_DEBUG to LOG_ASSERT is ignored silently instead of being used as
            // an index.
            if (logType is >= GLog.LOG_DEBUG and <= GLog.LOG_ASSERT) GLog.Instance._flags[logType] = flag;
        }

        public static bool IsValid() => GLog.Instance.enabled;
        // Does nothing; callers cannot count on it to force lines out.
        public static void Flush() { }
    }

    extension(GlogExtension)
    {
        public static void Log(object? message) => GLog.Log(message);
        public static void Warning(object? message) => GLog.LogWarning(message);
        public static void Error(object? message) => GLog.LogError(message);
        public static void Exception(Exception exception) => GLog.LogException(exception);

        public static void LogYellow(object? message) => GlogExtension.LogColored("yellow", message);
        public static void LogRed(object? message) => GlogExtension.LogColored("red", message);
        public static void LogGreen(object? message) => GlogExtension.LogColored("green", message);
    }
}
