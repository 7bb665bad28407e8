namespace Brimwold;

/// <summary>Shows adverts, one at a time, and says whether there may be one.</summary>
public sealed class AdsLimitManager : CInstance<AdsLimitManager>
{
    public int GetRestAdShowTimes(AdPlacement placement) => AdsPlatformHelper.GetRestAdShowTimes(placement);
    public bool IfAdsShowOff(AdPlacement placement) => AdsPlatformHelper.IfAdsShowOff(placement);

    public bool IfAdsLoaded(int adapterId, bool ifLog)
    {
        bool loaded = AdsRequestHelper.rewarded_ads_isLoaded(adapterId);
        if (ifLog) GLog.Log("Ads == IfAdsLoaded =>{0}", loaded);
        return loaded;
    }

    public bool TryGetAdStatus(AdPlacement placement, out AdShowStatus status, int adapterId = 0)
    {
        status = IfAdsShowOff(placement) ? AdShowStatus.eShowOff : IfAdsLoaded(adapterId, true) ? AdShowStatus.eAdsLoaded : AdShowStatus.eAdsNotLoaded;
        return status == AdShowStatus.eAdsLoaded;
    }

    public bool TryShow(AdPlacement placement, Action? onShow, Action? onClick, Action? onReward, Action? onClose, string mArg = "", int adapterId = 0)
    {
        var analytics = QevGame.Sdk.Analytics;
        bool shows = IfAdsLoaded(adapterId, true) && AdsRequestHelper.rewarded_ads_show(() =>
        {
            GLog.Log("AdsLimitManager == onReward:{0}", placement);
            onReward?.Invoke();
            QevGame.Sdk.TrackAdjust_AdsRV();
        }, onClose);
        if (shows)
        {
            GLog.Log("AdsLimitManager == onOpen:{0}", placement);
            analytics?.Track_Ad(SdkAnalytics.Const_Show, SdkAnalytics.Const_Success, "");
            onShow?.Invoke();
        }
        else
        {
            analytics?.Track_Ad(SdkAnalytics.Const_Show, SdkAnalytics.Const_Fail, "TRY_SHOW");
            QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_AdNotReady);
        }
        return shows;
    }
}
