using System.Numerics;

namespace Brimwold.Engine;

/// <summary>The rectangle of a node in the interface. Sizes and places are valid after layout; <see cref="RebuildNow"/> asks for it at once.</summary>
public sealed class Box : Component
{
    /// <summary>The corners of the parent's inner area to which this one holds, 0 to 1. Apart on an axis, the box is stretched.</summary>
    [Kept] public Vector2 AnchorMin { get; set; } = new(.5f, .5f);
    [Kept] public Vector2 AnchorMax { get; set; } = new(.5f, .5f);

    /// <summary>The point that is placed, and about which the node turns and scales.</summary>
    [Kept] public Vector2 Pivot { get; set; } = new(.5f, .5f);

    /// <summary>From the anchors to the pivot.</summary>
    [Kept] public Vector2 AnchoredPosition { get; set; }

    /// <summary>The real size; setting it on a stretched box gives it that size and leaves the pivot where it is.</summary>
    public Vector2 Size { get; set; }
    [NotKept] public float Width { get => Size.X; set => Size = Size with { X = value }; }
    [NotKept] public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    /// <summary>Margins that the children see.</summary>
    public Margins Pad { get; set; }

    /// <summary>Cuts off what stands outside, for the eye and for touches.</summary>
    public bool Clips { get; set; }

    /// <summary>The rectangle in the node's own space, whose origin is the pivot.</summary>
    public Rect Area => new(-Pivot.X * Size.X, -Pivot.Y * Size.Y, Size.X, Size.Y);

    /// <summary>The corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void WorldCorners(Span<Vector3> corners)
    {
        var a = Area;
        corners[0] = Node.ToWorld(new(a.X, a.Y, 0));
        corners[1] = Node.ToWorld(new(a.X, a.Top, 0));
        corners[2] = Node.ToWorld(new(a.Right, a.Top, 0));
        corners[3] = Node.ToWorld(new(a.Right, a.Y, 0));
    }

    /// <summary>Something that counts for the layout has changed.</summary>
    public void Invalidate() { }

    /// <summary>Lays out this box and all below it, now.</summary>
    public void RebuildNow() { }

    /// <summary>Code moved the node: the place asked for moves along.</summary>
    internal void Moved(Vector3 by) => AnchoredPosition += new Vector2(by.X, by.Y);

    internal void ResetOffset() => AnchoredPosition = default;
}
