using System.Runtime;
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>What a frame of the running game costs, without the time that the graphics card takes.</summary>
static class Frames
{
    const int Warmup = 120, Rounds = 121, Width = 54, Height = 96;

    /// <param name="prepare">Before each frame.</param>
    /// <param name="draws">Else only what happens is measured, not what is seen of it.</param>
    public static (double Bytes, double Milliseconds) Measure(Action? prepare = null, bool draws = true)
    {
        var (bytes, times) = (new double[Rounds], new double[Rounds]);
        WarmUp(() => Measure(0));
        for (int i = 0; i < Rounds; i++) Measure(i);
        return (Timing.Median(bytes), Timing.Median(times));

        void Measure(int i)
        {
            prepare?.Invoke();
            long before = GC.GetAllocatedBytesForCurrentThread();
            times[i] = draws ? Next() : Timing.Milliseconds(static () => App.Step());
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>
    /// Processor time for a frame, with all that it costs to hand it to the graphics card or to the program in its place, against that
    /// for a step of plain arrays: computers differ.
    /// </summary>
    public static double MeasureAll(Action prepare)
    {
        // Of the window, which nobody sees, such a small part is never drawn.
        using var picture = new Texture(Width, Height) { IsTarget = true };
        WarmUp(Next);
        WarmUp(static () => Entities.StepPlain(1));
        var (frames, steps) = (TimeSpan.Zero, TimeSpan.Zero);
        // In turn, so that whatever else the computer does weighs on both, and long enough that it does not matter where everybody happens to stand.
        for (int turn = 0; turn < 10; turn++)
        {
            frames += ProcessorTime(() => { for (int i = 0; i < Rounds; i++) Next(); });
            steps += ProcessorTime(static () => Entities.StepPlain(Rounds));
        }
        return frames / steps;

        void Next()
        {
            prepare();
            Graphics.Target = picture;
            Show();
            Graphics.Target = null;
        }
    }

    /// <summary>
    /// Of all cores, without that of the system: a program in place of the card has a thread for each of them, and to wake them up can cost more
    /// than all that they draw, another amount each time.
    /// </summary>
    static TimeSpan ProcessorTime(Action action)
    {
        var start = Environment.CpuUsage.UserTime;
        action();
        return Environment.CpuUsage.UserTime - start;
    }

    /// <summary>Until the code is compiled for good: that goes on in the background while it runs, and is no part of a frame.</summary>
    static void WarmUp(Action frame)
    {
        long compiled = -1;
        for (int turn = 0; turn < 20 && compiled != JitInfo.GetCompiledMethodCount(); turn++)
        {
            compiled = JitInfo.GetCompiledMethodCount();
            for (int i = 0; i < Warmup; i++) frame();
        }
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
    static void Show() => App.Step(Time.Step, static () => Stage.Show(Width, Height));
}
