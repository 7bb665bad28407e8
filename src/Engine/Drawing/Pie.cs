using System.Numerics;

namespace Brimwold.Engine;

/// <summary>The part of an area from its top clockwise up to a moving hand, by lines through its middle in pixels.</summary>
readonly struct Pie
{
    public readonly Edge Right, Left, Hand;

    /// <summary>The whole right half is shown, and the hand moves in the left one.</summary>
    public readonly bool PastHalf;

    public Pie(in Rect area, in Matrix3x2 matrix, float amount)
    {
        Vector2 middle = area.Center, center = Vector2.Transform(middle, matrix);
        var (sin, cos) = MathF.SinCos(amount * MathF.Tau);
        PastHalf = amount > .5f;
        Right = Edge.Through(center, Vector2.Transform(middle + Vector2.UnitY, matrix), Vector2.Transform(middle + Vector2.UnitX, matrix));
        Left = Right.Turned();
        // What comes just before the hand is shown.
        Hand = Edge.Through(center, Vector2.Transform(middle + new Vector2(sin, cos), matrix), Vector2.Transform(middle + new Vector2(-cos, sin), matrix));
    }
}
