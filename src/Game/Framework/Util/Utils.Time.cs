namespace Qev.Util;

public static partial class Utils
{
    static readonly DateTime dtStart = new(1970, 1, 1);

    /// <summary>Seconds since the beginning of 1970 in universal time, whatever the name says.</summary>
    public static long GetLocalTime() => DateTimeToUnixTimestamp(Time.Clock.GetUtcNow().UtcDateTime, milliseconds: false);

    public static TimeSpan GetTime(long second) => TimeSpan.FromSeconds(second);

    /// <summary>Hours, minutes and seconds; a day has more than 24 hours if need be.</summary>
    public static string GetSecond3String(long second) => $"{second / 3600:D2}:{second % 3600 / 60:D2}:{second % 60:D2}";

    /// <summary>Minutes and seconds; an hour has more than 60 minutes if need be.</summary>
    public static string GetSecond2String(int second) => $"{second / 60:D2}:{second % 60:D2}";

    /// <summary>The day on which so many seconds are over.</summary>
    public static string NormalizeTimpstamp0(long timpStamp) => dtStart.AddSeconds(timpStamp).ToString("yyyy-MM-dd");

    /// <summary>The clock of a time zone, so many hours ahead, at that moment.</summary>
    public static DateTime TimeStamp2DateTime(long timeStamp, int timeZone = 0, bool isSecond = true) =>
        dtStart.AddHours(timeZone) + (isSecond ? TimeSpan.FromSeconds(timeStamp) : TimeSpan.FromMilliseconds(timeStamp));

    /// <summary>The local clock at that moment.</summary>
    public static DateTime ConvertIntDateTime(double d) => DateTime.UnixEpoch.ToLocalTime().AddSeconds(d);

    /// <summary>The seconds since the beginning of 1970 on the same clock.</summary>
    public static double ConvertDateTimeInt(DateTime time) => (time - dtStart).TotalSeconds;

    /// <summary>The same in whole seconds or milliseconds.</summary>
    public static long DateTimeToUnixTimestamp(DateTime dateTime, bool milliseconds)
    {
        var time = dateTime - dtStart;
        return (long)Math.Round(milliseconds ? time.TotalMilliseconds : time.TotalSeconds);
    }

    /// <summary>A moment on the same kind of clock as the target.</summary>
    public static DateTime UnixTimestampToDateTime(DateTime target, long timestamp) => DateTime.SpecifyKind(dtStart, target.Kind).AddSeconds(timestamp);

    /// <summary>The whole days between two moments, each 24 hours long.</summary>
    public static int GetPassDay(long time1, long time2) => Math.Abs(GetTime(time1 - time2).Days);
}
