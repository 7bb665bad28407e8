namespace Brimwold.Server;

/// <summary>Numbers that the game has built in, too, and shows. What only the server decides stands in the table Constant.</summary>
static class Rules
{
    public const uint MaxLife = 30;
    public const uint SecondsPerLife = 1200;
    public const uint BattleLife = 5;
    public const uint BoughtLife = 15;
    public const uint AdvertLife = 5;

    /// <summary>Diamonds for the first, second and third stamina of a day.</summary>
    public static readonly uint[] LifePrices = [100, 200, 300];

    /// <summary>Diamonds and revive coins for each revive of a battle.</summary>
    public static readonly (uint Diamonds, uint Coins)[] MainRevives = [(80, 1)], ChallengeRevives = [(50, 1), (100, 2), (150, 3)];

    /// <summary>Diamonds for the three offers of gold.</summary>
    public static readonly uint[] GoldPrices = [30, 90, 288];

    public const uint StoreAdverts = 2;
    public const uint StoreAdvertPause = 300;

    /// <summary>Earnings of one absence grow no further.</summary>
    public const uint LongestIdle = 57_600;

    /// <summary>The patrol has been out for so long when a player comes to the town: his first chest is worth opening.</summary>
    public const uint FirstIdle = 7_200;
    public const uint QuickIdle = 18_000;
    public const uint QuickIdleLife = 15;
    public const uint QuickIdleCount = 3;

    public const int WearPositions = 6;
}
