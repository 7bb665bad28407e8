/*
 * Immutable rectangle and edge widths; far edges, center and sums are computed on each access from
 * the stored values.
 */
using System.Numerics;

namespace Brimwold.Engine;

/// <summary>A rectangle with y up: X and Y are its lower left corner.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(Right, Top);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    /// <summary>
    /// A point on an edge shared by two rectangles is in both.
    /// </summary>
    public bool Contains(Vector2 p) => p.X >= X && p.Y >= Y && p.X <= Right && p.Y <= Top;
    /// <summary>
    /// Strict, unlike Contains: rectangles that merely touch do not overlap.
    /// </summary>
    public bool Overlaps(in Rect o) => X < o.Right && o.X < Right && Y < o.Top && o.Y < Top;
    /// <summary>
    /// The center stays; a negative amount shrinks, and -3 turns width 4 into -2.
    /// </summary>
    public Rect Grow(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);
    /// <summary>
    /// Corners are not sorted: swapped ones give a negative size, which contains no point.
    /// </summary>
    public static Rect Between(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    public static Rect Around(Vector2 middle, Vector2 size) => new(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
}

public readonly record struct Margins(float Left, float Top, float Right, float Bottom)
{
    public float Wide => Left + Right;
    public float High => Top + Bottom;
}
