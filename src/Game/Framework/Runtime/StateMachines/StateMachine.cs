namespace Pellack.Framework.Game;

/// <summary>States by number, one of them current. Its owner calls <see cref="Update"/> every frame.</summary>
public sealed class StateMachine
{
    internal readonly Dictionary<int, State> _stateDict = [];

    public State? CurrentState { get; private set; }

    /// <summary>0 also when there is no current state.</summary>
    public int CurrentStateName => CurrentState?.Name ?? 0;

    /// <summary>Null when the name is taken.</summary>
    public State? CreateState(int name)
    {
        var state = new State(name);
        return _stateDict.TryAdd(name, state) ? state : null;
    }

    public bool HasState(int name) => _stateDict.ContainsKey(name);

    /// <summary>Leaves the current state and enters the other one. Does nothing for an unknown state, and for the current one.</summary>
    public void ChangeState(int name)
    {
        if (!_stateDict.TryGetValue(name, out var next) || CurrentState?.Name == name) return;
        CurrentState?.OnExitStateAction?.Invoke();
        int last = CurrentStateName;
        CurrentState = next;
        next.OnExitSpecificStateAction?.Invoke(last);
        // The callback may have gone on to yet another state.
        CurrentState?.OnEnterStateAction?.Invoke();
    }

    public void Update(float deltatime) => CurrentState?.OnUpdateStateAction?.Invoke(deltatime);

    /// <summary>Removes all others; none of them is left, and the current one goes on.</summary>
    public void RemoveStatesWithout(List<int> withoutList)
    {
        foreach (int name in _stateDict.Keys)
            if (!withoutList.Contains(name)) _stateDict.Remove(name);
    }

    /// <summary>Forgets everything without leaving the current state.</summary>
    public void Clear()
    {
        CurrentState = null;
        _stateDict.Clear();
    }
}
