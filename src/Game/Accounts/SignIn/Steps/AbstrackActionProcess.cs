/*
 * Carries a step from none to start and on to end or error, telling the listeners kept for each of
 * these. Start stores the caller's two listeners and calls OnStart; the derived step calls
 * OnComplete or Fail once it has its answer, at once or later. A second run needs Clear first,
 * since Start refuses any state but none.
 */
namespace Brimwold;

/// <summary>What all steps have in common. They say how they end with <see cref="OnComplete"/> or <see cref="OnError"/>.</summary>
public abstract class AbstrackActionProcess : IActionProcess
{
    readonly List<Action<IActionProcess?>> _resultDelegates = [], _errorDelegates = [], _startDelegates = [];

    public ActionState state { get; protected set; }
    public string Name { get; set; } = "AbstrackActionProcess";
    public int code { get; protected set; }
    public string? errorMsg { get; protected set; }
    public object? data { get; protected set; }
    public virtual ActionProcessBlackBoard? BlackBoard { get; set; }

    public void Start(Action<IActionProcess?>? completeCall, Action<IActionProcess?>? errorCall)
    {
        // A step that has ended or failed is refused as well, until it is cleared. The refused
        // caller's listeners are not kept.
        if (state != ActionState.none)
        {
            SdkRelayLog.LogError("### action is running.can not start again");
            errorCall?.Invoke(null);
            return;
        }
        if (completeCall != null) AddCompleteCallBack(completeCall);
        if (errorCall != null) AddErrorCallBack(errorCall);
        OnStart();
    }

    public void Clear()
    {
        // Listeners go first, so nothing that OnClear tears down can still reach them.
        RemoveAllEvents();
        (state, code, errorMsg, data) = (ActionState.none, -1, null, null);
        OnClear();
    }

    public void AddStartCallBack(Action<IActionProcess?> handler) => Add(_startDelegates, handler);
    public void AddErrorCallBack(Action<IActionProcess?> handler) => Add(_errorDelegates, handler);

    public void AddCompleteCallBack(Action<IActionProcess?> handler) =>
        SdkRelayLog.Log(Add(_resultDelegates, handler) ? "--- AddCompleteCallBack!" : "--- AddCompleteCallBack failed!");

    protected virtual void OnStart()
    {
        state = ActionState.start;
        Tell(_startDelegates);
    }

    protected virtual void OnComplete()
    {
        state = ActionState.end;
        Tell(_resultDelegates);
    }

    protected virtual void OnError()
    {
        state = ActionState.error;
        Tell(_errorDelegates);
    }

    protected virtual void OnClear() { }

    /// <summary>
    /// Code and message are set before OnError, because listeners read them from the step they are
    /// handed.
    /// </summary>
    protected void Fail(int reason, string? message)
    {
        (code, errorMsg) = (reason, message);
        OnError();
    }

    protected void RemoveAllEvents()
    {
        _resultDelegates.Clear();
        _errorDelegates.Clear();
        _startDelegates.Clear();
    }

    /// <summary>A listener may clear the step.</summary>
    void Tell(List<Action<IActionProcess?>> handlers)
    {
        foreach (var handler in handlers.ToArray()) handler(this);
    }

    /// <summary>
    /// False when the handler is in the list already, so one that is added twice is called once.
    /// </summary>
    static bool Add(List<Action<IActionProcess?>> handlers, Action<IActionProcess?> handler)
    {
        if (handlers.Contains(handler)) return false;
        handlers.Add(handler);
        return true;
    }
}
