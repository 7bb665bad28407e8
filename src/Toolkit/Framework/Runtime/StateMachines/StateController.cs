namespace Brimwold;

/// <summary>Leads from one state object to the next, and passes frames and events on to the current one.</summary>
public class StateController<T> where T : notnull
{
    /// <summary>Whether the current state may be left and entered anew.</summary>
    public bool AllowEnterSameState = true;

    readonly Dictionary<T, IState<T>> _dic = [];
    IState<T>? _currentState;

    public void RegisterState(IState<T> state)
    {
        state.Init();
        if (!_dic.TryAdd(state.GetName(), state)) GLog.LogError("{0}.RegisterState state:{1} is already have", GetType().Name, state);
    }

    public void UnRegisterState(IState<T> state) => UnRegisterState(state.GetName());

    /// <summary>The current state stays current.</summary>
    public void UnRegisterState(T name)
    {
        if (_dic.Remove(name, out var state)) state.DeInit();
        else GLog.Log("{0}.UnRegisterState[{1}] is dont in dic.", GetType().Name, name);
    }

    /// <summary>The state becomes the current one only after it has been entered.</summary>
    public void ActiveState(T stateName)
    {
        if (!_dic.TryGetValue(stateName, out var next))
        {
            GlogExtension.Error($"StateController Error :NextStateNotFound :{stateName}");
            return;
        }
        if (next == _currentState && !AllowEnterSameState) return;
        _currentState?.Exit(stateName);
        next.Enter(_currentState == null ? default : _currentState.GetName());
        _currentState = next;
    }

    public IState<T>? GetCurrentState() => _currentState;
    public void OnUpdate(float deltaTime) => _currentState?.OnUpdate(deltaTime);
    public void Push(int id, object? args) => _currentState?.Push(id, args);

    public void Init()
    {
        foreach (var state in _dic.Values) state.Init();
    }

    public void DeInit()
    {
        _currentState?.Exit(default);
        _currentState = null;
        foreach (var state in _dic.Values) state.DeInit();
        _dic.Clear();
    }

    protected IState<T>? Find(T name) => _dic.GetValueOrDefault(name);
}
