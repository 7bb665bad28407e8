namespace Brimwold;

/// <summary>The places of the dialogs over all windows: whose manager shows the newest one lies on top, as that one is the first to get the back key.</summary>
static class PopupLayers
{
    const int Lowest = 1500;

    /// <summary>Oldest first.</summary>
    static readonly List<(PopupObject Popup, Canvas Canvas)> Open = [];

    public static void Raise(PopupObject popup, Canvas canvas)
    {
        Open.RemoveAll(other => other.Popup == popup || !other.Canvas.Alive());
        Open.Add((popup, canvas));
        Sort();
    }

    public static void Remove(PopupObject popup)
    {
        Open.RemoveAll(other => other.Popup == popup || !other.Canvas.Alive());
        Sort();
    }

    static void Sort()
    {
        for (int i = 0; i < Open.Count; i++) Open[i].Canvas.Order = Lowest + i;
    }
}
