using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Where and how visible something is drawn: from its own units to those of the view.</summary>
public readonly record struct Place(Matrix3x2 Matrix, float Alpha = 1);

/// <summary>Values of a single object; none of them breaks a batch.</summary>
public readonly record struct Paint
{
    public Paint() { }
    public Paint(Color color) => Color = color;

    /// <summary>Multiplies the picture.</summary>
    public Color Color { get; init; } = Color.White;

    /// <summary>0 = in colour, 1 = grey.</summary>
    public float Grey { get; init; }

    /// <summary>0 = itself, 1 = a plain shape in <see cref="FlashColor"/>.</summary>
    public float Flash { get; init; }
    public Color FlashColor { get; init; } = Color.White;

    /// <summary>The part that is shown, clockwise from the top, 0 to 1.</summary>
    public float Pie { get; init; } = 1;
}

/// <summary>A corner of a free mesh, in the units of what is drawn, y up; colour as <see cref="Color.Pack"/> gives it.</summary>
public readonly record struct Corner(Vector2 Position, Vector2 Uv, uint Color);
