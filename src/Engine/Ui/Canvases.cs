using System.Numerics;

namespace Brimwold.Engine;

/// <summary>The interface as a whole.</summary>
public static class Canvases
{
    // In the order in which they came on.
    static readonly List<Canvas> All = [];
    static readonly List<Canvas> Sorted = [];
    static readonly DrawWalk Drawing = new();
    static readonly TouchWalk Touching = new();

    /// <summary>Draws all canvases; the view is the screen in design units, y up.</summary>
    public static void Draw(Painter painter) => Drawing.Draw(painter, InOrder());

    /// <summary>Whether a canvas draws what is on this node, so that the battle does not.</summary>
    public static bool Hold(Node node) => node.GetAbove<Canvas>() != null || node.Parent?.GetAbove<WorldCanvas>() != null;

    /// <summary>What a touch at this place would reach; null when nothing takes it.</summary>
    public static Node? Touched(Vector2 place) => Touching.Find(place);

    internal static void Add(Canvas canvas) => All.Add(canvas);
    internal static void Remove(Canvas canvas) => All.Remove(canvas);

    /// <summary>The canvases with a place of their own in the order, the undermost first; of equals, the one that came first.</summary>
    internal static List<Canvas> InOrder()
    {
        Sorted.Clear();
        foreach (var canvas in All)
        {
            if (!canvas.OverrideOrder && canvas.Node.Parent?.GetAbove<Canvas>() != null) continue;
            int i = Sorted.Count;
            while (i > 0 && Sorted[i - 1].Order > canvas.Order) i--;
            Sorted.Insert(i, canvas);
        }
        return Sorted;
    }
}
