using Proto.Common;
using Proto.User;

namespace Brimwold;

// How often adverts may be shown, and were shown.
public sealed partial class PlayerPrefsManager
{
    const string AdsShownKey = "AdsShowTimeDic";
    const int OnceADay = 1, NearlyAlways = 999;

    readonly Dictionary<AdPlacement, int> _adLimits = [];
    AdsShowData? _adsShown;

    AdsShowData AdsShown => _adsShown ??= AdsShowData.FromJson(Prefs.GetText(AdsShownKey));

    /// <summary>Takes over the limits of a login. Before it, these adverts are not shown.</summary>
    public void ApplyAdConfig(AdConfigDto config)
    {
        _adLimits[AdPlacement.eRevive] = (int)config.AdReviveDaily;
        _adLimits[AdPlacement.eQuickEarnings] = (int)config.QuickIdelAdTimes;
        _adLimits[AdPlacement.eDiamondToCoin] = (int)config.ShopBuyCoinsAdCount;
        _adLimits[AdPlacement.ePowerBuy] = (int)config.VitalityAdTimes;
    }

    /// <summary>Takes over what the server has counted; false when it is known already.</summary>
    public bool UpdateAdsShowData(AdDataDto adData)
    {
        if (!AdsShown.ApplyServerData(adData)) return false;
        Prefs.SetText(AdsShownKey, AdsShown.ToJson());
        return true;
    }

    public int GetAdDailyMax(AdPlacement placement) => placement switch
    {
        AdPlacement.eDailyStore1 => ShopDataManager.Instance.GetDiamondFreeTotalCount(),
        AdPlacement.eDiamondToCoin or AdPlacement.eQuickEarnings or AdPlacement.ePowerBuy or AdPlacement.eRevive => _adLimits.GetValueOrDefault(placement),
        AdPlacement.eDiamondBoxSmall or AdPlacement.eDiamondBoxLarge => NearlyAlways,
        AdPlacement.DailyMission_AdRevive => int.MaxValue,
        _ => OnceADay,
    };

    /// <summary>Negative when there were too many.</summary>
    public int GetAdRemainTimes(AdPlacement placement) => GetAdDailyMax(placement) - AdsShown.AdShowedDic.GetValueOrDefault((int)placement);

    /// <summary>Until the server tells its own count.</summary>
    public void SetAdShowedCount(AdPlacement placement, int count) => AdsShown.AdShowedDic[(int)placement] = count;

    void ClearAdverts()
    {
        Prefs.Delete(AdsShownKey);
        _adsShown = null;
    }
}
