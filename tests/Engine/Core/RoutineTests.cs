/*
 * Checks when routines go on, how they end and which of their blocks still run. The tests start
 * iterators on a Host component, step the engine frame by frame and compare the notes in _calls,
 * each of which ends with the frame it was made in. Most bodies come from Waits, which notes its
 * start, its going on and its finally block, so a missing or extra note shows how far a routine
 * got. A step lasts a sixtieth of a second, so half a second is 30 frames.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class RoutineTests : EngineTest
{
    sealed class Host : Component;

    readonly List<string> _calls = [];
    readonly Host _host;

    public RoutineTests() => _host = new Node("host").Add<Host>();

    void Note(string text) => _calls.Add($"{text} {Time.Frame}");

    IEnumerator<Wait> Waits(Wait wait, string text = "on")
    {
        // Noted as "start 0" in these tests, because StartRoutine runs the body up to its first
        // wait before it returns.
        Note("start");
        try
        {
            yield return wait;
            Note(text);
        }
        finally { Note("last"); }
    }

    /// <summary>
    /// The number is the frame in which the routine goes on. Zero seconds still cost one frame, and
    /// a failed task ends the wait like a finished one, without throwing into the routine.
    /// </summary>
    public static TheoryData<string, Wait, int> Lengths => new()
    {
        { "frame", Wait.Frame, 1 },
        { "end of frame", Wait.EndOfFrame, 1 },
        { "seconds", Wait.Seconds(.5f), 30 },
        { "no seconds", Wait.Seconds(0), 1 },
        { "real seconds", Wait.RealSeconds(.1f), 6 },
        { "condition", Wait.Until(() => Time.Frame >= 4), 4 },
        { "fixed step", Wait.FixedStep, 2 },
        { "work in the background", Wait.For(Task.FromException(new InvalidOperationException("no"))), 1 },
    };

    /// <summary>
    /// The rows hold delegates and tasks, so they are made when the test runs and not during
    /// discovery.
    /// </summary>
    [Theory, MemberData(nameof(Lengths), DisableDiscoveryEnumeration = true)]
    public void WaitsAsLongAsItSays(string _, Wait wait, int frame)
    {
        var routine = _host.StartRoutine(Waits(wait));
        Assert.Equal(["start 0"], _calls);
        Steps(40);
        Assert.Equal(["start 0", $"on {frame}", $"last {frame}"], _calls);
        Assert.True(routine.IsCompleted);
    }

    [Fact]
    public void PauseHoldsScaledSecondsAndFixedSteps()
    {
        // With a scale of 0 the ten steps move only real time. The wait for zero seconds therefore
        // ends in frame 11, the first after the pause, and the fixed step in frame 12, two running
        // frames on as without a pause.
        Time.Scale = 0;
        _host.StartRoutine(Waits(Wait.Seconds(0), "scaled"));
        _host.StartRoutine(Waits(Wait.FixedStep, "fixed"));
        _host.StartRoutine(Waits(Wait.RealSeconds(.1f), "real"));
        Steps(10);
        Time.Scale = 1;
        Steps(2);
        // Drops the "start" and "last" notes; "sc" tells "scaled" from "start".
        Assert.Equal(["real 6", "scaled 11", "fixed 12"], _calls.Where(c => c[0] is 'r' or 'f' || c.StartsWith("sc")));
    }

    [Fact]
    public void WaitsForAnotherToRunToItsEnd()
    {
        _host.StartRoutine(Outer());
        Steps(10);
        Assert.Equal(["start 0", "inner 3", "last 3", "outer 3"], _calls);

        IEnumerator<Wait> Outer()
        {
            // The inner routine needs 3 frames for .05 s, and the outer one goes on in the same
            // frame, after the inner finally block.
            yield return Wait.For(_host.StartRoutine(Waits(Wait.Seconds(.05f), "inner")));
            Note("outer");
        }
    }

    [Theory]
    [InlineData("handle"), InlineData("component"), InlineData("inactive"), InlineData("ancestor"), InlineData("removed"), InlineData("destroyed")]
    public void StoppedFromOutsideItRunsOnlyItsLastBlocks(string by)
    {
        var parent = new Node();
        _host.Node.SetParent(parent);
        var routine = _host.StartRoutine(Waits(Wait.Frame));
        // Sits on a node of its own, so that stopping the first host leaves it alone. A routine
        // that waits for a stopped one does not go on, or "never" would be among the notes.
        var waiting = new Node().Add<Host>();
        waiting.StartRoutine(WaitFor());
        switch (by)
        {
            case "handle": routine.Stop(); break;
            case "component": _host.StopRoutines(); break;
            // Switching the node on again must not revive the routine.
            case "inactive": _host.Node.Active = false; _host.Node.Active = true; break;
            case "ancestor": parent.Active = false; break;
            case "removed": _host.DestroyNow(); break;
            case "destroyed": parent.DestroyNow(); break;
        }
        Steps(3);
        // "last 0" shows that the finally block ran during the stop itself, before any step.
        Assert.Equal(["start 0", "last 0"], _calls);
        Assert.True(routine.IsOver && !routine.IsCompleted);

        IEnumerator<Wait> WaitFor()
        {
            yield return Wait.For(routine);
            Note("never");
        }
    }

    [Fact]
    public void StopsAndRestartsItselfFromInside()
    {
        Routine? running = null;
        int round = 0;
        Restart();
        Steps(10);
        // Seven characters hold "round 1"; the note "last 3 " has its trailing blank so that the
        // slice does not run past its end.
        Assert.Equal(["round 1", "round 2", "round 3", "last 3"], _calls.Select(c => c[..7].Trim()));

        void Restart()
        {
            running?.Stop();
            running = _host.StartRoutine(Round());
        }

        IEnumerator<Wait> Round()
        {
            int mine = ++round;
            try
            {
                // Restart needs this wait: the first part of the body runs inside StartRoutine,
                // before running has been assigned.
                yield return Wait.Frame;
                _calls.Add($"round {mine}");
                if (mine < 3) Restart();
                // The old one is stopped but still inside this step; it gets no further than the next wait.
                yield return Wait.Frame;
                if (mine < 3) _calls.Add("too far");
            }
            finally { if (mine == 3) _calls.Add("last 3 "); }
        }
    }

    [Fact]
    public void FailingOneEndsAloneWithItsLastBlocks()
    {
        var failing = _host.StartRoutine(Fails());
        _host.StartRoutine(Waits(Wait.Until(() => throw new InvalidOperationException("condition")), "never"));
        _host.StartRoutine(Waits(Wait.Seconds(.05f), "other"));
        Steps(5);
        // The failing condition ends its routine in frame 1: "last 1" is noted, "never" is not,
        // and the third routine goes on undisturbed.
        Assert.Equal(["released 1", "last 1", "other 3", "last 3"], _calls.Where(c => c[..5] != "start"));
        Assert.Equal(["Host on host: InvalidOperationException: step", "Host on host: InvalidOperationException: condition"], Logged.Select(l => l.Text));
        Assert.True(failing.IsOver && !failing.IsCompleted);

        IEnumerator<Wait> Fails()
        {
            try
            {
                yield return Wait.Frame;
                throw new InvalidOperationException("step");
            }
            finally { Note("released"); }
        }
    }

    [Fact]
    public void NoneStartsOnAnInactiveObject()
    {
        _host.Node.Active = false;
        Assert.True(_host.StartRoutine(Waits(Wait.Frame)).IsOver);
        _host.Node.Active = true;
        // A disabled component on an active node still runs routines. The notes and the one log
        // entry show that only the start on the inactive node was refused.
        _host.Enabled = false;
        _host.StartRoutine(Waits(Wait.Frame));
        Steps(2);
        Assert.Equal(["start 0", "on 1", "last 1"], _calls);
        Assert.Single(Logged);
    }
}
