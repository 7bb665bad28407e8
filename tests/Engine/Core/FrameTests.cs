/*
 * Checks the frame loop as a whole: the order of its phases, receivers that change during a call,
 * time scaling, a clean restart, and frames that allocate no memory. Most tests hang receivers on
 * App's static events, let Step or Steps run frames, and compare the notes in _calls. Exceptions
 * in Update receivers are logged and not passed on, so tests also look at Logged.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class FrameTests : EngineTest
{
    readonly List<string> _calls = [];

    [Fact]
    public void PhasesComeInTheirOrder()
    {
        var node = new Node();
        // The probe gets a list of its own, so wake, enable and the like stay out of _calls; just
        // the actions set below write there.
        var probe = (Probe)node.Add(new Probe([]));
        probe.On["update"] = () => _calls.Add("component");
        // Destroy is asked for in the late phase, yet its callback is expected last, after drawing
        // and the end-of-frame routines.
        probe.On["late"] = () => { _calls.Add("late component"); probe.Destroy(); };
        probe.On["destroy"] = () => _calls.Add("destroy");
        App.PreUpdate += () => _calls.Add("pre");
        App.Update += () => _calls.Add("update");
        App.LateUpdate += () => _calls.Add("late");
        probe.StartRoutine(Routine());
        node.MoveXTo(1, 1).OnStep(() => _calls.Add("tween"));
        // Posted last but expected first: posted calls run before the other phases.
        App.Post(() => _calls.Add("posted"));
        App.Step(draw: () => _calls.Add("draw"));
        Assert.Equal(["posted", "pre", "update", "component", "routine", "tween", "late", "late component", "draw", "end of frame", "destroy"], _calls);

        IEnumerator<Wait> Routine()
        {
            yield return Wait.Frame;
            _calls.Add("routine");
            yield return Wait.EndOfFrame;
            _calls.Add("end of frame");
        }
    }

    [Fact]
    public void ReceiversMayChangeWhileTheyAreCalled()
    {
        App.Update += First;
        App.Update += Second;
        App.Update += () => throw new InvalidOperationException("no");
        App.Update += () => _calls.Add("last");
        Steps(2);
        // In frame one, First removes Second before its turn and adds a receiver that must wait.
        // Frame two then calls "last" and "added". The throwing receiver runs in both, hence two
        // log entries.
        Assert.Equal(["first", "last", "last", "added"], _calls);
        Assert.Equal(2, Logged.Count);

        void First()
        {
            _calls.Add("first");
            App.Update -= First;
            App.Update -= Second;
            App.Update += () => _calls.Add("added");
        }

        void Second() => _calls.Add("removed before its turn");
    }

    [Theory]
    [InlineData(1f, 1f, 50)]
    [InlineData(.5f, .5f, 25)]
    [InlineData(0f, 0f, 0)]
    public void ScaleSlowsWhatIsScaled(float scale, float now, int fixedSteps)
    {
        // 60 steps make one unscaled second, which holds 50 fixed steps at full scale, 25 at half
        // and none at zero.
        int steps = 0;
        App.FixedUpdate += () => steps++;
        App.Update += () => Assert.Equal(scale * Time.Step, Time.Delta);
        Time.Scale = scale;
        Steps(60);
        Assert.Equal((now, 1f), (Time.Now, Time.UnscaledNow));
        Assert.Equal(fixedSteps, steps);
        // A failed assertion inside the Update receiver would end up in the log, so an empty log
        // is part of the check.
        Assert.Empty(Logged);
    }

    [Fact]
    public void StopLeavesNothingBehind()
    {
        new Node("left").Add(new Probe(_calls));
        App.Update += () => _calls.Add("update");
        App.Quitting += () => _calls.Add("quitting");
        Timers.After(0, () => _calls.Add("timer"));
        App.Post(() => _calls.Add("posted"));
        // Drops the notes of waking and enabling, so what follows comes from the restart alone.
        _calls.Clear();
        App.Start(new AppOptions());
        Steps(2);
        // The old run's node is taken down after Quitting, while its timer, posted call and Update
        // receiver must not run in the new one.
        Assert.Equal(["quitting", "disable", "destroy"], _calls);
    }

    sealed class Mover : Component
    {
        protected override void Update() => Node.LocalPosition += Vector3.UnitX;
        /// <summary>
        /// Reading the position makes the world place be worked out anew after each move.
        /// </summary>
        protected override void LateUpdate() => _ = Node.Position;
    }

    sealed class Ticker : Component
    {
        protected override void Start() => StartRoutine(Tick());

        static IEnumerator<Wait> Tick()
        {
            while (true) yield return Wait.Seconds(.02f);
        }
    }

    [Fact]
    public void SteadyFrameAllocatesNothing()
    {
        var root = new Node();
        // Of the 3000 units, 300 run a routine and another 300 a looping tween, so these systems
        // are all busy while memory is measured.
        for (int i = 0; i < 3000; i++)
        {
            var node = new Node("unit", root);
            node.Add<Mover>();
            if (i % 10 == 0) node.Add<Ticker>();
            if (i % 10 == 1) node.ScaleTo(2, .5f).Loop(swing: true);
        }
        var shown = root.Child(0);
        App.Update += () => shown.Active = !shown.Active;
        Timers.Every(.05f, () => root.Child(1).SetParent(root.Child(2).Parent));
        // These frames let buffers grow to their lasting size; without them the count below would
        // include that growth.
        Steps(100);
        // Counts this thread's allocations alone, so other threads do not disturb the result.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Steps(50);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
