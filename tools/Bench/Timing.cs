/*
 * Times a single action by the clock and picks the middle of many values.
 */
using System.Diagnostics;

namespace Brimwold.Bench;

static class Timing
{
    public static double Milliseconds(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>
    /// Of 121 values the one at index 60; an even count gives the upper middle one, an empty array
    /// throws.
    /// </summary>
    public static double Median(double[] values) => values.Order().ElementAt(values.Length / 2);
}
