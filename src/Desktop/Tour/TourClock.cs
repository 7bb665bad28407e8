using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>The calendar of a tour: every one begins on the same evening, and it moves with the updates of the game.</summary>
sealed class TourClock : TimeProvider
{
    static readonly DateTimeOffset Begin = new(2026, 5, 4, 18, 0, 0, TimeSpan.Zero);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    public override DateTimeOffset GetUtcNow() => Begin.AddSeconds(Time.UnscaledNowExact);
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => GetUtcNow().Ticks;
}
