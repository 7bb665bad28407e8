namespace Brimwold;

/// <summary>Where adverts are offered; the server counts them by these numbers.</summary>
public enum AdPlacement
{
    eNone = 0, eDailyStore1 = 1, eDiamondToCoin = 2, eQuickEarnings = 3, ePowerBuy = 4, eDiamondBoxSmall = 5, eDiamondBoxLarge = 6,
    eRevive = 7, DailyMission_Gold = 8, DailyMission_AdRevive = 9,
    eGameOver = 101, ePetBox = 102, eDayGiftPack = 103, eWeekGiftPack = 104, eMonthGiftPack = 105,
}
