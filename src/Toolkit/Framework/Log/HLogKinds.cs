namespace Brimwold;

/// <summary>Lines for <see cref="HLog"/> with values in them.</summary>
public static class HLogKinds
{
    extension(HLog)
    {
        public static void LogFormat(string format, params object?[] args) => HLog.Log(string.Format(format, args));
        public static void LogWarnFormat(string format, params object?[] args) => HLog.LogWarning(string.Format(format, args));
        public static void LogErrorFormat(string format, params object?[] args) => HLog.LogError(string.Format(format, args));

        /// <summary>Tells what is wrong when the condition does not hold.</summary>
        public static void Assert(bool condition, string info)
        {
            if (!condition) HLog.LogError(info);
        }
    }
}
