using System.Numerics;

namespace Brimwold;

/// <summary>
/// Angles and shapes on the ground. Angles are in degrees, from the top of the screen (z) to the right (x). A sector covers the angles from
/// its mark to its mark plus its span, which may be below 0.
/// </summary>
public static partial class EcsMath
{
    const float Radian = MathF.PI / 180;

    /// <summary>0 to 360; not a number for no direction.</summary>
    public static float GetAngle(Vector3 direction) =>
        direction is { X: 0, Z: 0 } ? float.NaN : MathQev.GetAngle(direction);

    public static Vector3 GetDirection(float angle) => MathQev.GetDirection(angle);

    /// <summary>How far it points up the screen, from −1 to 1.</summary>
    public static float GetEcsEulerAngle(Vector3 direction) => direction.Normalized().Z;

    /// <summary>Turned round a centre.</summary>
    public static Vector3 GetRotatePos(Vector3 pos, Vector3 center, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * Radian);
        var away = pos - center;
        return new(center.X + away.X * cos + away.Z * sin, center.Y, center.Z + away.Z * cos - away.X * sin);
    }

    /// <summary>From one direction to another the short way; above 0 to the right.</summary>
    public static float GetAngle_XZ(Vector3 a, Vector3 b) => MathF.Atan2(a.Z * b.X - a.X * b.Z, a.X * b.X + a.Z * b.Z) / Radian;

    /// <summary>Turns by no more than the limit; one that is not a number is none.</summary>
    /// <returns>How far it turned.</returns>
    public static float LimitRotateToDirection_XZ(Vector3 current, Vector3 target, float angleLimit, out Vector3 actual)
    {
        float step = GetAngle_XZ(current, target);
        if (Math.Abs(step) > angleLimit) step = MathF.CopySign(angleLimit, step);
        actual = GetDirection(GetAngle(current) + step);
        return step;
    }

    public static float SqrDistance(Vector3 a, Vector3 b) => (a.X - b.X) * (a.X - b.X) + (a.Z - b.Z) * (a.Z - b.Z);
    public static bool CheckDistance(Vector3 a, Vector3 b, float radius) => SqrDistance(a, b) <= radius * radius;

    public static bool CheckInRange_Circle_Circle(Vector3 a, Vector3 b, float radiusA, float radiusB) => CheckDistance(a, b, radiusA + radiusB);

    /// <param name="sqrDistance">Of the middles; only good when they touch.</param>
    public static bool CheckInRange_Circle_Circle(Vector3 a, Vector3 b, float radiusA, float radiusB, out float sqrDistance) =>
        (sqrDistance = SqrDistance(a, b)) <= (radiusA + radiusB) * (radiusA + radiusB);

    /// <summary>Two rectangles that are not turned; the edge does not count.</summary>
    public static bool CheckInRange_Rectangle_Rectangle(Vector3 a, Vector3 b, float widthA, float heightA, float widthB, float heightB) =>
        Math.Abs(a.X - b.X) < (widthA + widthB) / 2 && Math.Abs(a.Z - b.Z) < (heightA + heightB) / 2;

    /// <summary>The same for one that is turned; here the edge counts.</summary>
    public static bool CheckInRange_Rectangle_Circle(Vector3 rectangle, float angle, float width, float height, Vector3 circle, float radius)
    {
        var away = GetRotatePos(circle, rectangle, -angle) - rectangle;
        return Math.Abs(away.X) <= width / 2 + radius && Math.Abs(away.Z) <= height / 2 + radius;
    }

    /// <summary>A point between two, pushed to the left of the way by so much.</summary>
    public static Vector3 GetBezierMiddlePos(Vector3 start, Vector3 target, float height)
    {
        var way = ((target - start) with { Y = 0 }).Normalized();
        return (start + target) / 2 + new Vector3(-way.Z, 0, way.X) * height;
    }

    public static bool IsNaN(Vector3 value) => float.IsNaN(value.X + value.Y + value.Z);
}
