namespace Brimwold;

/// <summary>Shows adverts on the makers' own channels, one at a time, and says whether there may be one.</summary>
public sealed class AdsLimitManager : CInstance<AdsLimitManager>, AdsCallback
{
    AdsShow _current = AdsShow.None;

    public AdsLimitManager() => AdsRequestHelper.rewarded_addcallback(this, 0);

    public bool IfAdsLoaded(int adapterId, bool ifLog)
    {
        bool loaded = AdsRequestHelper.rewarded_ads_isLoaded(adapterId);
        if (ifLog) GLog.Log("Ads == IfAdsLoaded =>{0}", loaded);
        return loaded;
    }

    public bool TryGetAdStatus(AdPlacement placement, out AdShowStatus status, int adapterId = 0)
    {
        status = AdsPlatformHelper.IfAdsShowOff(placement) ? AdShowStatus.eShowOff : IfAdsLoaded(adapterId, true) ? AdShowStatus.eAdsLoaded : AdShowStatus.eAdsNotLoaded;
        return status == AdShowStatus.eAdsLoaded;
    }

    public bool TryShow(AdPlacement placement, Action? onShow, Action? onClick, Action? onReward, Action? onClose, string mArg = "", int adapterId = 0)
    {
        if (IfAdsLoaded(adapterId, true) && AdsRequestHelper.rewarded_ads_show(adapterId, this))
        {
            _current = new(placement, onShow, onClick, onReward, onClose, mArg);
            return true;
        }
        QevGame.Sdk.Analytics?.Track_Ad(SdkAnalytics.Const_Show, SdkAnalytics.Const_Fail, "TRY_SHOW");
        TellNotReady();
        return false;
    }

    /// <summary>Nobody hears any more of the advert that runs.</summary>
    public void ClearShowData() => _current = AdsShow.None;

    /// <summary>What it brings has red dots, which nobody has seen before.</summary>
    void AdsCallback.onLoad(AdsDriver sender, string networkName) => QevGame.Event.PushEvent(EventType.UIMain_UpdateRedNode);

    void AdsCallback.onFail(AdsDriver sender, string msg)
    {
        GLog.Log("AdsLimitManager == onFail:{0}", msg);
        // Else he would see nothing at all.
        if (msg == UnionRewardedDriver.PlayError) TellNotReady();
    }

    void AdsCallback.onOpen(AdsDriver sender, string networkName)
    {
        GLog.Log("AdsLimitManager == onOpen:{0}  {1}", networkName, _current.Source);
        // The network tells it once more when it sees the advert.
        var onShow = _current.OnShow;
        _current = _current with { OnShow = null };
        onShow?.Invoke();
    }

    void AdsCallback.onClick(AdsDriver sender, string networkName) => _current.OnClick?.Invoke();

    void AdsCallback.onReward(AdsDriver sender, string networkName)
    {
        GLog.Log("AdsLimitManager == onReward:{0}  {1}", networkName, _current.Source);
        QevGame.Sdk.TrackAdjust_AdsRV();
        _current.OnReward?.Invoke();
    }

    void AdsCallback.onClose(AdsDriver sender, string networkName)
    {
        GLog.Log("AdsLimitManager == onClose:{0}  {1}", networkName, _current.Source);
        // He may ask for the next one at once.
        var onClose = _current.OnClose;
        ClearShowData();
        onClose?.Invoke();
    }

    static void TellNotReady() => QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_AdNotReady);
}
