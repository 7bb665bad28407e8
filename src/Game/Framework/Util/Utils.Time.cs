namespace Qev.Util;

public static partial class Utils
{
    static readonly DateTime dtStart = new(1970, 1, 1);

    /// <summary>Seconds since the beginning of 1970 in universal time, whatever the name says.</summary>
    public static long GetLocalTime() => DateTimeToUnixTimestamp(Time.Clock.GetUtcNow().UtcDateTime, milliseconds: false);

    /// <summary>Minutes and seconds; an hour has more than 60 minutes if need be.</summary>
    public static string GetSecond2String(int second) => $"{second / 60:D2}:{second % 60:D2}";

    /// <summary>The clock of a time zone, so many hours ahead, at that moment.</summary>
    public static DateTime TimeStamp2DateTime(long timeStamp, int timeZone = 0, bool isSecond = true) =>
        dtStart.AddHours(timeZone) + (isSecond ? TimeSpan.FromSeconds(timeStamp) : TimeSpan.FromMilliseconds(timeStamp));

    /// <summary>The same in whole seconds or milliseconds.</summary>
    public static long DateTimeToUnixTimestamp(DateTime dateTime, bool milliseconds)
    {
        var time = dateTime - dtStart;
        return (long)Math.Round(milliseconds ? time.TotalMilliseconds : time.TotalSeconds);
    }
}
