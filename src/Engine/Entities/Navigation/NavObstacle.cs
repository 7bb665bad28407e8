using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Something on the ground that agents walk round. It grows with its node, but never turns.</summary>
public sealed class NavObstacle : Component
{
    /// <summary>Its middle beside the node, x and z.</summary>
    public Vector2 Middle;

    /// <summary>Width and depth of a box; of a round obstacle both are its diameter.</summary>
    public Vector2 Size = Vector2.One;
    public bool Round;

    Vector2 _middle, _half;

    /// <summary>Takes over where the node is now; gives the disc that covers the obstacle.</summary>
    internal (Vector2 Middle, float Radius) Settle()
    {
        var middle = Node.ToWorld(new(Middle.X, 0, Middle.Y));
        _middle = new(middle.X, middle.Z);
        var world = Node.World;
        _half = Size / 2 * new Vector2(new Vector3(world.M11, world.M12, world.M13).Length(), new Vector3(world.M31, world.M32, world.M33).Length());
        return (_middle, Round ? _half.X : _half.Length());
    }

    /// <summary>The nearest place where a disc does not overlap with it.</summary>
    internal Vector2 PushOut(Vector2 disc, float radius)
    {
        var at = disc - _middle;
        // A round obstacle is a point with a wide margin.
        var half = Round ? Vector2.Zero : _half;
        if (Round) radius += _half.X;
        var nearest = Vector2.Clamp(at, -half, half);
        var gap = at - nearest;
        if (gap.LengthSquared() >= radius * radius) return disc;
        if (gap != default) return _middle + nearest + gap.Normalized() * radius;
        // The middle of the disc is inside: out by the nearest side.
        var (left, side) = (half - Vector2.Abs(at), new Vector2(at.X < 0 ? -1 : 1, at.Y < 0 ? -1 : 1));
        return _middle + (left.X < left.Y ? at with { X = side.X * (half.X + radius) } : at with { Y = side.Y * (half.Y + radius) });
    }

    protected override void OnEnable() => Navigation.Add(this);
    protected override void OnDisable() => Navigation.Remove(this);
}
