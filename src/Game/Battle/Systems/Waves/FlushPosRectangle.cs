using System.Numerics;

namespace Brimwold;

/// <summary>In a frame round the picture.</summary>
public sealed class FlushPosRectangle(float xMin, float xMax, float zMin, float zMax) : FlushPosBase
{
    public override void AddPlaces(Vector3 center, int count, List<Vector3> places)
    {
        for (int i = 0; i < count; i++)
        {
            bool above = Rand.Chance(.5f);
            float x = above ? Rand.Float(-xMax, xMax) : Side() * Rand.Float(xMin, xMax), z = above ? Side() * Rand.Float(zMin, zMax) : Rand.Float(-zMax, zMax);
            places.Add(OnMap(center + new Vector3(x, 0, z)));
        }
    }

    static int Side() => Rand.Chance(.5f) ? 1 : -1;
}
