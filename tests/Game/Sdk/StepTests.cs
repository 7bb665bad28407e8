/*
 * Checks in which order steps tell of their end, in a sequence and alone. A Step writes its name
 * into the shared list when it starts and ends only when the test calls End, so the list is the
 * proof.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class StepTests : GameTest
{
    readonly List<string> _told = [];

    [Fact]
    public void The_first_step_that_fails_is_the_last()
    {
        var all = new ActionProcessSeqence();
        Step first = new("a", _told), second = new("b", _told), third = new("c", _told);
        foreach (var step in new[] { first, second, third }) all.Add(step);
        all.Start(_ => _told.Add("done"), process => _told.Add($"failed {process?.code} {process?.errorMsg}"));
        Assert.Same(first.BlackBoard, third.BlackBoard);
        first.End(0);
        // The third step must not start: no "c" follows, and the failure carries the code 7 and
        // the text of b.
        second.End(7);
        // A second start is refused, and disturbs nobody.
        all.Start(null, process => _told.Add($"runs already {process == null}"));
        Assert.Equal(["a", "b", "failed 7 b", "runs already True"], _told);
    }

    [Fact]
    public void A_listener_may_clear_the_step_that_he_hears_of()
    {
        var step = new Step("a", _told);
        void Hear(IActionProcess? process)
        {
            _told.Add("heard");
            process!.Clear();
        }
        step.AddCompleteCallBack(Hear);
        step.Start(Hear, null);
        // Added after the start and behind a listener that clears the step, yet still told. Hear
        // was handed over twice but is heard once.
        step.AddCompleteCallBack(_ => _told.Add("other"));
        step.End(0);
        Assert.Equal((ActionState.none, -1), (step.state, step.code));
        // A cleared step can run again.
        step.Start(null, null);
        Assert.Equal(["a", "heard", "other", "a"], _told);
    }

    sealed class Step(string name, List<string> told) : AbstrackActionProcess
    {
        public void End(int reason)
        {
            if (reason != 0) Fail(reason, name);
            else OnComplete();
        }

        protected override void OnStart()
        {
            base.OnStart();
            told.Add(name);
        }
    }
}
