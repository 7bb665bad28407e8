using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>The calendar of a tour: it moves with the updates of the game.</summary>
/// <param name="begin">When the game was started.</param>
sealed class TourClock(DateTimeOffset begin) : TimeProvider
{
    /// <summary>When every tour begins.</summary>
    public static readonly DateTimeOffset Evening = new(2026, 5, 4, 18, 0, 0, TimeSpan.Zero);

    /// <summary>So many hours pass at once, for the game and for its server.</summary>
    public void Skip(float hours) => begin += TimeSpan.FromHours(hours);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    public override DateTimeOffset GetUtcNow() => begin.AddSeconds(Time.UnscaledNowExact);
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => GetUtcNow().Ticks;
}
