/*
 * Drives a state machine and a two-way switch by hand and compares what their callbacks wrote into
 * _calls with the expected lines, order included. The first test goes through creation, change,
 * removal and clearing of states, the second through the turns of a switch.
 */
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
                .AddEnterAction(() => _calls.Add($"enter {name}")).AddUpdateAction(s => _calls.Add($"{name}: {s}"));
            state.OnExitStateAction += () => _calls.Add($"exit {name}");
            state.OnExitSpecificStateAction += last => _calls.Add($"{last} to {name}");
        }
        Assert.Null(machine.CreateState(1));

        // No state is current yet, so this update adds no line; the first change then tells of
        // leaving 0.
        machine.Update(1);
        machine.ChangeState(1);
        // A change to the current state or to the unknown name 9 does nothing.
        machine.ChangeState(1);
        machine.ChangeState(9);
        machine.ChangeState(2);
        Assert.Equal(["0 to 1", "enter 1", "exit 1", "1 to 2", "enter 2"], _calls);

        // A current state that is removed goes on until the next change.
        _calls.Clear();
        machine.RemoveStatesWithout([3]);
        machine.Update(.5f);
        // State 1 was removed, so only the change to 3 counts.
        machine.ChangeState(1);
        machine.ChangeState(3);
        machine.Clear();
        machine.ChangeState(3);
        Assert.Equal(["2: 0.5", "exit 2", "2 to 3", "enter 3"], _calls);
        Assert.Equal(0, machine.CurrentStateName);
    }

    [Fact]
    public void A_switch_tells_each_change_once()
    {
        var toggle = new SimpleSwitch(true) { OnStateChange = on => _calls.Add(on ? "on" : "off") };
        Assert.True(toggle.TurnOff());
        Assert.False(toggle.TurnOff());
        toggle.Turn();
        Assert.Equal(["off", "on"], _calls);
    }
}
