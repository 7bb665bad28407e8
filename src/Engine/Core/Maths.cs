using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Small maths that games rely on, without exceptions at the edges.</summary>
public static class Maths
{
    /// <summary>The direction at length 1; zero stays zero.</summary>
    public static Vector2 Normalized(this Vector2 v) => v.Length() is > 0 and var length ? v / length : default;
    public static Vector3 Normalized(this Vector3 v) => v.Length() is > 0 and var length ? v / length : default;

    /// <summary>The direction in degrees to the left, 0 is right; zero points right, too.</summary>
    public static float Angle(this Vector2 way) => MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);

    /// <summary>The direction of an angle, length 1.</summary>
    public static Vector2 Direction(float degrees) => MathF.SinCos(degrees * (MathF.PI / 180)) is var (sin, cos) ? new(cos, sin) : default;

    /// <summary>Between the two ends; if they are the wrong way round, the lower one counts for what lies below it, the upper one for the rest.</summary>
    public static T Clamp<T>(T value, T min, T max) where T : IComparisonOperators<T, T, bool> => value < min ? min : value > max ? max : value;

    /// <summary>At most a step nearer to the target, never beyond it.</summary>
    public static float Towards(float from, float to, float step) => MathF.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;

    /// <summary>The shortest way from one angle to another in degrees, from -180 up to 180.</summary>
    public static float TurnBetween(float from, float to)
    {
        float turn = MathF.IEEERemainder(to - from, 360);
        return turn == -180 ? 180 : turn;
    }

    /// <summary>At most a step nearer to the target angle, the shorter way round.</summary>
    public static float TurnTowards(float from, float to, float step) => from + Towards(0, TurnBetween(from, to), step);
}
