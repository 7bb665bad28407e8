namespace Brimwold;

// Windows that wait: for their turn above a screen, or until the window of their own kind is closed.
public sealed partial class UIManager
{
    /// <summary>Without this window none of the queue is shown.</summary>
    static readonly Dictionary<UILayerMode, (WindowID Id, string Name)> BaseWindows = new()
    {
        [UILayerMode.eLogin] = (WindowID.Login, "LoginUI"),
        [UILayerMode.eMain] = (WindowID.MainUIPanel, "MainUI"),
        [UILayerMode.eBattle] = (WindowID.Joystick, "BattleUI"),
    };

    /// <summary>From this priority on they offer something; news comes first.</summary>
    const int FirstOffer = 6;

    readonly List<PopQueueEntry> _pops = [];

    /// <summary>The others wait until its window is closed.</summary>
    PopQueueEntry? _currentPop;

    /// <summary>One that came by itself lies over the screen. New levels are also told by the bar that reaches them.</summary>
    public bool ShowsPop => _currentPop != null || TryGetUI(WindowID.ExpLevelUpUIPanel, out _);

    /// <summary>Before the others of its priority.</summary>
    public void TryOpenPopDelayFirst(UILayerMode mode, WindowID id, object? data = null, Action<PopQueueEntry>? onOpen = null, Action<PopQueueEntry>? onClose = null)
    {
        _pops.Insert(0, new(mode, id, data, onOpen, onClose));
        GLog.Log("PopQueue == TryOpenPopDelayFirst: Enqueue {0} == {1} Success", mode, id);
    }

    /// <summary>Behind the others of its priority.</summary>
    public void TryOpenPopDelay(UILayerMode mode, WindowID id, object? data = null, Action<PopQueueEntry>? onOpen = null, Action<PopQueueEntry>? onClose = null)
    {
        _pops.Add(new(mode, id, data, onOpen, onClose));
        GLog.Log("PopQueue == TryOpenPopDelay: Enqueue {0} == {1} Success", mode, id);
    }

    public bool HasDelayedPops(UILayerMode mode) => _pops.Exists(pop => pop.Mode == mode);
    public void RemoveDelayedPop(UILayerMode mode, WindowID id) => _pops.RemoveAll(pop => pop.Mode == mode && pop.WindowId == id);

    /// <summary>Forgets all that wait for their turn, and closes the one that is shown.</summary>
    public void ClearPopQueue()
    {
        _pops.RemoveAll(static pop => pop.Mode != null);
        if (_currentPop != null) CloseUI(_currentPop.WindowId);
        _currentPop = null;
    }

    /// <summary>Nothing covers a step of the guide, or comes behind closed lids.</summary>
    public override void LateUpdate(float deltaTime)
    {
        if (_pops.Count > 0 && !GuideManager.Instance.IsLeading && !WindowNavigator.IsCovered) TryOpenFirstPop(UILayerMode.eMain);
    }

    /// <summary>Shows the next one. One that comes while the screen below is closed is dropped.</summary>
    public bool TryOpenFirstPop(UILayerMode mode)
    {
        if (_currentPop != null || !HasDelayedPops(mode)) return false;
        var pop = _pops.Where(pop => pop.Mode == mode).MinBy(GetPopPriority)!;
        var (below, name) = BaseWindows[mode];
        if (!TryGetUI(below, out _))
        {
            _pops.Remove(pop);
            GLog.Log("PopQueue == TryOpenFirstPop:{0} == {1} Fail as {2} Closed", mode, pop.WindowId, name);
            return false;
        }
        // Somebody else has opened its window, or it is an offer, for which there are better moments.
        bool waits = TryGetUI(pop.WindowId, out _) || !MainUIPopSequence.IsOpenToOffers && _rows.GetValueOrDefault(pop.WindowId)?.PopWindowPriority >= FirstOffer;
        return !waits && OpenPop(pop);
    }

    bool OpenPop(PopQueueEntry pop)
    {
        _pops.Remove(pop);
        _currentPop = pop;
        OpenUI(pop.WindowId, pop.Data);
        // One that cannot be opened would never be closed, and hold up the others.
        if (_currentPop == pop && !TryGetUI(pop.WindowId, out _))
        {
            _currentPop = null;
            return false;
        }
        if (pop.OnOpen != null) Guard.Call(pop, pop.OnOpen);
        GLog.Log("PopQueue == TryOpenFirstPop:{0} == {1} Success", pop.Mode, pop.WindowId);
        return true;
    }

    /// <summary>A window was closed: if it came from the queue, the next one may come.</summary>
    bool CheckClosePop(WindowID id)
    {
        if (_currentPop is not { } pop || pop.WindowId != id) return false;
        if (pop.OnClose != null) Guard.Call(pop, pop.OnClose);
        GLog.Log("PopQueue == CheckClosePop:{0} == {1} Success", pop.Mode, id);
        _currentPop = null;
        return true;
    }

    /// <summary>Opens a window again for whoever wanted that while it was open.</summary>
    /// <param name="queued">It came from the queue, which goes on waiting.</param>
    void OpenNext(WindowID id, bool queued)
    {
        if (_pops.Find(pop => pop.Mode == null && pop.WindowId == id) is not { } next) return;
        if (queued) OpenPop(next);
        else if (_pops.Remove(next)) OpenUI(id, next.Data);
    }

    /// <summary>The lowest comes first, and one without a row before all others.</summary>
    int GetPopPriority(PopQueueEntry pop)
    {
        if (_rows.TryGetValue(pop.WindowId, out var row)) return row.PopWindowPriority;
        GLog.LogError("{0}.popQueue.Sort tableA[{1}] -> {2} == null", nameof(UIManager), pop.WindowId, (int)pop.WindowId);
        return int.MinValue;
    }
}
