using System.Numerics;

namespace Brimwold;

/// <summary>Places round a point: one in the middle, then rings that hold twice as many each.</summary>
static class FlushRings
{
    /// <param name="firstRing">So many stand in the innermost ring.</param>
    /// <param name="distance">From one ring to the next.</param>
    public static void AddAround(Vector3 center, int count, int firstRing, float distance, List<Vector3> places)
    {
        if (count > 0) places.Add(center);
        int left = count - 1;
        for (int ring = 1, room = firstRing; left > 0; ring++, room *= 2)
        {
            int here = Math.Min(left, room);
            left -= here;
            for (int i = 0; i < here; i++) places.Add(center + EcsMath.GetDirection(90 + 360f / here * i) * (distance * ring));
        }
    }
}
