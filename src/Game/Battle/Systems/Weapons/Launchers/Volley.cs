using System.Numerics;

namespace Brimwold;

/// <summary>Shots that leave one place at once.</summary>
public sealed class Volley(Vector3 place, int count)
{
    public Vector3 Place => place;
    public int Count => count;

    /// <summary>What all shots have in common that chance decides, 0 to 1.</summary>
    public float Luck { get; } = Rand.Unit();

    /// <summary>Where the first one goes: fans spread about it. Up the street unless it goes straight.</summary>
    public Vector3 FirstDirection { get; set; } = Vector3.UnitZ;
}
