/*
 * Builds lines such as [14:03:07.120][Info] text and hands them to HLog. The static methods go
 * through the single Instance to Write or WriteException, which decide from enabled and the level
 * or its flags whether to go on, and only then call Format. Format fills one shared StringBuilder
 * under a lock, so threads build their lines one at a time. Levels and _flags are both indexed by
 * the LOG_ constants, so a new level needs its entry at the same position in each.
 */
using System.Text;

namespace Brimwold;

/// <summary>
/// The game's log: every line begins with the time of day and its level. Only debug builds write, but errors are always told.
/// </summary>
public sealed class GLog : SingleClass<GLog>, IUpdate
{
    /// <summary>Where a tagged line comes from.</summary>
    public enum Tag { eBattle, eUI, eBattleStatus, eFile, eBuff, eLogin }

    public const int LOG_DEBUG = 0, LOG_INFO = 1, LOG_WARNING = 2, LOG_ERROR = 3, LOG_EXCEPTION = 4, LOG_ASSERT = 5;
    public const int FLAG_AUTO_FLUSH = 1, FLAG_TO_CONSOLE = 2, FLAG_TO_FILE = 4, FLAG_TO_ALL = 6, FLAG_STACKTRACE = 1024;

    static readonly string[] Levels = ["Debug", "Info", "Warning", "Error", "Exception", "Assert"];

    readonly StringBuilder _builder = new(1024);
    /// <summary>
    /// WriteException tests the console bit of entry 4. FLAG_TO_ALL is 6, the console bit 2 and the
    /// file bit 4 together, so that bit is set here.
    /// </summary>
    internal readonly int[] _flags = [FLAG_TO_CONSOLE, FLAG_TO_ALL, FLAG_TO_ALL, FLAG_TO_ALL | FLAG_STACKTRACE, FLAG_TO_ALL | FLAG_STACKTRACE | FLAG_AUTO_FLUSH, FLAG_TO_ALL];
    bool _enabled = true;

    public bool enabled
    {
        get => FeatureSwitches.IsDebug && _enabled;
        set => _enabled = value;
    }

    public static void Log(object? message) => Instance.Write(LOG_INFO, message);
    public static void Log(string? message, params object?[] args) => Instance.Write(LOG_INFO, message, args);
    /// <summary>
    /// The tag becomes part of the format text before the arguments are filled in: Tag.eUI with
    /// "open {0}" and 5 gives "eUI : open 5".
    /// </summary>
    public static void Log(Tag tag, string? message, params object?[] args) => Instance.Write(LOG_INFO, $"{tag} : {message}", args);
    public static void LogWarning(object? message) => Instance.Write(LOG_WARNING, message);
    public static void LogWarningFormat(string? message, params object?[] args) => Instance.Write(LOG_WARNING, message, args);
    public static void LogError(object? message) => Instance.Write(LOG_ERROR, message);
    public static void LogError(string? message, params object?[] args) => Instance.Write(LOG_ERROR, message, args);
    public static void LogException(Exception ex) => LogException(ex, "Exception: ");
    public static void LogException(Exception ex, object? message) => Instance.WriteException(ex, message);

    public override void Awake() => HLog.Log($"{GetType().Name}.Awake");

    internal void Write(int level, object? message, params object?[] args)
    {
        // Stops before any text is built, so a call that is not written costs no formatting.
        if (!enabled && level != LOG_ERROR) return;
        string line = Format(level, message, args);
        if (level == LOG_WARNING) HLog.LogWarning(line);
        else if (level == LOG_ERROR) HLog.LogError(line);
        else HLog.Log(line);
    }

    internal void WriteException(Exception ex, object? message, params object?[] args)
    {
        if (!enabled || (_flags[LOG_EXCEPTION] & FLAG_TO_CONSOLE) == 0) return;
        HLog.LogError(Format(LOG_EXCEPTION, message, args));
        Engine.Log.Exception(ex);
    }

    string Format(int level, object? message, object?[] args)
    {
        var now = Time.Clock.GetLocalNow();
        // The server loads tables on a thread of its own.
        lock (_builder)
        {
            _builder.Clear().Append($"[{now:HH':'mm':'ss.fff}][{Levels[level]}] ");
            if (message is string text) AppendText(text, args);
            else _builder.Append(message);
            return _builder.ToString();
        }
    }

    /// <summary>A text whose braces are no places for the arguments, such as JSON, is written as it stands.</summary>
    void AppendText(string text, object?[] args)
    {
        int start = _builder.Length;
        try { _builder.AppendFormat(text, args); }
        catch (FormatException)
        {
            // AppendFormat may already have written a part before it threw: "a {0} {1}" with one
            // argument can leave "a x " behind. Cutting back to start drops that part and keeps
            // the time and level in front.
            _builder.Length = start;
            _builder.Append(text);
        }
    }
}
