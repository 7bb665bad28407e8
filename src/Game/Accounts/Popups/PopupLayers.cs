namespace Brimwold;

/// <summary>The places of the dialogs over all windows: whose manager opened one last lies on top, as he is the first to get the back key.</summary>
static class PopupLayers
{
    const int Lowest = 1500;

    static readonly List<Canvas> Canvases = [];

    public static void Raise(Canvas canvas)
    {
        Canvases.RemoveAll(other => other == canvas || !other.Alive());
        Canvases.Add(canvas);
        for (int i = 0; i < Canvases.Count; i++) Canvases[i].Order = Lowest + i;
    }
}
