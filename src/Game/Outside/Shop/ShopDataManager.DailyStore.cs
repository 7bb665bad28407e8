using Proto.Shop;

namespace Brimwold;

// The offers of the day.
public sealed partial class ShopDataManager
{
    const uint FreePosition = 1;
    const float AskAgain = 60;

    float _asked = float.NegativeInfinity;

    public ShopDailyStoreInfo DailyStoreInfo { get; private set; } = null!;

    public List<DailyStoreDto> GetDailyStoreList() => [.. DailyStoreInfo.DailyStoreDic.Values];

    /// <summary>Seconds of the server's clock, like all times here.</summary>
    public ulong GetDailyStoreResetTime() => DailyStoreInfo.SystemResetTime;

    /// <summary>The offers are those of yesterday.</summary>
    public bool IsDailyStoreResetDue() => Now >= (long)DailyStoreInfo.SystemResetTime;

    /// <summary>Asks for what the new day brings, offers and draws, as soon as it has begun; if no answer comes, after a while again.</summary>
    public void AskForNewDay()
    {
        if (!DailyStoreInfo.IfDataValid || !IsDailyStoreResetDue() || !NetworkManager.IsNetConnect || Time.UnscaledNow - _asked < AskAgain) return;
        _asked = Time.UnscaledNow;
        RequestShopGetInfo(null, null, ifForce: false);
    }

    /// <summary>There are offers, and they can be bought.</summary>
    public bool ShouldShowDailyStoreHint() => NetworkManager.IsNetConnect && DailyStoreInfo.DailyStoreDic.Count > 0 && !IsDailyStoreResetDue();

    /// <summary>From then on the free offer can be had again for an advert.</summary>
    public ulong GetDailyStoreAdTime() => DailyStoreInfo.m_diamondAdTimestemp;
    public bool IsDailyStoreAdReady() => (long)DailyStoreInfo.m_diamondAdTimestemp < Now;

    /// <summary>Without an advert.</summary>
    public bool IsDailyStoreFreeAvailable() => DailyStoreInfo.m_diamondFree;

    /// <summary>How many adverts a day bring the free offer again.</summary>
    public int GetDiamondFreeTotalCount() => DailyStoreInfo.m_diamondFreeTotalCount;

    /// <summary>The free offer can be had right now.</summary>
    public bool HasFreeDailyStoreItem() =>
        ShopSectionData.DailyStore.IsOpen() && DailyStoreInfo.DailyStoreDic.GetValueOrDefault(FreePosition) is { PriceType: (uint)DailyStorePriceType.eAd, IsBuy: false }
        && (IsDailyStoreFreeAvailable() || IsDailyStoreAdReady() && AdsPlatformHelper.TryGetAdStatus(AdPlacement.eDailyStore1, out _));

    void UpdateDailyStore(ShopGetInfoResponse answer)
    {
        DailyStoreInfo.DailyStoreDic.Clear();
        foreach (var (position, offer) in answer.DailyStores)
        {
            DailyStoreInfo.DailyStoreDic.Add(position, offer);
            if (offer.PriceType != (uint)DailyStorePriceType.eAd) continue;
            (DailyStoreInfo.m_diamondFree, DailyStoreInfo.m_diamondAdTimestemp) = (offer.IsFree, offer.AdTimestamp);
            DailyStoreInfo.m_diamondFreeTotalCount = (int)offer.AdTotalCnt;
        }
        if (answer.DailyStores.Count > 0) DailyStoreInfo.SetSystemResetTime(answer.SystemResetTimestamp);
        PlayerPrefsManager.Instance.SetShopDailyStoreConfig(DailyStoreInfo.ToJson());
    }

    static long Now => GameUtils.TimeMgr.FakeServeUTC;
}
