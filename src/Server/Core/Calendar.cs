namespace Brimwold.Server;

/// <summary>Where one day ends and the next begins for the players. Times are Unix seconds.</summary>
sealed class Calendar(TimeZoneInfo zone, int startHour)
{
    /// <summary>The game is younger: a clock that shows an earlier day is wrong.</summary>
    public static readonly DateOnly FirstDay = new(2026, 1, 1);

    /// <summary>The beginning of a later day; 1 is tomorrow.</summary>
    public ulong StartOfDay(ulong time, int later)
    {
        var start = DateOf(time).AddDays(later).ToDateTime(new(startHour, 0));
        // Where the clocks go forward at this very hour, the day begins an hour later.
        if (zone.IsInvalidTime(start)) start = start.AddHours(1);
        // Where they go back to it, it begins the first time.
        var offset = zone.IsAmbiguousTime(start) ? zone.GetAmbiguousTimeOffsets(start).Max() : zone.GetUtcOffset(start);
        return (ulong)new DateTimeOffset(start, offset).ToUnixTimeSeconds();
    }

    public int DaysBetween(ulong earlier, ulong later) => DateOf(later).DayNumber - DateOf(earlier).DayNumber;

    /// <summary>1 is Monday, 7 is Sunday.</summary>
    public int WeekdayOf(ulong time) => ((int)DateOf(time).DayOfWeek + 6) % 7 + 1;

    public DateOnly DateOf(ulong time) =>
        DateOnly.FromDateTime(TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds((long)time), zone).DateTime.AddHours(-startHour));
}
