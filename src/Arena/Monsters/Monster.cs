using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Somebody who wants the hero back in bed.</summary>
struct Monster
{
    public Body Body;
    public float Health;

    /// <summary>Speed at which it was pushed, until it has caught itself.</summary>
    public Vector2 Push;

    /// <summary>Harm since the last number that was shown, and how long the next one has to wait.</summary>
    public float Harm, Quiet;
    public bool Critical;

    public readonly MonsterKind Kind => Body.Kind;

    /// <param name="strength">Times the usual health.</param>
    public static Entity Enter(Battle battle, MonsterKind kind, Vector2 place, float strength = 1)
    {
        var monster = battle.World.Create();
        battle.World.Add(monster, new Monster { Body = battle.Bodies.Lend(kind, place), Health = kind.Health * strength });
        return monster;
    }
}

/// <summary>What a monster has that is beaten: it lies there for a while.</summary>
struct Sleep
{
    public float Age;
}
