using Pellack.Framework.Game;

namespace Brimwold;

/// <summary>Adds states to the game's own machines and takes them out; turns switches on.</summary>
public static class StateChanges
{
    extension(State state)
    {
        public State AddExitAction(Action? action)
        {
            state.OnExitStateAction += action;
            return state;
        }
    }

    extension(StateMachine machine)
    {
        /// <summary>Does nothing when the name is taken.</summary>
        public void AddState(State state) => machine._stateDict.TryAdd(state.Name, state);

        /// <summary>The current state is left, but goes on until the next change.</summary>
        public void RemoveState(int name)
        {
            if (!machine.HasState(name)) return;
            if (machine.CurrentState?.Name == name) machine.CurrentState.OnExitStateAction?.Invoke();
            machine._stateDict.Remove(name);
        }
    }

    extension(MonoEntityControllerCommon monster)
    {
        public void RemoveState(int stateName) => monster._stateMachine?.RemoveState(stateName);
    }

    extension(SimpleSwitch toggle)
    {
        /// <summary>False when it is on already.</summary>
        public bool TurnOn()
        {
            if (toggle.IsOn) return false;
            toggle.Turn();
            return true;
        }
    }
}
