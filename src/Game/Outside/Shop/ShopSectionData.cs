namespace Brimwold;

/// <summary>A part of the shop.</summary>
/// <param name="Key">Its template in the folder of the shop, and what leads a player there.</param>
/// <param name="IsOpen">Asked whenever the shop is laid out.</param>
public sealed record ShopSectionData(string Key, Func<bool> IsOpen)
{
    public static readonly ShopSectionData
        ChapterBox = new("ShopChapterBoxPanel", static () =>
            SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.ChapterBoxPurchase) && ShopDataManager.Instance.ChapterData.ChapterBoxDataList.Count > 0),
        DailyStore = new("ShopDailyStorePanel", static () =>
            SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.Page_Shop_DailyStore) && ShopDataManager.Instance.ShouldShowDailyStoreHint()),
        LimitedBox = new("ShopTimeLimitSEquipUpBoxPanel", static () => (long)ShopDataManager.Instance.GetSuperEquipEndTimestamp() > GameUtils.TimeMgr.FakeServeUTC),
        DiamondBox = new("ShopDiamondBoxPanel", static () => !Main.isCn),
        DiamondBox_CN = new("ShopDiamondBoxPanel_CN", static () => Main.isCn),
        EquipUpBox = new("ShopEquipUpBoxPanel", static () => UpBoxManager.Instance.IsUpBoxAvailable(UpBoxKind.eUpBox)),
        MonthlyEquipUpBox = new("ShopMonthlyEquipUpBoxPanel", static () => UpBoxManager.Instance.IsUpBoxAvailable(UpBoxKind.eMonthlyUpBox)),
        PurchaseDiamond = new("ShopPurchaseDiamondPanel", static () => true),
        DiamondToCoin = new("ShopDiamondToCoinPanel", static () => true);
}
