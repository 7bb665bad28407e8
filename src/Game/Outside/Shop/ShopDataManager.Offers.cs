using Proto.Shop;

namespace Brimwold;

// What is sold for money, and gold.
public sealed partial class ShopDataManager
{
    public ShopRechargeDiamondData RechargeDiamondData { get; private set; } = null!;
    public ShopChapterData ChapterData { get; private set; } = null!;
    public LocalShopDiamondToCoinData LocalDiamondToCoinData { get; private set; } = null!;

    /// <summary>How many times its diamonds the pack brings, as long as <see cref="GetDiscountCount"/> lasts.</summary>
    public int GetDiscountRate(int shopId) => RechargeDiamondData.GetRate(shopId);
    public int GetDiscountCount(int shopId) => RechargeDiamondData.GetRemainCount(shopId);

    /// <summary>What a purchase has changed. The next answer about the whole shop brings it again, to be stored.</summary>
    public void RefreshDiamondsConfig(IEnumerable<DiamondsConfigDto>? configs)
    {
        if (configs != null) RechargeDiamondData.UpdateConfigs(configs);
    }

    /// <summary>It was bought: nobody may pay twice, even if the server cannot be asked.</summary>
    public void TakeOffSale(int chapterBox)
    {
        if (ChapterData.ChapterBoxDataList.RemoveAll(box => box.UnlockTableId == chapterBox) == 0) return;
        PlayerPrefsManager.Instance.SetShopChapterBoxData(ChapterData.ToJson());
        QevGame.Event.PushEvent(EventType.UIMain_ShopChapterDataChanged);
    }

    /// <summary>The next gold costs nothing.</summary>
    public void SetBuyCoinFree(bool isFree)
    {
        LocalDiamondToCoinData.m_isBuyCoinFree = isFree;
        PlayerPrefsManager.Instance.SetShopDiamondToCoin(LocalDiamondToCoinData.ToJson());
    }

    void UpdateDiamondPurchase(IEnumerable<DiamondsConfigDto> configs)
    {
        RechargeDiamondData = ShopRechargeDiamondData.Create(configs);
        PlayerPrefsManager.Instance.SetShopRechargeDiamondConfig(RechargeDiamondData.ToJson());
    }

    /// <returns>Whether others are on sale now.</returns>
    bool UpdateChapterBoxData(IReadOnlyCollection<ShopChapterGift> gifts)
    {
        var data = ShopChapterData.Create(gifts);
        if (!PlayerPrefsManager.Instance.SetShopChapterBoxData(data.ToJson())) return false;
        ChapterData = data;
        return true;
    }
}
