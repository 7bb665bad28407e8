using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Where and how visible something is drawn: from its own units to those of the view.</summary>
public readonly record struct Place(Matrix3x2 Matrix, float Alpha = 1);

/// <summary>Values of a single object; none of them breaks a batch.</summary>
public readonly record struct Paint
{
    public Paint(Color color) => Color = color;

    /// <summary>Multiplies the picture.</summary>
    public Color Color { get; init; } = Color.White;

    /// <summary>0 = in colour, 1 = grey.</summary>
    public float Grey { get; init; }

    /// <summary>0 = itself, 1 = a plain shape in <see cref="FlashColor"/>.</summary>
    public float Flash { get; init; }
    public Color FlashColor { get; init; } = Color.White;
}

/// <summary>A corner of a free mesh, in the units of what is drawn, y up; colour as <see cref="Color.Pack"/> gives it.</summary>
public readonly record struct Corner(Vector2 Position, Vector2 Uv, uint Color);

/// <summary>
/// Draws one frame, back to front, into the current target. Only <see cref="Drawable.Draw"/> gets to see it, so it never exists headless.
/// </summary>
public sealed class Painter
{
    /// <summary>Pixels of the target for one unit of the view; the place may scale further.</summary>
    public float PixelsPerUnit { get; internal set; } = 1;

    /// <summary>A whole picture, stretched by its slice if it has one.</summary>
    public void Sprite(Sprite sprite, in Rect target, in Place place, in Paint paint) { }

    public void Quad(in Region region, in Rect target, in Place place, in Paint paint) { }

    /// <summary>A plain area.</summary>
    public void Fill(in Rect target, in Place place, in Paint paint) { }

    /// <summary>Triangles of three corners each.</summary>
    public void Triangles(Texture? texture, ReadOnlySpan<Corner> corners, in Place place) { }

    /// <summary>Cuts off what stands outside, until <see cref="PopClip"/>; clips narrow each other.</summary>
    public void PushClip(in Rect area, in Place place) { }

    public void PopClip() { }
}
