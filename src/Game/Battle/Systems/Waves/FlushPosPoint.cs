/*
 * Chooses one fitting offset at random and lays the whole group round it through FlushRings. When
 * no offset fits, the list stays as it was and only a warning is logged.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>A formation at one of several places.</summary>
/// <param name="offsets">From the hero.</param>
/// <param name="onWalls">The walls count as ground.</param>
public sealed class FlushPosPoint(Vector3[] offsets, bool onWalls) : FlushPosBase
{
    const int FirstRing = 5;
    const float Distance = 2;

    public override void AddPlaces(Vector3 center, int count, List<Vector3> places)
    {
        var map = InGameMapCtrl.Instance;
        if (map is { LockLR: true, LockUD: false }) center.X = 0;
        int free = 0;
        Vector3? chosen = null;
        foreach (var offset in offsets)
        {
            var place = center + FromSight(offset);
            // Only fitting places raise free, because a failed map test skips the draw. Without a
            // map the test gives null, which passes too.
            if (map?.ContainValuablePosInMap(place, onWalls) != false && Rand.Int(0, ++free) == 0) chosen = place;
        }
        if (chosen is { } middle) FlushRings.AddAround(middle, count, FirstRing, Distance, places);
        else GLog.LogWarning($"Flush position calculate error. param pos - {center}. param wallArea - {onWalls}.");
    }
}
