using System.Diagnostics;
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>What a frame of the running game costs, without the time that the graphics card takes.</summary>
static class Frames
{
    const int Warmup = 120, Rounds = 121;

    /// <param name="prepare">Before each frame.</param>
    /// <param name="draws">Else only what happens is measured, not what is seen of it.</param>
    public static (double Bytes, double Milliseconds) Measure(Action? prepare = null, bool draws = true)
    {
        var (bytes, times) = (new double[Rounds], new double[Rounds]);
        for (int i = -Warmup; i < Rounds; i++)
        {
            prepare?.Invoke();
            long before = GC.GetAllocatedBytesForCurrentThread();
            double time = draws ? Next() : Timing.Milliseconds(static () => App.Step());
            if (i < 0) continue;
            times[i] = time;
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return (Timing.Median(bytes), Timing.Median(times));
    }

    /// <summary>Processor time for a frame, with all that it costs to hand it to the graphics card or to the program in its place.</summary>
    public static double MeasureAll(Action prepare)
    {
        var start = TimeSpan.Zero;
        for (int i = -Warmup; i < Rounds; i++)
        {
            if (i == 0) start = Environment.CpuUsage.TotalTime;
            prepare();
            Show();
        }
        return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds / Rounds;
    }

    /// <summary>Milliseconds for one frame.</summary>
    public static double Next() => Cost(Show);

    /// <summary>Milliseconds without those in which the card took what was drawn: whoever opens a window leaves a picture of the last one.</summary>
    public static double Cost(Action action)
    {
        var sending = Batch.Sending;
        return Timing.Milliseconds(action) - (Batch.Sending - sending).TotalMilliseconds;
    }

    /// <summary>A tiny picture, so that a computer without a graphics card gets done as well.</summary>
    static void Show() => App.Step(Time.Step, static () => Stage.Show(54, 96));
}
