namespace Brimwold;

/// <summary>The features that open one after the other. The numbers are keys of their table, and bits of the server's mask.</summary>
public enum FunctionId
{
    None = 1, Page_Talent = 2, Page_Shop = 3, Page_Equip = 4, ChapterBoxPurchase = 5, Carnival7Days = 6, OfflineEarn = 7, Page_Shop_DailyStore = 8,
    Page_Challenge = 9, QuickOffineEarns = 10, InGameLotteryPanelSkilAnimation = 11, LevelInvest = 12, PackPush = 13, Task = 14, MissionBox = 15,
    FirstPayReward = 16, DailyPurchase = 17, DailyMission = 18, DailyMission_Gold = 19,
}
