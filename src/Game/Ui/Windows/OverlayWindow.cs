namespace Brimwold;

/// <summary>A bar that is open as long as a window wants it. While more than one does, it lies over the newest of them.</summary>
sealed class OverlayWindow(WindowID id)
{
    int _firstOrder;

    /// <summary>How many windows want it; more releases than requests make it negative.</summary>
    public int ShowCount { get; private set; }

    public void Open()
    {
        ShowCount++;
        GLog.Log("OverlayWindow.Open {0} ShowCount:{1} maxOrder:{2}", id, ShowCount, QevGame.UI.GetTopOrder());
        if (ShowCount < 1) GLog.LogError("OverlayWindow.Open {0}：ShowCount {1} < 1", id, ShowCount);
        else if (ShowCount > 1) Lift("OverlayWindow.Open {0} cant find UIBase Script");
        else
        {
            QevGame.UI.OpenUI(id);
            if (QevGame.UI.TryGetUI(id, out var window)) _firstOrder = window.SortingOrder;
        }
    }

    public void Close()
    {
        ShowCount--;
        GLog.Log("OverlayWindow.Close {0}： ShowCount {1}   MaxOrder:{2}", id, ShowCount, QevGame.UI.GetTopOrder());
        if (ShowCount < 0) GLog.Log("OverlayWindow.Close {0}: Show {1}  < 0", id, ShowCount);
        else if (ShowCount > 0) Lift("OverlayWindow.Close {0}: Cant find ExpBar Script");
        else QevGame.UI.CloseUI(id);
    }

    public void Reset() => ShowCount = 0;

    void Lift(string missing)
    {
        if (!QevGame.UI.TryGetUI(id, out var window)) GLog.LogError(missing, id);
        else if (ShowCount == 1) QevGame.UI.SetWindowOrder(window, _firstOrder);
        else QevGame.UI.SetWindowOrder(window);
    }
}
