using System.Globalization;

namespace Brimwold;

/// <summary>The clock of the device, for accounts and orders.</summary>
public static class TimerHelper
{
    /// <summary>How far the server's clock is ahead of the device's. No time here has it added.</summary>
    public static TimeSpan correctSpan { get; private set; }

    /// <exception cref="FormatException">The text is no time.</exception>
    public static void CorrectSysTime(string? sysTime) => CorrectSysTime(Convert.ToDateTime(sysTime));
    public static void CorrectSysTime(DateTime sysTime) => correctSpan = sysTime - GetNowTime();

    public static DateTime GetNowTime() => Time.Clock.GetLocalNow().DateTime;

    /// <summary>The day of a moment, in seconds since the beginning of 1970, by the player's own clock.</summary>
    public static DateTime GetDay(long seconds) => TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(seconds), Time.Clock.LocalTimeZone).Date;

    /// <summary>Universal time, like 2024-03-05T07:08:09.123Z.</summary>
    public static string GetNowUTC2String() => GetBeforeUTC2String(0);
    public static string GetBeforeUTC2String(int seconds) =>
        Time.Clock.GetUtcNow().AddSeconds(-seconds).ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);
}
