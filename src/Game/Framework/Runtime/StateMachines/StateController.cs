namespace Brimwold;

/// <summary>Leads from one state object to the next, and passes frames and events on to the current one.</summary>
public class StateController<T> where T : notnull
{
    /// <summary>Whether the current state may be left and entered anew.</summary>
    public bool AllowEnterSameState = true;

    readonly Dictionary<T, IState<T>> m_dic = [];
    IState<T>? m_currentState;

    public void RegisterState(IState<T> state)
    {
        state.Init();
        if (!m_dic.TryAdd(state.GetName(), state)) GLog.LogError("{0}.RegisterState state:{1} is already have", GetType().Name, state);
    }

    public void UnRegisterState(IState<T> state) => UnRegisterState(state.GetName());

    /// <summary>The current state stays current.</summary>
    public void UnRegisterState(T name)
    {
        if (m_dic.Remove(name, out var state)) state.DeInit();
        else GLog.Log("{0}.UnRegisterState[{1}] is dont in dic.", GetType().Name, name);
    }

    /// <summary>The state becomes the current one only after it has been entered.</summary>
    public void ActiveState(T stateName)
    {
        if (!m_dic.TryGetValue(stateName, out var next))
        {
            GlogExtension.Error($"StateController Error :NextStateNotFound :{stateName}");
            return;
        }
        if (next == m_currentState && !AllowEnterSameState) return;
        m_currentState?.Exit(stateName);
        next.Enter(m_currentState == null ? default : m_currentState.GetName());
        m_currentState = next;
    }

    public IState<T>? GetCurrentState() => m_currentState;
    public void OnUpdate(float deltaTime) => m_currentState?.OnUpdate(deltaTime);
    public void Push(int id, object? args) => m_currentState?.Push(id, args);

    public void Init()
    {
        foreach (var state in m_dic.Values) state.Init();
    }

    public void DeInit()
    {
        m_currentState?.Exit(default);
        m_currentState = null;
        foreach (var state in m_dic.Values) state.DeInit();
        m_dic.Clear();
    }

    protected IState<T>? Find(T name) => m_dic.GetValueOrDefault(name);
}
