using System.Numerics;

namespace Brimwold;

/// <summary>Where monsters come from, round a place.</summary>
public abstract class FlushPosBase
{
    /// <param name="range">An inner and an outer radius, or the least and greatest distance to the sides and upwards.</param>
    public static FlushPosBase? Create(float[] range) => range switch
    {
        [] => null,
        [var min, var max] => new FlushPosCircle(min, max),
        [var xMin, var xMax, var zMin, var zMax, ..] => new FlushPosRectangle(xMin, xMax, zMin, zMax),
        _ => null,
    };

    public abstract void AddPlaces(Vector3 center, int count, List<Vector3> places);

    /// <summary>On the ground of the map.</summary>
    protected static Vector3 OnMap(Vector3 place) => InGameMapCtrl.Instance?.CorrectValuablePosInMap(place, false) ?? place;

    /// <summary>A taller screen shows more of the street: still nobody pops up in sight.</summary>
    protected static Vector3 FromSight(Vector3 way) => way with { Z = way.Z * (Screen.Height / Screen.LeastHeight) };
}
