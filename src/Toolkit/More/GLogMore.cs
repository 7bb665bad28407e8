/*
 * Adds static short forms that pass messages on to the one GLog.Instance, where its flags and its
 * enabled state also live. The assertions only hand their condition back, so callers have to act
 * on false themselves.
 */
namespace Brimwold;

/// <summary>More of <see cref="GLog"/>.</summary>
public static class GLogMore
{
    extension(GLog log)
    {
        public int ErrorTrackType => 2;
        public static void LogDebug(object? message) => GLog.Instance.Write(GLog.LOG_DEBUG, message);
        public static void LogDebugFormat(string? message, params object?[] args) => GLog.Instance.Write(GLog.LOG_DEBUG, message, args);
        public static void LogExceptionFormat(Exception ex, string? message, params object?[] args) => GLog.Instance.WriteException(ex, message, args);

        /// <summary>Gives the condition back and writes nothing.</summary>
        public static bool Assert(bool condition) => condition;
        public static bool Assert(bool condition, object? message) => condition;
        public static bool AssertFormat(bool condition, string? message, params object?[] args) => condition;

        public static void SetFlag(int logType, int flag)
        {
            // The type is used as an index into _flags, so anything outside LOG_DEBUG to
            // LOG_ASSERT is ignored without a word.
            if (logType is >= GLog.LOG_DEBUG and <= GLog.LOG_ASSERT) GLog.Instance._flags[logType] = flag;
        }

        public static bool IsValid() => GLog.Instance.enabled;
        public static void Flush() { }
    }
}
