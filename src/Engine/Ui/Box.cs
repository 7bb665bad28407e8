using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// The rectangle of a node in the interface. Sizes and places are valid after layout; <see cref="RebuildNow"/> asks for it at once.
/// A new box fills its parent, and inside a row it takes the room that is left.
/// </summary>
public sealed partial class Box : Component
{
    [Kept] Vector2 _offset, _shift, _size = Vector2.Zero;

    /// <summary>The point of the parent's inner area to which this box holds: 0, 0 is bottom left, 1, 1 top right.</summary>
    public Vector2 Anchor { get; set { field = value; Invalidate(); } } = new(.5f, .5f);

    /// <summary>The point of the box that is placed, and about which the node turns and scales.</summary>
    public Vector2 Pivot { get; set { field = value; Hold = null; } } = new(.5f, .5f);

    /// <summary>Another point to be placed than the pivot; setting the pivot ends that.</summary>
    public Vector2? Hold { get; set { field = value; Invalidate(); } }

    /// <summary>From the anchor to the point that is placed; where the box is stretched, from the place that its margins give it.</summary>
    [NotKept]
    public Vector2 AnchoredPosition
    {
        get => _offset;
        set
        {
            _offset = value;
            _pinned = false;
            if (Node != null) MoveTo(Home + value + _shift);
        }
    }

    /// <summary>What decides the width and the height.</summary>
    public Length WidthRule { get; set { field = value; Invalidate(); } }
    public Length HeightRule { get; set { field = value; Invalidate(); } }

    /// <summary>The real size. Setting it fixes it, also where the box was stretched; the pivot stays where it is.</summary>
    [NotKept] public Vector2 Size { get => _size; set { Width = value.X; Height = value.Y; } }
    [NotKept] public float Width { get => _size.X; set => Fix(0, value); }
    [NotKept] public float Height { get => _size.Y; set => Fix(1, value); }

    /// <summary>Stands by its anchor even inside a row, and is a mere point when nothing gives it a size.</summary>
    public bool Loose { get; set { field = value; Invalidate(); } }

    /// <summary>Margins that the children see.</summary>
    public Margins Pad { get; set { field = value; Invalidate(); } }

    /// <summary>Moves the node away from its place without changing that place: for animators.</summary>
    [NotKept]
    public Vector2 Shift
    {
        get => _shift;
        set
        {
            var by = value - _shift;
            if (by == default) return;
            _shift = value;
            MoveTo(Point + by);
        }
    }

    /// <summary>Cuts off what stands outside, for the eye and for touches.</summary>
    public bool Clips { get; set; }

    /// <summary>The rectangle in the node's own space, whose origin is the pivot.</summary>
    public Rect Area => new(-Pivot.X * _size.X, -Pivot.Y * _size.Y, _size.X, _size.Y);

    /// <summary>The part of it in which the children lie.</summary>
    internal Rect Inner => new(Area.X + Pad.Left, Area.Y + Pad.Bottom, _size.X - Pad.Wide, _size.Y - Pad.High);

    /// <summary>The corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void WorldCorners(Span<Vector3> corners)
    {
        var a = Area;
        corners[0] = Node.ToWorld(new(a.X, a.Y, 0));
        corners[1] = Node.ToWorld(new(a.X, a.Top, 0));
        corners[2] = Node.ToWorld(new(a.Right, a.Top, 0));
        corners[3] = Node.ToWorld(new(a.Right, a.Y, 0));
    }

    /// <summary>Puts a point of the box on the same point of the parent, moved by an offset; a row leaves it alone then.</summary>
    public Box At(Align point, float x = 0, float y = 0)
    {
        Anchor = Pivot = point.Point();
        Loose = true;
        AnchoredPosition = new(x, y);
        return this;
    }

    /// <summary>Stretches the box over its parent.</summary>
    public Box Fill(Margins margins = default)
    {
        WidthRule = Length.Fill(margins.Left, margins.Right);
        HeightRule = Length.Fill(margins.Top, margins.Bottom);
        return this;
    }

    void Fix(int axis, float value)
    {
        if (Rule(axis).IsFixed && _size[axis] == value) return;
        // One that was never laid out has no place to keep yet.
        bool stretched = Stretch(axis) != null && (Up != null || _size[axis] != 0);
        float home = stretched ? HomeOn(axis) : 0;
        if (axis == 0) WidthRule = value;
        else HeightRule = value;
        _size[axis] = value;
        if (!stretched) return;
        Anchor = Anchor.WithElement(axis, Pivot[axis]);
        Hold = Hold?.WithElement(axis, Pivot[axis]);
        _offset[axis] += home - HomeOn(axis);
    }

    Length Rule(int axis) => axis == 0 ? WidthRule : HeightRule;
}
