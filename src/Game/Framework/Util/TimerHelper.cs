using System.Globalization;

namespace Brimwold;

/// <summary>The clock of the device, for accounts and orders.</summary>
public static partial class TimerHelper
{
    /// <summary>How far the server's clock is ahead of the device's. No time here has it added.</summary>
    public static TimeSpan correctSpan { get; private set; }

    /// <exception cref="FormatException">The text is no time.</exception>
    public static void CorrectSysTime(string? sysTime) => CorrectSysTime(Convert.ToDateTime(sysTime));
    public static void CorrectSysTime(DateTime sysTime) => correctSpan = sysTime - GetNowTime();

    public static DateTime GetNowTime() => Time.Clock.GetLocalNow().DateTime;

    /// <summary>The day of a moment, in seconds since the beginning of 1970, by the player's own clock.</summary>
    public static DateTime GetDay(long seconds) => TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(seconds), Time.Clock.LocalTimeZone).Date;

    /// <summary>What the local clock has counted since the beginning of 1970.</summary>
    public static TimeSpan timeDistance() => GetNowTime() - new DateTime(1970, 1, 1);
    public static int GetTime_Hour() => (int)timeDistance().TotalHours;
    public static long GetTime_Sec() => (long)timeDistance().TotalSeconds;
    public static int GetTime_Day() => timeDistance().Days;

    public static long Get1970ToNowSeconds() => Time.Clock.GetUtcNow().ToUnixTimeSeconds();
    public static long Get1970ToNowMilliseconds() => Time.Clock.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>Universal time, like 2024-03-05T07:08:09.123Z.</summary>
    public static string GetNowUTC2String() => GetBeforeUTC2String(0);
    public static string GetBeforeUTC2String(int seconds) =>
        Time.Clock.GetUtcNow().AddSeconds(-seconds).ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);

    /// <summary>Like 01 : 02 : 05; there may be more than 24 hours.</summary>
    public static string FormatTime(long sec) => $"{AddZero((int)(sec / 3600))} : {AddZero((int)(sec / 60 % 60))} : {AddZero((int)(sec % 60))}";

    public static string AddZero(int a) => a is >= 0 and <= 9 ? $"0{a}" : $"{a}";

    public static bool IsEarlierThan(DateTime time, DateTime value) => time < value;
}
