namespace Brimwold;

/// <summary>Fixed values, to which game and server both keep. What may change without a new game stands in the table Constant.</summary>
public static partial class Constant
{
    public const int ItemGoldId = 2;
    public const int ItemDNAId = 3;
    public const int ItemVitalityId = 4;

    /// <summary>Seconds in which one point of vitality comes back.</summary>
    public const int VitalityRecoveryDuration = 1200;
    public const int VitalityMax = 30;

    /// <summary>Prices of the first, second … purchase of a day.</summary>
    public static readonly int[] VitalityDiamondBuyCosts = [100, 200, 300];

    /// <summary>What one purchase brings, and what one advert.</summary>
    public const int VitalityDiamondBuyGetCount = 15;
    public const int VitalityAdGetCount = 5;

    /// <summary>Seconds until the patrol chest is full, and until it is worth a look.</summary>
    public const int idel_time_max = 57600, idle_red_time = 7200;

    /// <summary>What a quick patrol brings is worth so many seconds.</summary>
    public const int quick_idel_time = 18000;

    /// <summary>Stamina for the first, second … quick patrol of a day.</summary>
    public static readonly int[] quick_idel_cost_power = [15, 15, 15];

    /// <summary>The patrol has been out for so long when a player comes to the town: his first chest is worth opening.</summary>
    public const int FirstPatrolTime = 7200;

    /// <summary>Diamonds for the three offers of gold.</summary>
    public static readonly int[] GoldDiamondCosts = [30, 90, 288];

    /// <summary>Adverts of a day for free diamonds in the daily shop, and the seconds between two of them.</summary>
    public const int DailyStoreAdTimes = 2, DailyStoreAdPause = 300;

    /// <summary>Pieces of equipment that are worn at once.</summary>
    public const int WearPositions = 6;

    public const int MainPanelDefaultMusicId = 1;
}
