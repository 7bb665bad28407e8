using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Something that lies in the street until the hero comes near; then it flies to him.</summary>
struct Loot
{
    public LootKind Kind;
    public Sprite? Picture;
    public Vector2 Place;

    /// <summary>How far it jumps when it is dropped.</summary>
    public Vector2 Jump;
    public float Age;

    /// <summary>It flies to the hero, so fast; at first a little away from him.</summary>
    public bool Comes;
    public float Speed;

    public static void Drop(EntityWorld world, LootKind kind, Vector2 place) =>
        world.Add(world.Create(), new Loot { Kind = kind, Picture = Sprites.Get(kind.Picture), Place = place, Jump = Rand.Disc() });
}
