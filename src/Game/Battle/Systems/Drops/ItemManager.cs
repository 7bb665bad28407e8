namespace Brimwold;

/// <summary>Knows how drops look, and remembers what the hero has picked up.</summary>
public static class ItemManager
{
    /// <summary>In the order of the numbers in the table.</summary>
    static readonly string[] Pictures =
    [
        "drops/Exp1", "drops/Exp2", "drops/Exp3", "drops/Exp4", "drops/Coin", "drops/CoinHeap", "drops/CoinBag", "drops/TalentCoin", "drops/Meat",
        "drops/Magnet", "drops/MagnetGold", "drops/ScreenBomb", "drops/Chest1", "drops/Chest3", "drops/Chest5", "drops/EquipBag", "drops/Scroll",
    ];

    /// <summary>Battle items that he has, but that have not acted yet.</summary>
    public static Queue<int> WaitCollect { get; } = [];

    /// <summary>Null for a number that has none.</summary>
    public static Sprite? GetPicture(int number) => number >= 0 && number < Pictures.Length ? Sprites.Get(Pictures[number]) : null;

    public static void OnGameFinish() => WaitCollect.Clear();
}
