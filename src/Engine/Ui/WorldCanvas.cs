namespace Brimwold.Engine;

/// <summary>
/// A piece of interface that lies flat in the battle, 100 of its units to one of the world. It is sorted among the figures by
/// its <see cref="Drawable.Order"/>, with all below it, and takes no touches.
/// </summary>
public sealed class WorldCanvas : Drawable
{
    static readonly DrawWalk Drawing = new();

    protected internal override bool DrawsBelow => true;

    protected internal override void Draw(Painter painter, in Place place) => Drawing.Draw(Node, painter, place);
}
