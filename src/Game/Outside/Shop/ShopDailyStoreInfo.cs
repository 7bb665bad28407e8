using Proto.Shop;

namespace Brimwold;

/// <summary>What an offer of the day is paid with; the free one can be had again for adverts.</summary>
public enum DailyStorePriceType { eAd, eGold, eDiamond }

/// <summary>The offers of the day, as the server told them last.</summary>
public sealed class ShopDailyStoreInfo : JsonRecord<ShopDailyStoreInfo>
{
    /// <summary>By their places, in the order of the server.</summary>
    public Dictionary<uint, DailyStoreDto> DailyStoreDic { get; } = [];

    /// <summary>Adverts a day for the free offer.</summary>
    public int m_diamondFreeTotalCount { get; set; } = 2;

    /// <summary>From then on the next one can be watched.</summary>
    public ulong m_diamondAdTimestemp { get; set; }

    /// <summary>It still costs not even an advert.</summary>
    public bool m_diamondFree { get; set; } = true;

    /// <summary>When others come. It is not read back: stored offers are old until the server has told them again.</summary>
    public ulong SystemResetTime { get; private set; }

    public bool IfDataValid => SystemResetTime != 0 && DailyStoreDic.Count > 0;

    public void SetSystemResetTime(ulong time) => SystemResetTime = time;
}
