using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// A piece of interface that lies flat in the battle, 100 of its units to one of the world: what is put at a point of the world
/// shows there. It is sorted among the figures by its <see cref="Drawable.Order"/>, with all below it, and takes no touches.
/// </summary>
public sealed class WorldCanvas : Drawable
{
    static readonly DrawWalk Drawing = new();

    protected internal override bool DrawsBelow => true;

    protected internal override void Draw(Painter painter, in Place place) => Drawing.DrawLying(painter, Node, place.Alpha);

    protected override void Wake()
    {
        // Its y runs along the ground, like the z of the world.
        Node.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);
        Node.LocalScale = new(.01f);
    }
}
