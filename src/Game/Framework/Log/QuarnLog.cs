/*
 * Writes lines with a tag through HLog, filtered by MinLogType. The public log methods end in
 * WriteFormat, which checks the level, fills in the format, puts the tags in front and picks the
 * HLog method by level.
 */
namespace Quarn;

/// <summary>The log of the tool library. It never lets a failure reach its caller.</summary>
public static class QuarnLog
{
    public enum DLogType { Log = 1, Warning = 2, Error = 3, Assert = 4, NoLog = 999 }

    public const string LogTag = "QuarnLog";

    /// <summary>Levels below it are not written.</summary>
    public static DLogType MinLogType = DLogType.Log;

    public static void Log(string? tag, object? _object) => Write(DLogType.Log, tag, _object);
    public static void LogError(string? tag, object? _object) => Write(DLogType.Error, tag, _object);
    public static void LogErrorFormat(string? tag, string format, params object?[] args) => WriteFormat(DLogType.Error, tag, format, args);

    public static void LogException(string? tag, string? msg, Exception error)
    {
        if (!IsShow(DLogType.Error)) return;
        // Goes out at level Log, the exception below at level Error: with MinLogType at Warning
        // this line is dropped and the exception is still written.
        Log(tag, msg);
        LogErrorFormat(tag, "[Exception]{0}", error);
    }

    public static bool IsShow(DLogType type) => type >= MinLogType;

    /// <summary>
    /// The value travels as an argument of "{0}", so braces in its text are not read as places.
    /// </summary>
    internal static void Write(DLogType type, string? tag, object? value) => WriteFormat(type, tag, "{0}", value ?? "Null");

    internal static void WriteFormat(DLogType type, string? tag, string format, params object?[] args)
    {
        if (!IsShow(type)) return;
        string text;
        try { text = string.Format(format, args); }
        catch (Exception failure)
        {
            // The broken format is reported as a plain value through Write, whose own format is
            // "{0}", so the report cannot fail in the same way and call itself again.
            LogError(tag, format);
            LogError(tag, failure.Message);
            return;
        }
        string line = $"[{LogTag}][{(string.IsNullOrEmpty(tag) ? "N" : tag)}]: {text} ";
        if (type == DLogType.Log) HLog.Log(line);
        else if (type == DLogType.Warning) HLog.LogWarning(line);
        else HLog.LogError(line);
    }
}
