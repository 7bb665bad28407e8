namespace Brimwold;

// Texts in the current language; empty, and a line in the log, when there is none.
public sealed partial class LanguageManager
{
    /// <summary>Told already.</summary>
    readonly HashSet<string> _missing = [];

    /// <summary>The text of a key with the arguments in their places. One that replaces others is taken as it stands.</summary>
    public string GetLanguageByTID(string tid, params object?[] args)
    {
        if (LanguageTexts.Instance.FindReplacement(tid) is { } replacement) return replacement;
        if (LanguageTexts.Instance.FindText(tid) is { } text) return Fill(text, args, $"LanguageManager: Get LanguageString By Tid Error - tid {tid} ");
        if (_missing.Add(tid)) GLog.LogError($"GetLanguageByTID TID:[{tid}] is not invalid.");
        return "";
    }

    /// <summary>The text of a number with the arguments in their places.</summary>
    public string GetLanguageByID(int id, params object?[] args)
    {
        if ((LanguageTexts.Instance.FindReplacement(id) ?? LanguageTexts.Instance.FindText(id)) is { } text)
            return Fill(text, args, $"LanguageManager: Get LanguageString By ID Error - id {id} ");
        GLog.LogError("GetLanguageByID ID:[{0}] is not invalid.", id);
        return "";
    }

    /// <summary>The day of a moment, in seconds since the beginning of 1970, by the player's own clock.</summary>
    public string FormatDate(long timestamp)
    {
        var day = TimerHelper.GetDay(timestamp);
        return GetLanguageByTID("Date_Y_M_D", day.Year, day.Month.ToString("00"), day.Day.ToString("00"));
    }

    /// <summary>The two largest units of a duration, or the seconds alone.</summary>
    public string FormatSeconds(long seconds)
    {
        var time = TimeSpan.FromSeconds(seconds);
        return time.TotalMinutes < 1 ? GetLanguageByTID("Time_S", time.Seconds) : Format(time, static n => n);
    }

    /// <summary>The same with two digits for each number, and always with the minutes.</summary>
    public string FormatTimeSpan(TimeSpan time) => Format(time, static n => n.ToString("00"));

    string Format(TimeSpan time, Func<int, object> number)
    {
        var (key, large, small) =
            time.Days >= 1 ? ("Time_D_H", time.Days, time.Hours) :
            time.Hours >= 1 ? ("Time_H_M", time.Hours, time.Minutes) : ("Time_M_S", time.Minutes, time.Seconds);
        return GetLanguageByTID(key, number(large), number(small));
    }

    static string Fill(string text, object?[] args, string complaint)
    {
        // Tables cannot hold a break within a line.
        try { return string.Format(text, args).Replace("\\n", "\n"); }
        catch (FormatException)
        {
            GLog.LogError(complaint);
            return "";
        }
    }
}
