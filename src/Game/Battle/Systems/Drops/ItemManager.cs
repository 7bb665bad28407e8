namespace Brimwold;

/// <summary>Knows how drops look, and remembers what the hero has picked up.</summary>
public static class ItemManager
{
    /// <summary>In the order of the numbers in the table.</summary>
    static readonly string[] Names =
    [
        "Exp1", "Exp2", "Exp3", "Exp4", "Coin", "CoinHeap", "CoinBag", "TalentCoin", "Meat", "Magnet", "MagnetGold", "ScreenBomb",
        "Chest1", "Chest3", "Chest5", "EquipBag", "Scroll",
    ];

    /// <summary>Battle items that he has, but that have not acted yet.</summary>
    public static Queue<int> WaitCollect { get; } = [];

    /// <summary>Null for a number that has none.</summary>
    public static Sprite? GetPicture(int number) => number >= 0 && number < Names.Length ? Sprites.Get("drops/" + Names[number]) : null;

    public static void OnGameFinish() => WaitCollect.Clear();
}
