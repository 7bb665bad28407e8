using System.Numerics;

namespace Brimwold;

/// <summary>Directions in degrees, and chance.</summary>
public static class Angles
{
    extension(MathQev)
    {
        public static float GetAngle(Vector2 dir) => MathQev.GetAngle(dir.X, dir.Y);

        /// <summary>0 to 180.</summary>
        public static float GetAngleBetween(float angle1, float angle2) => MathF.Abs(Maths.TurnBetween(angle1, angle2));

        /// <summary>At most so many degrees nearer to the target, the shorter way round.</summary>
        public static float MoveTowardsAngle(float current, float target, float maxDelta) =>
            MathQev.GetAngleBetween(current, target) <= maxDelta ? target : Maths.TurnTowards(current, target, maxDelta);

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

        /// <summary>Without the upper end.</summary>
        public static int Random(int min, int max) => Rand.Int(min, max);

        /// <summary>With both ends.</summary>
        public static float Random(float min, float max) => Rand.Float(min, max);

        /// <summary>1 or -1.</summary>
        public static int RandomSymbol() => MathQev.RandomBool() ? 1 : -1;

        public static bool RandomBool() => MathQev.Random(0, 2) == 0;
        public static float RandomAngle() => MathQev.Random(0f, 360f);
        public static Color RandomColor() => new(Rand.Unit(), Rand.Unit(), Rand.Unit());
    }
}
