using System.Numerics;

namespace Brimwold.Arena;

/// <summary>Somebody who wants the hero back in bed.</summary>
struct Monster
{
    public MonsterKind Kind;
    public Body Body;
    public float Health;

    /// <summary>Speed at which it was pushed, until it has caught itself.</summary>
    public Vector2 Push;

    /// <summary>Harm since the last number that was shown, and how long the next one has to wait.</summary>
    public float Harm, Quiet;
    public bool Critical;
}

/// <summary>What a monster has that is beaten: it lies there for a while.</summary>
struct Sleep
{
    public float Age;
}
