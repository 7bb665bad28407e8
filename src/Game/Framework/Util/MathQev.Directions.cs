using System.Numerics;

namespace Brimwold;

// Angles are degrees. A heading grows clockwise as the player sees it: 0 is up the screen, along z or y, and 90 is right, along x.
public static partial class MathQev
{
    public static float Sin(float angle) => MathF.Sin(angle * MathF.PI / 180);
    public static float Cos(float angle) => MathF.Cos(angle * MathF.PI / 180);

    /// <summary>On the ground, of length 1.</summary>
    public static Vector3 GetDirection(float angle) => new(Sin(angle), 0, Cos(angle));

    /// <summary>From 0 up to, but not including, 360.</summary>
    public static float GetAngle(float x, float y) => (MathF.Atan2(y, x) * -57.29578f + 90 + 360) % 360;
    public static float GetAngle(Vector2 dir) => GetAngle(dir.X, dir.Y);

    /// <summary>On the ground; 0 for a direction that is no number.</summary>
    public static float GetAngle(Vector3 dir) => GetAngle(dir.X, dir.Z) is var angle && float.IsNaN(angle) ? 0 : angle;

    /// <summary>0 to 180.</summary>
    public static float GetAngleBetween(float angle1, float angle2) => MathF.Abs(Maths.TurnBetween(angle1, angle2));

    /// <summary>At most so many degrees nearer to the target, the shorter way round.</summary>
    public static float MoveTowardsAngle(float current, float target, float maxDelta) =>
        GetAngleBetween(current, target) <= maxDelta ? target : Maths.TurnTowards(current, target, maxDelta);

    /// <summary>How far a bullet turns from the middle of a fan that is so many degrees wide.</summary>
    public static float GetBulletAngle(int current, int count, float allangle)
    {
        if (count == 1 || allangle < 0) return 0;
        if (allangle > 360) GLog.LogError("MathQev.GetBulletAngle allangle：{0} > 360f!!!", allangle);
        return allangle / (count - 1) * current - allangle / 2;
    }

    /// <summary>Whether a target lies within a sector so many degrees wide around a direction.</summary>
    public static bool IsOnSector(Vector3 attackerPos, Vector3 attackerDir, Vector3 attackedPos, float angle)
    {
        var toTarget = (attackedPos - attackerPos).Normalized();
        var ahead = attackerDir.Normalized();
        bool hasAngle = toTarget != Vector3.Zero && ahead != Vector3.Zero;
        float tmpAngle = hasAngle ? MathF.Acos(Math.Clamp(Vector3.Dot(toTarget, ahead), -1, 1)) * 180 / MathF.PI : 0;
        if (GLog.IsValid())
            GLog.Log("MathQev.IsOnSector attackerPos:{0} dir:{1} targetPos:{2} angle:{3} tmpAngle:{4}", attackerPos, attackerDir, attackedPos, angle, tmpAngle);
        return tmpAngle < angle / 2;
    }
}
