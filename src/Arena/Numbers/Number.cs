using System.Numerics;

namespace Brimwold.Arena;

/// <summary>A number that tells of the harm done, for a moment.</summary>
struct Number
{
    const float PlainTime = .4f, CriticalTime = .55f;

    public int Value;
    public bool Critical;
    public Vector2 Place;
    public float Age;

    public readonly float Length => Critical ? CriticalTime : PlainTime;
}
