/*
 * Decides by geometry whether a bullet touches a unit or another bullet. Both CheckInRange
 * overloads pick the test by ShapeType; in a pair, a circle on either side is taken first and
 * treated like a unit of that radius, so only sectors and rectangles need tests against each
 * other. Angles are in degrees, and a sector opens from its mark over its span, not to both sides
 * of the mark. Nothing is kept between calls.
 */
using System.Numerics;

namespace Brimwold;

// The shapes of bullets.
public static partial class EcsMath
{
    /// <summary>
    /// Values of ShapeType. A screen is measured as a rectangle throughout.
    /// </summary>
    const int Circle = 0, Rectangle = 1, Screen = 2, Sector = 3;

    /// <summary>A sector begins a little behind its point, so that it also reaches whoever stands beside it.</summary>
    const float Behind = 2.5f;

    /// <summary>Radius of the circle in which it lies.</summary>
    public static float GetReach(in CBulletShapeData shape) => shape.ShapeType switch
    {
        Rectangle or Screen => new Vector2(shape.CubeWidth, shape.CubeHeight).Length() / 2,
        Circle or Sector => shape.CircleRadius,
        _ => -1,
    };

    /// <summary>Whether a bullet touches somebody.</summary>
    public static bool CheckInRange(Vector3 bullet, Vector3 entity, in CBulletShapeData shape, float radius) => shape.ShapeType switch
    {
        Circle => CheckDistance(bullet, entity, shape.CircleRadius + radius),
        Rectangle or Screen => CheckInRange_Rectangle_Circle(bullet, shape.CubeAngle, shape.CubeWidth, shape.CubeHeight, entity, radius),
        Sector => CheckInRange_Sector_Circle(entity, radius, bullet, shape.CircleRadius, shape.SectorMarkAngle, shape.SectorRadian),
        _ => false,
    };

    /// <summary>Whether two bullets touch each other.</summary>
    public static bool CheckInRange(Vector3 a, in CBulletShapeData shapeA, Vector3 b, in CBulletShapeData shapeB) => (shapeA.ShapeType, shapeB.ShapeType) switch
    {
        (_, Circle) => CheckInRange(a, b, shapeA, shapeB.CircleRadius),
        (Circle, _) => CheckInRange(b, a, shapeB, shapeA.CircleRadius),
        (Sector, Sector) => CheckInRange_Sector_Sector(a, shapeA, b, shapeB),
        (Sector, _) => CheckInRange_Sector_Rectangle(a, shapeA, b, shapeB),
        (_, Sector) => CheckInRange_Sector_Rectangle(b, shapeB, a, shapeA),
        _ => CheckInRange_Rectangle_Rectangle(a, shapeA, b, shapeB),
    };

    public static bool CheckInRange_Sector_Circle(Vector3 circle, float radius, Vector3 apex, float reach, float mark, float span)
    {
        // Measured from the true apex, before it is moved back, so the longer reach below cannot
        // hit anybody farther out.
        if (!CheckDistance(apex, circle, radius + reach)) return false;
        if (CheckDistance(apex, circle, radius)) return true;
        if (span <= 180)
        {
            // Back along the middle of the span, while the reach grows by as much: a reach of 10
            // becomes 12.5 from 2.5 behind, and the front of the arc stays where it was.
            apex -= GetDirection(mark + span / 2) * Behind;
            reach += Behind;
        }
        // The two ends of the arc catch a circle whose middle lies just outside the angle.
        return CheckDistance(apex + GetDirection(mark) * reach, circle, radius)
            || CheckDistance(apex + GetDirection(mark + span) * reach, circle, radius)
            || IsBetween(GetAngle(circle - apex), mark, span);
    }

    /// <summary>Each reaches the circle in which the other lies.</summary>
    public static bool CheckInRange_Sector_Sector(Vector3 a, in CBulletShapeData shapeA, Vector3 b, in CBulletShapeData shapeB) =>
        CheckInRange(a, b, shapeA, shapeB.CircleRadius) && CheckInRange(b, a, shapeB, shapeA.CircleRadius);

    /// <summary>Turned rectangles overlap when no line along a side of either one parts them.</summary>
    public static bool CheckInRange_Rectangle_Rectangle(Vector3 a, in CBulletShapeData shapeA, Vector3 b, in CBulletShapeData shapeB)
    {
        if (shapeA.CubeAngle == 0 && shapeB.CubeAngle == 0)
            return CheckInRange_Rectangle_Rectangle(a, b, shapeA.CubeWidth, shapeA.CubeHeight, shapeB.CubeWidth, shapeB.CubeHeight);
        var away = b - a;
        // Opposite sides are parallel, so two directions for each rectangle are enough.
        return !Parts(shapeA.CubeAngle, away, shapeA, shapeB) && !Parts(shapeA.CubeAngle + 90, away, shapeA, shapeB)
            && !Parts(shapeB.CubeAngle, away, shapeA, shapeB) && !Parts(shapeB.CubeAngle + 90, away, shapeA, shapeB);

        // Rectangles that only touch are not parted, and count as a hit.
        static bool Parts(float angle, Vector3 away, in CBulletShapeData a, in CBulletShapeData b) =>
            Math.Abs(Vector3.Dot(away, GetDirection(angle))) > HalfAlong(angle, a) + HalfAlong(angle, b);

        // Half the shadow of a rectangle on a line. With width 2 and height 6 it is 3 along its
        // own angle, 1 across it and about 2.83 at 45 degrees between.
        static float HalfAlong(float angle, in CBulletShapeData shape) =>
            MathF.SinCos((angle - shape.CubeAngle) * Radian) is var (sin, cos) ? (Math.Abs(sin) * shape.CubeWidth + Math.Abs(cos) * shape.CubeHeight) / 2 : 0;
    }

    /// <summary>The nearest point of the rectangle lies in the sector, or one of the sides of the sector leads through the rectangle.</summary>
    public static bool CheckInRange_Sector_Rectangle(Vector3 apex, in CBulletShapeData sector, Vector3 middle, in CBulletShapeData rectangle)
    {
        // Seen from the rectangle.
        float turn = rectangle.CubeAngle;
        var (from, half) = (GetRotatePos(apex, middle, -turn) - middle, new Vector3(rectangle.CubeWidth, 0, rectangle.CubeHeight) / 2);
        // Clamping sets the height to 0; it is put back so that an apex inside the rectangle
        // equals its nearest point.
        var nearest = Vector3.Clamp(from, -half, half) with { Y = from.Y };
        if (!CheckDistance(from, nearest, sector.CircleRadius)) return false;
        return nearest == from || IsBetween(GetAngle(nearest - from), sector.SectorMarkAngle - turn, sector.SectorRadian)
            || Crosses(from, GetDirection(sector.SectorMarkAngle - turn) * sector.CircleRadius, half)
            || Crosses(from, GetDirection(sector.SectorMarkAngle + sector.SectorRadian - turn) * sector.CircleRadius, half);
    }

    /// <summary>Whether a way leads through a rectangle round zero.</summary>
    static bool Crosses(Vector3 from, Vector3 way, Vector3 half)
    {
        var (x, z) = (Between(from.X, way.X, half.X), Between(from.Z, way.Z, half.Z));
        // Parts of the way, 0 at its start and 1 at its end: it must have entered on both axes
        // before it leaves on either.
        return Math.Max(Math.Max(x.Enters, z.Enters), 0) <= Math.Min(Math.Min(x.Leaves, z.Leaves), 1);

        static (float Enters, float Leaves) Between(float from, float way, float half)
        {
            // From −5 with a way of 10 and a half of 2 this gives .3 and .7. A way of 0 gives
            // infinities: no limit between the sides, no crossing outside them.
            var (a, b) = ((-half - from) / way, (half - from) / way);
            return (Math.Min(a, b), Math.Max(a, b));
        }
    }

    static bool IsBetween(float angle, float mark, float span)
    {
        // A span may run backwards: 30 with −60 becomes −30 with 60.
        if (span < 0) (mark, span) = (mark + span, -span);
        // The remainder keeps its sign, hence the 360 added below: angle 10 from mark 350 gives
        // −340, then 20.
        float from = (angle - mark) % 360;
        return (from < 0 ? from + 360 : from) <= span;
    }
}
