/*
 * Turns the noted values into the names that events carry. Each getter reads the current note and
 * leaves it unchanged; a value without a name of its own goes to Unknown, which logs a warning and
 * returns a fallback. GetOrCostSource looks the request id up in Sources, except for shop boxes,
 * which it names by their type.
 */
using System.Runtime.CompilerServices;

namespace Brimwold;

// How the events name what happened.
public sealed partial class SdkAnalytics
{
    /// <summary>In place of a request: letters come from a service of their own.</summary>
    public const int Mail = -1;

    /// <summary>
    /// Keyed by what SetGetRequestId notes. A key entered twice would not throw: the later entry
    /// replaces the earlier one. 10603 is absent because GetOrCostSource answers it by box type
    /// before it looks here.
    /// </summary>
    internal static readonly Dictionary<int, string> Sources = new()
    {
        [Mail] = "郵件",
        [10201] = "道具使用",
        [10305] = "裝備升級",
        [10307] = "裝備合成",
        [10309] = "裝備分解",
        [10403] = "開啟關卡",
        [10405] = "關卡結算",
        [10407] = "關卡寶箱",
        [10409] = "復活",
        [10411] = "挑戰章節進度獎勵",
        [10503] = "任務",
        [10505] = "任務活躍度",
        [10605] = "購買體力",
        [10607] = "每日商店",
        [10609] = "金幣商店",
        [10611] = "首充禮包獎勵",
        [10701] = "內購",
        [10705] = "PC內購",
        [10707] = "內購",
        [10903] = "挂機",
        [10905] = "快速挂機",
        [11001] = "天賦升級",
        [11103] = "成長基金",
        [11203] = "開服嘉年華",
        [11205] = "開服嘉年華活躍度",
        [11303] = "S裝備寶箱",
        [11403] = "每日禮包廣告",
    };

    /// <summary>
    /// Falls back to an empty name instead of Const_Null, as GetIapType does.
    /// </summary>
    public string GetInGameSource() => m_inGameSource switch
    {
        GameMode.MainMission => "主線關卡",
        GameMode.Challenge => "挑戰關卡",
        GameMode.Daily => "打金本",
        _ => Unknown(m_inGameSource, ""),
    };

    public string GetShopCostType() => m_shopCostType switch
    {
        ShopBoxCostType.eAd => "AD",
        ShopBoxCostType.eKey => "KEY",
        ShopBoxCostType.eDiamond => "DIAMOND",
        _ => Unknown(m_shopCostType),
    };

    /// <summary>
    /// The small box is "SMALL" here but "NORMAL" in GetOrCostSource, so the two cannot share one
    /// table.
    /// </summary>
    public string GetShopBoxType() => m_shopBoxType switch
    {
        ShopBoxType.eLargeBox => "LARGE",
        ShopBoxType.eTenBox => "TEN",
        ShopBoxType.eSmallBox => "SMALL",
        ShopBoxType.eSUpEquip => "SUP",
        ShopBoxType.eSUpEquipTen => "SUP10",
        _ => Unknown(m_shopBoxType),
    };

    public string GetTalentType() => m_talentIsBig ? "BIG" : "SMALL";

    public string GetIapType() => m_iap_type switch
    {
        EIAPTYpe.Diamond => "鑽石",
        EIAPTYpe.ChapterGift => "章節禮包",
        EIAPTYpe.LevelInvest => "成長基金",
        EIAPTYpe.DailyPurchase => "日禮包",
        EIAPTYpe.LimitedOffer => "限時禮包",
        _ => Unknown(m_iap_type, ""),
    };

    /// <summary>
    /// The placement stays after it is read; only the advert flag that SetAdsShowType raises with
    /// it is used up, by GetIsAd.
    /// </summary>
    public string GetAdsShowType() => m_adsShowType switch
    {
        AdPlacement.eDailyStore1 => "每日商店",
        AdPlacement.eDiamondToCoin => "廣告金幣",
        AdPlacement.eQuickEarnings => "廣告加速挂機",
        AdPlacement.ePowerBuy => "廣告體力",
        AdPlacement.eDiamondBoxSmall => "SMALL",
        AdPlacement.eDiamondBoxLarge => "LARGE",
        AdPlacement.eRevive => "廣告復活",
        AdPlacement.eDayGiftPack => "日禮包",
        AdPlacement.eWeekGiftPack => "周禮包",
        AdPlacement.eMonthGiftPack => "月禮包",
        _ => Unknown(m_adsShowType),
    };

    /// <summary>The feature that gave the goods or took the price.</summary>
    public string GetOrCostSource() => m_get_request_id switch
    {
        10603 => m_shopBoxType switch
        {
            ShopBoxType.eLargeBox => "LARGE",
            ShopBoxType.eTenBox => "TEN",
            ShopBoxType.eSmallBox => "NORMAL",
            _ => Unknown(m_shopBoxType),
        },
        _ => Sources.TryGetValue(m_get_request_id, out string? source) ? source : Unknown(m_get_request_id),
    };

    /// <summary>
    /// The compiler fills kind with the name of the calling method, so callers leave it out. For an
    /// unlisted request id 99999 the warning names GetOrCostSource[99999], and the event gets
    /// Const_Null as its source.
    /// </summary>
    static string Unknown<T>(T value, string name = Const_Null, [CallerMemberName] string kind = "")
    {
        GLog.LogWarningFormat("SdkManager_Analytics_Data.{0}[{1}] error.", kind, value);
        return name;
    }
}
