/*
 * Writes lines as "tag : msg" through HLog; both are passed as arguments, so braces inside them
 * are printed unchanged.
 */
namespace Quarn.CNUser;

/// <summary>The log of the store channels.</summary>
public static class LogUtil
{
    public static void Log(string tag, string msg) => HLog.LogFormat("{0} : {1}", tag, msg);
    public static void LogWarning(string tag, string msg) => HLog.LogWarnFormat("{0} : {1}", tag, msg);
    public static void LogError(string tag, string msg) => HLog.LogErrorFormat("{0} : {1}", tag, msg);
}
