/*
 * Drives tweens and sequences step by step and checks both the values they write and the order in
 * which they call back. Say makes callbacks that record a text with the time, and Seconds turns
 * seconds into steps, sixty to each. Nothing is called while a sequence is being put together, so
 * a test can go on adding to one it already holds.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class TweenTests : EngineTest
{
    readonly Node _node;
    readonly List<string> _calls = [];

    // Not where it is declared: that would be before the engine starts afresh.
    public TweenTests() => _node = new Node();

    /// <summary>
    /// Rounded to tenths, so a callback one step late still reads as its time. The unscaled clock
    /// also runs while the game is paused.
    /// </summary>
    Action Say(string text) => () => _calls.Add($"{text} {Math.Round(Time.UnscaledNowExact, 1)}");

    static void Seconds(float seconds) => Steps((int)MathF.Round(seconds * 60));

    [Fact]
    public void SequencePlaysItsPartsWhenTheirTimeComes()
    {
        // Join starts together with the move before it, and CallAt counts from the start. The
        // moves run from 0 to 1 and, after the wait, from 1.5 to 2.5, so at 2 the way back is half
        // done.
        var sequence = Sequence.Of(_node)
            .Append(_node.MoveXTo(10, 1).Ease(Ease.Linear))
            .Join(_node.ScaleTo(3, .5f))
            .Call(Say("moved"))
            .Wait(.5f)
            .Append(_node.MoveXTo(0, 1).Ease(Ease.Linear).OnComplete(Say("back")))
            .CallAt(.2f, Say("early"))
            .OnComplete(Say("end"));

        Assert.Empty(_calls);
        Seconds(.5f);
        Assert.Equal(5, _node.LocalPosition.X, .01f);
        Assert.Equal(Vector3.One * 3, _node.LocalScale);
        Seconds(1.5f);
        // It turned back from where the first move had left it.
        Assert.Equal(5, _node.LocalPosition.X, .01f);
        Seconds(1);
        Assert.Equal(0, _node.LocalPosition.X);
        Assert.Equal(["early 0.2", "moved 1", "back 2.5", "end 2.5"], _calls);
        Assert.True(sequence.IsOver);
    }

    [Fact]
    public void OneLongStepSkipsNothing()
    {
        Sequence.Of().Append(_node.MoveXTo(10, 1)).Call(() => _calls.Add($"at {_node.LocalPosition.X}")).Append(_node.MoveXTo(0, 1)).Loop(2);
        // A pass takes 2 s, so this one step holds the calls at 1 and 3 and ends halfway through
        // the second way back. Each call must see 10: parts are finished in order even within one
        // step.
        App.Step(3.5f);
        Assert.Equal(["at 10", "at 10"], _calls);
        Assert.InRange(_node.LocalPosition.X, 1, 9);
    }

    [Fact]
    public void RestartsFromTheStateBeforeItsFirstPass()
    {
        _node.LocalPosition = new(2, 0, 0);
        Sequence.Of().Append(_node.MoveXTo(10, .5f)).Append(_node.ScaleTo(2, .5f)).Call(Say("pass")).Loop();
        // 0.1 s into the second pass the scale is 1 again and x has set out from 2, although the
        // first pass had left them at 2 and 10.
        Seconds(1.1f);
        Assert.Equal(1, _node.LocalScale.X);
        Assert.InRange(_node.LocalPosition.X, 2.1f, 9.9f);
        Seconds(2);
        Assert.Equal(["pass 1", "pass 2", "pass 3"], _calls);
    }

    [Fact]
    public void SwingsBackAndForth()
    {
        _node.MoveXTo(1, 1).Ease(Ease.Linear).Loop(swing: true);
        var other = new Node();
        Sequence.Of().Append(other.MoveXTo(1, .5f).Ease(Ease.Linear)).Append(other.MoveYTo(1, .5f).Ease(Ease.Linear)).Call(Say("turn")).Loop(3, swing: true);

        // Expected at the times below: at 1.25 the pass runs backwards and stands at 0.75, so x is
        // still 1 and y is half.
        float[] there = [.25f, 1, .75f, .25f, .25f, .75f], x = [.5f, 1, 1, .5f, .5f, 1], y = [0, 1, .5f, 0, 0, .5f];
        float[] at = [.25f, 1, 1.25f, 1.75f, 2.25f, 2.75f];
        float now = 0;
        for (int i = 0; i < at.Length; i++)
        {
            Seconds(at[i] - now);
            now = at[i];
            Assert.Equal((there[i], x[i], y[i]), (Round(_node.LocalPosition.X), Round(other.LocalPosition.X), Round(other.LocalPosition.Y)));
        }
        Seconds(.5f);
        // The forward passes end at 1 and 3 and call; the backward one sets out from the same
        // point and does not repeat it.
        Assert.Equal(["turn 1", "turn 3"], _calls);

        static float Round(float v) => MathF.Round(v, 2);
    }

    [Theory]
    [InlineData("id")]
    [InlineData("target")]
    [InlineData("handle")]
    public void KilledFromInsideItsOwnCallbackNothingMoreHappens(string by)
    {
        Sequence sequence = null!;
        sequence = Sequence.Of(this).WithId("fly").Wait(.1f).Call(() =>
        {
            if (by == "id") Tweens.Kill("fly");
            else if (by == "target") Tweens.Kill(this);
            else sequence.Kill();
        });
        // Added only now, as the callback needs the variable filled. "next" is due at the same
        // moment as the kill and must still not run.
        sequence.Call(Say("next")).Append(_node.MoveXTo(1, 0)).OnStep(() => Assert.False(sequence.IsOver)).OnComplete(Say("end"));
        Seconds(1);
        Assert.Empty(_calls);
        Assert.Equal(0, _node.LocalPosition.X);
        Assert.Empty(Logged);
    }

    [Fact]
    public void KillingATargetStopsItInSequencesOfOthersToo()
    {
        Sequence.Of().Append(_node.MoveXTo(1, 1)).Call(Say("others go on"));
        Seconds(.5f);
        // Only the move stops; its time in the sequence still passes, so the call comes at 1 as
        // before.
        Tweens.Kill(_node);
        float x = _node.LocalPosition.X;
        Seconds(1);
        Assert.Equal(x, _node.LocalPosition.X);
        Assert.Equal(["others go on 1"], _calls);
    }

    [Fact]
    public void CompletingJumpsToTheEndOnce()
    {
        var sequence = Sequence.Of().Append(_node.MoveXTo(5, 1)).Call(Say("there")).Append(_node.MoveYTo(5, 1)).OnComplete(Say("end"));
        var endless = _node.ScaleTo(2, 1).Loop(swing: true);
        Seconds(.5f);
        // An endless swing has no last pass; completed, it rests at its far value, 2.
        endless.Complete();
        sequence.Complete();
        Assert.Equal((new Vector3(5, 5, 0), 2f), (_node.LocalPosition, _node.LocalScale.X));

        // Moved away so that a second Complete writing 5 again would be noticed.
        _node.LocalPosition = default;
        sequence.Complete();
        sequence.Kill();
        Seconds(1);
        Assert.Equal(default, _node.LocalPosition);
        Assert.Equal(["there 0.5", "end 0.5"], _calls);
    }

    [Fact]
    public void CompletedFromInsideItsOwnCallbackItRunsTheRestOnce()
    {
        Sequence sequence = null!;
        sequence = Sequence.Of().Wait(.1f).Call(() => { _calls.Add("first"); sequence.Complete(); });
        sequence.Append(_node.MoveXTo(5, 1)).Call(() => _calls.Add("second")).OnComplete(() => _calls.Add("end"));
        Seconds(1);
        Assert.Equal(["first", "second", "end"], _calls);
        Assert.Equal(5, _node.LocalPosition.X);
    }

    [Fact]
    public void StandsStillWhilePausedUnlessUnscaled()
    {
        Time.Scale = 0;
        Sequence.Of().Wait(0).Call(Say("scaled"));
        Sequence.Of().Wait(0).Call(Say("unscaled")).Unscaled();
        // Even a wait of 0 needs a step. The unscaled one is called in the first, the other only
        // once the scale is 1 again.
        Assert.Empty(_calls);
        Seconds(.5f);
        Time.Scale = 1;
        Seconds(.1f);
        Assert.Equal(["unscaled 0", "scaled 0.5"], _calls);
    }

    [Fact]
    public void EndsSilentlyWithWhatItChanges()
    {
        var owned = Sequence.Of(_node).Wait(.5f).Call(Say("owned"));
        Sequence.Of().Append(_node.MoveXTo(1, 1).OnComplete(Say("moved"))).Call(Say("free"));
        // Its target is the test, yet it ends with the node it changes. The free sequence loses
        // only its move, without "moved", and still calls at 1.
        var plain = _node.ScaleTo(2, 1).WithTarget(this).OnComplete(Say("scaled"));
        Seconds(.1f);
        _node.DestroyNow();
        Seconds(1);
        Assert.Equal(["free 1"], _calls);
        Assert.True(owned.IsOver && plain.IsOver);
        Assert.Empty(Logged);
    }

    [Fact]
    public void NumbersGoThroughGetterAndSetter()
    {
        int coins = 100, seen = 0;
        // A float cannot hold 2,000,000,001, so reaching it exactly shows that whole numbers keep
        // their precision. Half a second is 30 steps with one write each.
        Tween.Int(() => coins, v => { coins = v; seen++; }, 2_000_000_001, .5f).Ease(Ease.Linear);
        float broken = 0;
        // The throwing setter is logged once, not at each step, and OnComplete is not called.
        Tween.Float(() => broken, v => throw new InvalidOperationException("no"), 1, .5f).OnComplete(Say("broken"));
        Seconds(.25f);
        Assert.InRange(coins, 999_000_000, 1_001_000_000);
        Seconds(1);
        Assert.Equal((2_000_000_001, 30), (coins, seen));
        Assert.Empty(_calls);
        Assert.Single(Logged);
    }

    /// <summary>
    /// Values at a quarter of the time: QuartOut gives 1 - 0.75^4 = 175/256, QuartInOut 8 * 0.25^4
    /// = 1/32.
    /// </summary>
    public static TheoryData<Func<float, float>, float> Eases => new()
    {
        { Ease.Linear, .25f }, { Ease.QuadIn, .0625f }, { Ease.QuadOut, .4375f }, { Ease.QuadInOut, .125f },
        { Ease.QuartIn, 1 / 256f }, { Ease.QuartOut, 175 / 256f }, { Ease.QuartInOut, 1 / 32f },
        { Ease.QuintIn, 1 / 1024f }, { Ease.QuintOut, 781 / 1024f }, { Ease.QuintInOut, 1 / 64f },
    };

    [Theory, MemberData(nameof(Eases), DisableDiscoveryEnumeration = true)]
    public void EasesRunFromNoneToAll(Func<float, float> ease, float quarter)
    {
        Assert.Equal((0f, quarter, 1f), (ease(0), ease(.25f), ease(1)));
        _node.MoveXTo(8, 1).Ease(ease);
        Seconds(.25f);
        Assert.Equal(8 * quarter, _node.LocalPosition.X, .01f);
    }
}
