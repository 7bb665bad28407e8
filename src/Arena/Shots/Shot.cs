using System.Numerics;

namespace Brimwold.Arena;

/// <summary>A pellet on its way.</summary>
struct Shot
{
    public const float Radius = .25f, Speed = 18, Range = 11;

    /// <summary>Shots fly at the height of a chest: they are seen that much above the ground over which they are.</summary>
    public const float Height = 1.3f;

    public Vector2 Start, Direction;

    /// <summary>The way that lies behind it.</summary>
    public float Way;
    public float Harm;

    /// <summary>How many it can still hit, and how far away the last one stood: those before him have had their share.</summary>
    public int Hits;
    public float LastHit;

    public readonly Vector2 Place => Start + Direction * Way;
    public readonly Vector2 Seen => Place + Vector2.UnitY * Height;
}
