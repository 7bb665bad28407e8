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
}
