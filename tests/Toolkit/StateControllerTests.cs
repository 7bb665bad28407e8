/*
 * Checks the order of calls in two state machines and that a timer tells its end once.
 * SimpleStateController works with named state objects, StateMachine with numbered ones. Both
 * tests write the actions into _calls and compare the whole list, so a call too many or in another
 * order fails.
 */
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
        // Notes the current state during the entry: it is still the old one, so an enter action
        // must not rely on GetCurrentState to find its own state.
        run.OnEnterAction = last => _calls.Add($"run from {last}, current {controller.GetCurrentState()?.GetName()}");
        run.OnExitAction = next => _calls.Add($"run to {next}");

        controller.ActiveState("idle");
        controller.ActiveState("run");
        controller.OnUpdate(2);
        Assert.Equal(2, run.Timer);
        // Activating the current state again is a full change: it is left and entered once more,
        // and its timer goes back from 2 to 0.
        controller.ActiveState("run");
        Assert.Equal(0, run.Timer);
        Assert.Equal(["idle to run", "run from idle, current idle", "run to run", "run from run, current run"], _calls);
        // A name that is taken gives the existing state and an error in the log, not a second
        // state.
        Assert.Same(idle, controller.CreateState("idle"));
        controller.ActiveState("fly");
        Assert.Equal(["SimpleStateController.RegisterState state:idle is already have", "StateController Error :NextStateNotFound :fly"],
            Logged.Select(entry => entry.Text.Split("[Error] ")[1]));
    }

    [Fact]
    public void A_removed_state_is_left_but_goes_on_until_the_next_change()
    {
        var machine = new StateMachine();
        machine.AddState(new State(1).AddUpdateAction(_ => _calls.Add("goes on")).AddExitAction(() => _calls.Add("left")));
        machine.AddState(new State(2));
        machine.ChangeState(1);
        // Removing runs the exit action but leaves the state current, so Update still reaches it.
        // The later change runs the exit action again, which therefore has to bear being called
        // twice.
        machine.RemoveState(1);
        machine.Update(1);
        machine.ChangeState(1);
        machine.ChangeState(2);
        Assert.Equal(["left", "goes on", "left"], _calls);
    }

    [Fact]
    public void A_timer_tells_its_end_once()
    {
        var timer = new SimpleTimer();
        timer.Start(1, () => _calls.Add("over"));
        // Five steps of .5 go well past the end at 1, so a timer that repeated itself would be
        // noticed.
        for (int i = 0; i < 5; i++) timer.Update(.5f);
        Assert.Equal(["over"], _calls);
    }
}
