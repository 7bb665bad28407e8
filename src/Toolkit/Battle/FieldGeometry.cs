using System.Numerics;

namespace Brimwold;

/// <summary>Directions, distances and shapes on the field.</summary>
public static class FieldGeometry
{
    extension(EcsMath)
    {
        public static float Sin(float angle) => MathQev.Sin(angle);
        public static float Cos(float angle) => MathQev.Cos(angle);
        public static bool CheckDistance(float x1, float z1, float x2, float z2, float radius) => EcsMath.CheckDistance(new(x1, 0, z1), new(x2, 0, z2), radius);

        /// <summary>Turns what points up the screen into this direction.</summary>
        public static Quaternion RotateToDirection(Vector3 direction) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, EcsMath.GetAngle(direction) * MathF.PI / 180);

        /// <summary>From the field to how it looks from a place: x goes along the direction.</summary>
        public static Matrix4x4 GetMatrix(Vector3 direction, Vector3 pos) =>
            Matrix4x4.CreateTranslation(-pos) * Matrix4x4.CreateRotationY((90 - EcsMath.GetAngle(direction)) * MathF.PI / 180);

        /// <summary>The nearer of two; the first when both are as near.</summary>
        public static Vector3 CheckMin(Vector3 a, Vector3 b, Vector3 target) => EcsMath.SqrDistance(a, target) <= EcsMath.SqrDistance(b, target) ? a : b;

        /// <summary>A rectangle of this size and a circle; the edge does not count.</summary>
        public static bool CheckInRange_Rectangle_Circle(Vector3 rectangle, Vector3 circle, float width, float height, float radius) =>
            Math.Abs(rectangle.X - circle.X) < width / 2 + radius && Math.Abs(rectangle.Z - circle.Z) < height / 2 + radius;
    }
}
