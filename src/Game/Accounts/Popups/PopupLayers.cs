namespace Brimwold;

/// <summary>The places of the dialogs over all windows: whose manager shows the newest one lies on top, as that one is the first to get the back key.</summary>
static class PopupLayers
{
    const int Lowest = 1500;

    /// <summary>Oldest first.</summary>
    static readonly List<(PopupObject Popup, Canvas Canvas)> Open = [];

    public static void Raise(PopupObject popup, Canvas canvas)
    {
        Remove(popup);
        canvas.Order = Lowest + Open.Count;
        Open.Add((popup, canvas));
    }

    public static void Remove(PopupObject popup)
    {
        Open.RemoveAll(other => other.Popup == popup || !other.Canvas.Alive());
        for (int i = 0; i < Open.Count; i++) Open[i].Canvas.Order = Lowest + i;
    }
}
