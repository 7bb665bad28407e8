using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>What a monster may leave behind, each with its weight; null is nothing.</summary>
/// <param name="count">So many things at once.</param>
sealed class LootTable(int count, params (LootKind? Kind, int Weight)[] all)
{
    public static readonly LootTable
        Light = new(1, (LootKind.Blue, 860), (LootKind.Green, 50), (LootKind.Coin, 80), (null, 10)),
        Heavy = new(1, (LootKind.Blue, 520), (LootKind.Green, 350), (LootKind.Coin, 120), (null, 10)),
        Elite = new(8, (LootKind.Violet, 3), (LootKind.Coins, 2));

    readonly int _sum = all.Sum(entry => entry.Weight);

    public void Drop(EntityWorld world, Vector2 place)
    {
        for (int i = 0; i < count; i++)
            if (Draw() is { } kind) Loot.Drop(world, kind, place);
    }

    LootKind? Draw()
    {
        int lot = Rand.Int(0, _sum);
        foreach (var (kind, weight) in all)
            if ((lot -= weight) < 0) return kind;
        return null;
    }
}
