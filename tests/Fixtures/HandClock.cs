namespace Brimwold.Game.Tests;

/// <summary>Stands still until a test moves it.</summary>
public sealed class HandClock : TimeProvider
{
    /// <summary>Some offers are not there on other days.</summary>
    public static HandClock Monday => new() { Now = DateTimeOffset.UtcNow.AddDays(-(((int)DateTimeOffset.UtcNow.DayOfWeek + 6) % 7)) };

    public DateTimeOffset Now = new(2030, 1, 1, 12, 0, 0, TimeSpan.Zero);
    public override DateTimeOffset GetUtcNow() => Now;
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
}
