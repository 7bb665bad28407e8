namespace Brimwold.Engine;

/// <summary>
/// The root of a piece of interface. Canvases are drawn, and touched, by their order alone, whatever their depth;
/// one inside another keeps its place in the tree unless it overrides the order.
/// </summary>
public sealed class Canvas : Component
{
    public int Order { get; set; }
    public bool OverrideOrder { get; set; }
}

/// <summary>
/// A piece of interface that lies flat in the battle, 100 of its units to one of the world. It is sorted among the figures by
/// its <see cref="Drawable.Order"/>, with all below it, and takes no touches.
/// </summary>
public sealed class WorldCanvas : Drawable
{
    protected internal override void Draw(Painter painter, in Place place) { }
}
