/*
 * Walks through more than a year in half hours, in a made-up time zone, and checks that StartOfDay
 * and DaysBetween agree on where each day ends, for days that begin at midnight or at four.
 */
using static System.TimeZoneInfo;

namespace Brimwold.Server.Tests;

public sealed class CalendarTests
{
    /// <summary>Where the clocks change at midnight a day begins late in spring, and midnight comes twice in autumn.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void Each_moment_belongs_to_one_day(int startHour)
    {
        // In March the clock jumps from 0:00 to 1:00, so that day has no midnight; in November it
        // goes from 1:00 back to 0:00.
        var summer = AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1), Midnight(3, hour: 0), Midnight(11, hour: 1));
        var calendar = new Calendar(CreateCustomTimeZone("Midnight", TimeSpan.FromHours(-5), null, null, null, [summer]), startHour);
        ulong begin = (ulong)new DateTimeOffset(2026, 12, 31, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        for (ulong time = begin; time < begin + 367 * 86_400; time += 1800)
        {
            ulong next = calendar.StartOfDay(time, 1);
            Assert.InRange(time, calendar.StartOfDay(time, 0), next - 1);
            // The last second before the next start is still the same day, and the start itself is
            // one day on.
            Assert.Equal((0, 1), (calendar.DaysBetween(time, next - 1), calendar.DaysBetween(time, next)));
        }
    }

    static TransitionTime Midnight(int month, int hour) => TransitionTime.CreateFloatingDateRule(new(1, 1, 1, hour, 0, 0), month, 2, DayOfWeek.Sunday);
}
