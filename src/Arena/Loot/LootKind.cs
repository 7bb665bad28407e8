/*
 * Holds the kinds of loot as shared instances: crystals give only experience, coins only gold,
 * both credited when LootSystem takes them.
 */
namespace Brimwold.Arena;

/// <summary>Something worth picking up.</summary>
sealed record LootKind(string Picture, string Sound, int Experience, int Gold)
{
    public static readonly LootKind
        Blue = new("drops/Exp1", "Crystal1", 1, 0), Green = new("drops/Exp2", "Crystal2", 5, 0), Violet = new("drops/Exp3", "Crystal3", 20, 0),
        Coin = new("drops/Coin", "Gold", 0, 5), Coins = new("drops/CoinHeap", "Gold", 0, 30);
}
