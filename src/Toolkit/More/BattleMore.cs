using System.Numerics;

namespace Brimwold;

/// <summary>More for battles.</summary>
public static class BattleMore
{
    extension(JoyData joy)
    {
        /// <summary>Points where the other does; its name stays.</summary>
        public void Sync(JoyData data) => (joy.direction, joy.length, joy.angle, joy.screenPosition) = (data.direction, data.length, data.angle, data.screenPosition);

        /// <param name="rotangle">Degrees to the right.</param>
        public void Rotate(float rotangle)
        {
            joy.angle += rotangle;
            joy.direction = Vector2.Transform(joy.direction, Matrix3x2.CreateRotation(-rotangle * MathF.PI / 180));
        }
    }

    extension(AttributeSet set)
    {
        /// <summary>Null for an id that stands for nothing.</summary>
        public static string? GetStatName(int id)
        {
            if (id >= 0 && id < AttributeSet.Attributes.Length) return AttributeSet.Attributes[id].Name;
            GLog.LogError("Get stats name failed. Index - {0}.", id);
            return null;
        }
        public float GetBulletShapeRadius() => set.GetStat(Stat.BulletShapeRadius);
    }

    extension(EcsMath)
    {
        public static float Sin(float angle) => MathQev.Sin(angle);
        public static float Cos(float angle) => MathQev.Cos(angle);
        public static bool CheckDistance(float x1, float z1, float x2, float z2, float radius) => EcsMath.CheckDistance(new(x1, 0, z1), new(x2, 0, z2), radius);

        /// <summary>The nearer of two; the first when both are as near.</summary>
        public static Vector3 CheckMin(Vector3 a, Vector3 b, Vector3 target) => EcsMath.SqrDistance(a, target) <= EcsMath.SqrDistance(b, target) ? a : b;

        /// <summary>A rectangle of this size and a circle; the edge does not count.</summary>
        public static bool CheckInRange_Rectangle_Circle(Vector3 rectangle, Vector3 circle, float width, float height, float radius) =>
            Math.Abs(rectangle.X - circle.X) < width / 2 + radius && Math.Abs(rectangle.Z - circle.Z) < height / 2 + radius;
    }
}
