using System.Numerics;

namespace Brimwold;

/// <summary>Asks what stands in the way of rays, balls, boxes and capsules. Numbers that are none, or endless, are replaced before.</summary>
public static class QevPhysics
{
    const float InfinityValue = 99999, NaNValue = 0;

    /// <summary>The capsule stops this far before what it meets.</summary>
    const float Gap = .005f;

    /// <summary>A corner can be met again and again.</summary>
    const int MostSlides = 8;

    const int EveryLayer = -1;

    public static float check(float value, float infinityvalue, float nanvalue) => MathQev.check(value, infinityvalue, nanvalue);
    public static Vector3 check(Vector3 value, float infinityvalue, float nanvalue) => MathQev.check(value, infinityvalue, nanvalue);

    public static RayHit[] RaycastAll(Vector3 origin, Vector3 direction, float maxDistance, int layerMask) =>
        SphereCastAll(origin, 0, direction, maxDistance, layerMask);

    public static bool Raycast(Vector3 origin, Vector3 direction, float maxDistance, int layerMask, out RayHit hit) =>
        First(RaycastAll(origin, direction, maxDistance, layerMask), out hit);

    public static bool SphereCast(Vector3 origin, float radius, Vector3 direction, out RayHit hitInfo, float maxDistance, int layerMask) =>
        First(SphereCastAll(origin, radius, direction, maxDistance, layerMask), out hitInfo);

    public static RayHit[] SphereCastAll(Vector3 origin, float radius, Vector3 direction, float maxDistance) =>
        SphereCastAll(origin, radius, direction, maxDistance, EveryLayer);

    public static RayHit[] SphereCastAll(Vector3 origin, float radius, Vector3 direction, float maxDistance, int layerMask) =>
        Sweep.All(new([Valid(origin)], Valid(radius)), Valid(direction), Valid(maxDistance), layerMask);

    public static RayHit[] BoxCastAll(Vector3 center, Vector3 halfExtents, Vector3 direction, Quaternion orientation, float maxDistance, int layerMask) =>
        Sweep.All(new([.. Corners.Boxed(Valid(center), Valid(halfExtents), orientation)], 0), Valid(direction), Valid(maxDistance), layerMask);

    public static RayHit[] CapsuleCastAll(Vector3 point1, Vector3 point2, float radius, Vector3 direction, float maxDistance, int layerMask) =>
        Sweep.All(new([Valid(point1), Valid(point2)], Valid(radius)), Valid(direction), Valid(maxDistance), layerMask);

    /// <param name="height">Between the middles of its two ends.</param>
    public static bool CapsuleCast(Vector3 position, float radius, float height, Vector3 direction, float distance, int layer, out RayHit hit)
    {
        var half = new Vector3(0, height / 2, 0);
        return First(Sweep.All(new([position - half, position + half], radius), direction, distance, layer), out hit);
    }

    /// <summary>Where an upright capsule comes to that wants to go there: it keeps its height and slides along what it meets.</summary>
    /// <param name="hitStop">It does not slide.</param>
    /// <param name="hits">Gets what it met.</param>
    /// <param name="faultTolerantDistance">It starts so far behind, to meet what it touches already.</param>
    public static Vector3 CapsuleMove(
        Vector3 position, Vector3 target, float height, float radius, int castLayer, bool hitStop, List<RayHit>? hits, float faultTolerantDistance)
    {
        float level = position.Y;
        for (int slide = 0; slide < MostSlides; slide++)
        {
            var move = target - position;
            if (move == default) break;
            var direction = Vector3.Normalize(move);
            if (!CapsuleCast(position - direction * faultTolerantDistance, radius, height, direction, move.Length() + faultTolerantDistance, castLayer, out var hit))
            {
                return target with { Y = level };
            }
            hits?.Add(hit);
            // A slope lifts it by as much as it leans.
            var contact = (hit.Point with { Y = position.Y }) + hit.Normal * radius - direction * Gap;
            if (hitStop) return contact;
            var along = move - hit.Normal * Vector3.Dot(move, hit.Normal);
            (position, faultTolerantDistance) = (contact, .01f);
            if (along.LengthSquared() < 1e-12f) break;
            along = Vector3.Normalize(along);
            target = contact + along * Vector3.Dot(target - contact, along);
        }
        return position with { Y = level };
    }

    static bool First(RayHit[] hits, out RayHit hit)
    {
        hit = hits.FirstOrDefault();
        return hits.Length > 0;
    }

    static float Valid(float value) => check(value, InfinityValue, NaNValue);
    static Vector3 Valid(Vector3 value) => check(value, InfinityValue, NaNValue);
}
