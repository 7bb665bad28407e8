using System.Diagnostics.CodeAnalysis;
using Brimwold.UI;

namespace Brimwold;

/// <summary>
/// Opens and closes all windows by their ids, as the table of windows tells. Each has a canvas of its own; one without a fixed order
/// lies over those that are open. Nothing else makes or destroys windows.
/// </summary>
public sealed partial class UIManager : SingleClass<UIManager>, IUpdate
{
    readonly Dictionary<WindowID, PanelUIRow> _rows = [];

    /// <summary>In the order in which they were opened.</summary>
    readonly List<UIBase> _open = [];
    readonly List<UIBase> _turn = [];
    readonly List<WindowID> _openIds = [];

    /// <summary>Closed windows that wait for their next opening.</summary>
    readonly Dictionary<WindowID, UIBase> _cached = [];

    /// <summary>Reads the table of windows; none can open before.</summary>
    public void LoadPanelTable()
    {
        foreach (var row in CsvAssistant.GetPanelUICsv().GetTable()) _rows[(WindowID)row.ID] = row;
    }

    /// <param name="data">What the window is to show; each has its own kind.</param>
    public void OpenUI(WindowID id, object? data = null)
    {
        if (id == WindowID.Currency && _currency.ShowCount == 0) GLog.Log("{0}.OpenUI:{1} error, please use ShowCurrency And CloseCurrency", nameof(UIManager), id);
        GLog.Log(GLog.Tag.eUI, "OpenUI [{0}]", id);
        if (!_rows.TryGetValue(id, out var row)) GLog.LogError("windowid: {0} ui not exist.", id);
        else if (TryGetUI(id, out var window))
        {
            if (window.TakesNext) _pops.Add(new(null, id, data, null, null));
            else GLog.LogError("windowid: {0} ui open.", id);
        }
        else
        {
            row.data = data;
            if (!row.IsForceOrder) PushWindowOrder(id);
            ShowPanel(id, row);
        }
    }

    /// <summary>True when the window was open.</summary>
    public bool CloseUI(WindowID id)
    {
        GLog.Log(GLog.Tag.eUI, "CloseUI [{0}]", id);
        if (!_rows.TryGetValue(id, out var row))
        {
            GLog.LogError("id:{0} ui not exist.", (int)id);
            return false;
        }
        if (!row.IsForceOrder) RemoveWindowOrder(id);
        return ClosePanel(id, row);
    }

    /// <summary>Finds open windows only.</summary>
    public bool TryGetUI(WindowID id, [NotNullWhen(true)] out UIBase? window)
    {
        foreach (var open in _open)
            if (open.WindowId == id && open.Alive())
            {
                window = open;
                return true;
            }
        window = null;
        return false;
    }

    /// <summary>The open windows in the order in which they were opened, without those that the table keeps out of it.</summary>
    public IReadOnlyList<WindowID> GetOpenIds() => _openIds;

    /// <summary>Closes the window that was opened last among those that the back key may close; false when there is none.</summary>
    public bool HandleBackButton()
    {
        var window = _open.FindLast(w => w.Alive() && _rows[w.WindowId].IsSupportBack > 0);
        if (window == null) return false;
        Guard.Call(window, static w => w.OnBackButtonClick());
        if (!window.StaysOnBack) CloseUI(window.WindowId);
        return true;
    }

    /// <summary>Leaves the screen that covers the change from one phase of the game to the next.</summary>
    public void CloseAllUI()
    {
        _pops.RemoveAll(static pop => pop.Mode == null && pop.WindowId != WindowID.TransitionUI);
        // The newest first, since windows release what lies below them.
        foreach (var window in Enumerable.Reverse(_open).ToArray())
            if (window.WindowId != WindowID.TransitionUI) CloseUI(window.WindowId);
        ResetOverlays();
    }

    public override void Awake()
    {
        QevGame.Event.AddReceiver(EventType.Global_LanguageUpdate, _ => ForEachOpen(static w => w.OnLanguageChange()));
        QevGame.Event.AddReceiver(EventType.NewDay, _ => ForEachOpen(static w => w.OnNewDay()));
    }

    public override void OnUpdate(float deltaTime) => ForEachOpen(static w => w.OnUpdate());

    /// <summary>Those that are open now; the call may open and close windows.</summary>
    void ForEachOpen(Action<UIBase> call)
    {
        int first = _turn.Count;
        _turn.AddRange(_open);
        for (int i = first, end = _turn.Count; i < end; i++)
            if (_turn[i].IsOpen && _turn[i].Alive()) Guard.CallAgain(_turn[i], call);
        _turn.RemoveRange(first, _turn.Count - first);
    }
}
