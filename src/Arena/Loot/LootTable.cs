using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>What a monster may leave behind, each with its weight; null is nothing.</summary>
sealed class LootTable(params (LootKind? Kind, int Weight)[] all)
{
    public static readonly LootTable
        Light = new((LootKind.Blue, 860), (LootKind.Green, 50), (LootKind.Coin, 80), (null, 10)),
        Heavy = new((LootKind.Blue, 520), (LootKind.Green, 350), (LootKind.Coin, 120), (null, 10)),
        Elite = new((LootKind.Violet, 3), (LootKind.Coins, 2));

    readonly int _sum = all.Sum(entry => entry.Weight);

    public LootKind? Draw()
    {
        int lot = Rand.Int(0, _sum);
        foreach (var (kind, weight) in all)
            if ((lot -= weight) < 0) return kind;
        return null;
    }
}
