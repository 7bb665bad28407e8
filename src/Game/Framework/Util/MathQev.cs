using System.Numerics;

namespace Brimwold;

/// <summary>Directions for windows and the battle; also known as QevMath.</summary>
// Angles are degrees. A heading grows clockwise as the player sees it: 0 is up the screen, along z or y, and 90 is right, along x.
public static class MathQev
{
    public static float Sin(float angle) => MathF.Sin(angle * MathF.PI / 180);
    public static float Cos(float angle) => MathF.Cos(angle * MathF.PI / 180);

    /// <summary>On the ground, of length 1.</summary>
    public static Vector3 GetDirection(float angle) => new(Sin(angle), 0, Cos(angle));

    /// <summary>From 0 up to, but not including, 360.</summary>
    public static float GetAngle(float x, float y) => (MathF.Atan2(y, x) * -57.29578f + 90 + 360) % 360;

    /// <summary>On the ground; 0 for a direction that is no number.</summary>
    public static float GetAngle(Vector3 dir) => GetAngle(dir.X, dir.Z) is var angle && float.IsNaN(angle) ? 0 : angle;
}
