using Pellack.Framework.Game;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class StateControllerTests : GameTest
{
    readonly List<string> _calls = [];

    [Fact]
    public void A_state_object_becomes_current_after_it_was_entered()
    {
        var controller = new SimpleStateController();
        var idle = controller.CreateState("idle")!;
        var run = controller.CreateState("run")!;
        idle.OnExitAction = next => _calls.Add("idle to " + next);
        run.OnEnterAction = last => _calls.Add($"run from {last}, current {controller.GetCurrentState()?.GetName()}");
        run.OnExitAction = next => _calls.Add($"run to {next}");

        controller.ActiveState("idle");
        controller.ActiveState("run");
        controller.OnUpdate(2);
        Assert.Equal(2, run.Timer);
        controller.ActiveState("run");
        Assert.Equal(0, run.Timer);
        Assert.Equal(["idle to run", "run from idle, current idle", "run to run", "run from run, current run"], _calls);
        Assert.Same(idle, controller.CreateState("idle"));
        controller.ActiveState("fly");
        Assert.Equal(["SimpleStateController.RegisterState state:idle is already have", "StateController Error :NextStateNotFound :fly"],
            Logged.Select(entry => entry.Text.Split("[Error] ")[1]));
    }

    [Fact]
    public void A_timer_tells_its_end_once()
    {
        var timer = new SimpleTimer();
        timer.Start(1, () => _calls.Add("over"));
        for (int i = 0; i < 5; i++) timer.Update(.5f);
        Assert.Equal(["over"], _calls);
    }
}
