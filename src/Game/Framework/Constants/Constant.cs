namespace Brimwold;

/// <summary>Fixed values of the game.</summary>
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

    public const int MainPanelDefaultMusicId = 1;
}
