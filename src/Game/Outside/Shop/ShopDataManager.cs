namespace Brimwold;

/// <summary>
/// What the server decides about the shop, as it told it last. All of it is stored, so that the shop has something to show before the first
/// answer.
/// </summary>
public sealed partial class ShopDataManager : CInstance<ShopDataManager>
{
    static readonly ShopSectionData[]
        PageSections =
        [
            ShopSectionData.ChapterBox, ShopSectionData.DailyStore, ShopSectionData.LimitedBox, ShopSectionData.EquipUpBox, ShopSectionData.MonthlyEquipUpBox,
            ShopSectionData.DiamondBox, ShopSectionData.DiamondBox_CN, ShopSectionData.PurchaseDiamond, ShopSectionData.DiamondToCoin,
        ],
        PopSections = [ShopSectionData.ChapterBox, ShopSectionData.PurchaseDiamond];

    public ShopDataManager() => Load();

    /// <summary>Those of the shop's page, from the top down.</summary>
    public List<ShopSectionData> GetOpenSections() => [.. PageSections.Where(section => section.IsOpen())];

    /// <summary>Those of the small shop that opens over other windows.</summary>
    public List<ShopSectionData> GetValidShopItems() => [.. PopSections.Where(section => section.IsOpen())];

    /// <summary>Something in the shop costs nothing now.</summary>
    public bool HasShopRedDot() =>
        CanOpenBoxByAd(ShopBoxType.eLargeBox) || CanOpenBoxByAd(ShopBoxType.eSmallBox) || HasFreeDailyStoreItem() || HasSmallBoxKey() || HasBoxKey()
        || AdsPlatformHelper.TryGetAdStatus(AdPlacement.eDiamondToCoin, out _) || LocalDiamondToCoinData.m_isBuyCoinFree;

    /// <summary>Somebody else has logged in, and the settings have forgotten the rest.</summary>
    public void ForgetAccount()
    {
        PlayerPrefsManager.Instance.SetShopSmallBoxConfig("");
        PlayerPrefsManager.Instance.SetShopDiamondToCoin("");
        Load();
    }

    /// <summary>What is stored.</summary>
    public void Load()
    {
        var stored = PlayerPrefsManager.Instance;
        DailyStoreInfo = ShopDailyStoreInfo.FromJson(stored.GetShopDailyStoreConfig());
        LargeBoxInfo = ShopDiamondBoxInfo.FromJson(stored.GetShopDiamondBoxConfig());
        SmallBoxInfo = ShopDiamondBoxInfo.FromJson(stored.GetShopSmallBoxConfig());
        TenBoxInfo = ShopDiamondBoxInfo.FromJson(stored.GetShopTenBoxConfig());
        RechargeDiamondData = ShopRechargeDiamondData.FromJson(stored.GetShopRechargeDiamondConfig());
        ChapterData = ShopChapterData.FromJson(stored.GetShopChapterBoxData());
        LocalDiamondToCoinData = LocalShopDiamondToCoinData.FromJson(stored.GetShopDiamondToCoin());
        SuperEquipData = null;
    }
}
