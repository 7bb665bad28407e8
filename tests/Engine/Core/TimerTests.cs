/*
 * Checks in which frame timers call back, by noting Time.Frame at each call while the engine is
 * stepped at sixty frames a second.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class TimerTests : EngineTest
{
    readonly List<int> _frames = [];

    void Note() => _frames.Add(Time.Frame);

    [Theory]
    [InlineData(0f, 1), InlineData(.1f, 6), InlineData(.5f, 30)]
    public void ComesAfterItsTime(float seconds, int frame)
    {
        App.Update += Once;
        Steps(60);
        // Counted from the frame in which it was asked for, never in that frame itself.
        Assert.Equal([1 + frame], _frames);

        void Once()
        {
            // Takes itself off, so that only frame 1 asks for a timer; .1 s then comes in frame 7.
            App.Update -= Once;
            Timers.After(seconds, Note);
        }
    }

    [Fact]
    public void RepeatsWithoutDriftUntilCancelledFromInside()
    {
        TimedCall call = null!;
        call = Timers.Every(.05f, () => { Note(); if (_frames.Count == 4) call.Cancel(); });
        Steps(60);
        // .05 s is 3 frames. The fourth call cancels the timer, and the other 48 steps add
        // nothing.
        Assert.Equal([3, 6, 9, 12], _frames);
    }

    [Fact]
    public void OnlyUnscaledOnesComeDuringAPause()
    {
        Time.Scale = 0;
        Timers.After(0, Note);
        Timers.After(.1f, Note, unscaled: true);
        Steps(20);
        Time.Scale = 1;
        Steps(1);
        // The unscaled .1 s pass during the pause; the scaled timer waits for frame 21, the first
        // after it.
        Assert.Equal([6, 21], _frames);
    }

    [Fact]
    public void CallbacksMayStartCancelAndFail()
    {
        TimedCall victim = null!;
        // Both timers are due in frame 1. The first cancels the second before its turn, and the
        // timer it starts comes in frame 2, although its callback then throws.
        Timers.After(0, () => { victim.Cancel(); Timers.After(0, Note); throw new InvalidOperationException("no"); });
        victim = Timers.After(0, () => _frames.Add(-1));
        Steps(5);
        Assert.Equal([2], _frames);
        Assert.Single(Logged);
    }
}
