namespace Brimwold.Engine;

/// <summary>The interface as a whole.</summary>
public static class Canvases
{
    /// <summary>Draws all canvases; the view is the screen in design units, y up.</summary>
    public static void Draw(Painter painter) { }

    /// <summary>Whether a canvas draws what is on this node, so that the battle does not.</summary>
    public static bool Hold(Node node) => node.GetAbove<Canvas>() != null || node.Parent?.GetAbove<WorldCanvas>() != null;
}
