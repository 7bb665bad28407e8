using System.Numerics;

namespace Brimwold;

/// <summary>Side by side in a frame round the picture.</summary>
public sealed class FlushPosRectangle(float xMin, float xMax, float zMin, float zMax) : FlushPosBase
{
    public override void AddPlaces(Vector3 center, int count, List<Vector3> places)
    {
        if (count == 1)
        {
            places.Add(OnMap(center + FromSight(Anywhere())));
            return;
        }
        float x = (xMin + xMax) / 2, z = (zMin + zMax) / 2, side = count / 4f;
        for (int i = 0; i < count; i++)
        {
            // One above, below, left and right, then the next of each.
            float along = 2 * (i / 4) / side - 1;
            var place = (i % 4) switch { 0 => new(x * along, z), 1 => new(x * along, -z), 2 => new(-x, z * along), _ => new Vector2(x, z * along) };
            places.Add(OnMap(center + FromSight(new(place.X, 0, place.Y))));
        }
    }

    /// <summary>For one alone, who would always come from the same corner.</summary>
    Vector3 Anywhere()
    {
        int side = Rand.Chance(.5f) ? 1 : -1;
        return Rand.Chance(.5f)
            ? new(Rand.Float(-xMax, xMax), 0, side * Rand.Float(zMin, zMax))
            : new(side * Rand.Float(xMin, xMax), 0, Rand.Float(-zMax, zMax));
    }
}
