namespace Brimwold;

/// <summary>A window that is open as long as somebody wants it.</summary>
sealed class CountedWindow(WindowID id)
{
    int _count;

    /// <summary>Requests that were forgotten by a reset; their releases may still come.</summary>
    int _forgotten;

    public void Count(bool show, object? data = null)
    {
        if (show && _count++ == 0) QevGame.UI.OpenUI(id, data);
        if (show) return;
        if (_count == 0 && _forgotten > 0) _forgotten--;
        else if (--_count == 0) QevGame.UI.CloseUI(id);
    }

    public void Reset()
    {
        _forgotten += Math.Max(_count, 0);
        _count = 0;
    }
}
