/*
 * Draws random points between the two radii until one lies on the map. AddPlaces appends exactly
 * count places and leaves clearing the list to its caller.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>In a ring, as far as it lies on the map.</summary>
public sealed class FlushPosCircle(float min, float max) : FlushPosBase
{
    const int Tries = 24;

    public override void AddPlaces(Vector3 center, int count, List<Vector3> places)
    {
        for (int i = 0; i < count; i++) places.Add(Find(center));
    }

    Vector3 Find(Vector3 center)
    {
        var place = center;
        for (int i = 0; i < Tries; i++)
        {
            place = center + FromSight(EcsMath.GetDirection(Rand.Float(0, 360)) * Rand.Float(min, max));
            // Without a map the first draw is taken.
            if (InGameMapCtrl.Instance?.ContainValuablePosInMap(place, false) != false) return place;
        }
        // After 24 misses the last one is moved onto the map.
        return OnMap(place);
    }
}
