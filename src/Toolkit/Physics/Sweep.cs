using System.Numerics;

namespace Brimwold;

/// <summary>Where a body that moves meets another one.</summary>
/// <param name="Point">On the surface that was met.</param>
/// <param name="Normal">Away from that surface.</param>
/// <param name="Distance">How far the body had come.</param>
public readonly record struct RayHit(Vector3 Point, Vector3 Normal, float Distance, Collider Collider);

static class Sweep
{
    const float Near = 1e-4f;

    /// <summary>What the body meets on its way, the nearest first. What it touches at the beginning is behind it.</summary>
    public static RayHit[] All(Body body, Vector3 direction, float distance, int layerMask)
    {
        if (direction == default) return [];
        direction = Vector3.Normalize(direction);
        return [.. Solids.Instance.All.Where(solid => (layerMask >> solid.Node.Layer & 1) != 0)
            .Select(solid => Meet(body, solid, direction, distance)).OfType<RayHit>().OrderBy(static hit => hit.Distance)];
    }

    /// <summary>Goes on by as much as is surely free, until nothing is left between the two.</summary>
    static RayHit? Meet(Body body, Collider solid, Vector3 direction, float distance)
    {
        const int most = 64;
        var other = solid.Body;
        var normal = Vector3.Zero;
        float come = 0;
        for (int i = 0; i < most && come <= distance; i++)
        {
            var (way, from) = body.WayFrom(other, direction * come);
            float apart = way.Length(), free = apart - body.Radius - other.Radius;
            if (free <= Near && come == 0) return null;
            // Where the two cores touch, only the way before tells on which side.
            if (apart > 10 * Near) normal = way / apart;
            if (free <= Near) return new(from + normal * other.Radius, normal, come, solid);
            float closing = -Vector3.Dot(direction, normal);
            if (closing <= 0) return null;
            come += free / closing;
        }
        return null;
    }
}
