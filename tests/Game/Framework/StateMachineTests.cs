using Pellack.Framework.Game;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class StateMachineTests : GameTest
{
    readonly List<string> _calls = [];

    [Fact]
    public void A_change_leaves_the_old_state_and_enters_the_new_one()
    {
        var machine = new StateMachine();
        foreach (int name in (int[])[1, 2, 3])
        {
            var state = machine.CreateState(name)!
                .AddEnterAction(() => _calls.Add($"enter {name}")).AddExitAction(() => _calls.Add($"exit {name}")).AddUpdateAction(s => _calls.Add($"{name}: {s}"));
            state.OnExitSpecificStateAction += last => _calls.Add($"{last} to {name}");
        }
        Assert.Null(machine.CreateState(1));

        machine.Update(1);
        machine.ChangeState(1);
        machine.ChangeState(1);
        machine.ChangeState(9);
        machine.ChangeState(2);
        Assert.Equal(["0 to 1", "enter 1", "exit 1", "1 to 2", "enter 2"], _calls);

        // A current state that is removed goes on until the next change.
        _calls.Clear();
        machine.RemoveStatesWithout([3]);
        machine.Update(.5f);
        machine.ChangeState(1);
        machine.ChangeState(3);
        machine.Clear();
        machine.ChangeState(3);
        Assert.Equal(["2: 0.5", "exit 2", "2 to 3", "enter 3"], _calls);
        Assert.Equal(0, machine.CurrentStateName);
    }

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
    public void Switch_and_timer_tell_each_change_once()
    {
        var toggle = new SimpleSwitch(true) { OnStateChange = on => _calls.Add(on ? "on" : "off") };
        Assert.False(toggle.TurnOn());
        toggle.Turn();
        toggle.Turn();
        var timer = new SimpleTimer();
        timer.Start(1, () => _calls.Add("over"));
        for (int i = 0; i < 5; i++) timer.Update(.5f);
        Assert.Equal(["off", "on", "over"], _calls);
    }
}
