/*
 * Keeps one driver per placement and pays out an advert once both its reward and its close have
 * been reported. InitDrivers fills the drivers from the table; until then nothing counts as loaded
 * and OnUpdate does nothing. TryShow stores the request in _current. The platform's reports enter
 * by the public OnAd methods, pass through the placement's driver and come back to the
 * AdsCallback_CN methods, where _current says whose callbacks run. OnUpdate lets the drivers'
 * waiting times run and asks for adverts that are missing.
 */
namespace Brimwold;

/// <summary>Shows adverts on the channels of stores, where each placement has a driver of its own.</summary>
public sealed class AdsLimitManager_CN : SingleClass<AdsLimitManager_CN>, IUpdate, AdsCallback_CN
{
    const float CheckEvery = 60, FirstCheck = .5f;

    readonly Dictionary<AdPlacement, BaseAdsDriver_CN> _adsDrivers = [];
    AdsShow _current = AdsShow.None;
    /// <summary>
    /// Set only by reports whose placement is that of _current; TryShow and DoReward reset both.
    /// </summary>
    bool _rewarded, _closed;
    float _untilCheck;

    /// <summary>Null when the channel has no adverts for it.</summary>
    public BaseAdsDriver_CN? GetAds(AdPlacement placement) => _adsDrivers.GetValueOrDefault(placement);
    public bool IfAdsLoaded(AdPlacement placement) => GetAds(placement)?.isLoaded() ?? false;

    public bool TryGetAdStatus(AdPlacement placement, out AdShowStatus status)
    {
        // The count is checked first: with none left the status is eShowOff even when an advert is
        // loaded.
        status = AdsPlatformHelper.IfAdsShowOff(placement) ? AdShowStatus.eShowOff : IfAdsLoaded(placement) ? AdShowStatus.eAdsLoaded : AdShowStatus.eAdsNotLoaded;
        return status == AdShowStatus.eAdsLoaded;
    }

    /// <summary>As the table says for this channel, once the player has signed in there.</summary>
    public void InitDrivers()
    {
        if (_adsDrivers.Count > 0) return;
        var channel = PlatformHelper.GetPlatformType();
        // The comma ends the number, so channel 1 does not take an entry of channel 12: "1,abc"
        // gives the unit abc, while "12,abc" does not match.
        string prefix = $"{(int)channel},";
        foreach (var row in CsvAssistant.GetAdsCfg_CNCsv().GetTable())
        {
            var placement = (AdPlacement)row.id;
            string? unit = row.adsId.FirstOrDefault(entry => entry.StartsWith(prefix, StringComparison.Ordinal));
            if (unit == null) GLog.LogError("平台 {0} 没有广告配置", channel);
            // Without an entry the placement gets a DummyAds_CN, which always counts as loaded and
            // rewards at once.
            _adsDrivers[placement] = unit == null
                ? AdsHelper.Create(EnumPlatformType.CHANNEL_Editor, this, "", placement)
                : AdsHelper.Create(channel, this, unit[prefix.Length..], placement);
        }
        _untilCheck = FirstCheck;
    }

    /// <param name="onReward">Called when it was watched to its end and is closed.</param>
    /// <returns>False when there is none; the player is not told.</returns>
    public bool TryShow(AdPlacement placement, Action? onShow, Action? onClick, Action? onReward, Action? onClose, string mArg = "")
    {
        if (GetAds(placement) is not { } driver || !driver.isLoaded()) return false;
        (_current, _rewarded, _closed) = (new(placement, onShow, onClick, onReward, onClose, mArg), false, false);
        // _current has to be set by now, because DummyAds_CN reports close and reward from within
        // Show.
        driver.Show();
        // Placements that share an advert have lost it with this one.
        foreach (var other in _adsDrivers.Values)
            if (other.getName() == driver.getName()) other.OnLoaded(false);
        return true;
    }

    public void ClearShowData() => _current = AdsShow.None;

    // What the channel tells.
    public void OnAdLoad(AdPlacement placement) => GetAds(placement)?.OnLoaded(true);
    public void OnAdLoadFail(AdPlacement placement) => GetAds(placement)?.OnLoaded(false);
    public void OnAdShowFailed(AdPlacement placement, string errorCode) => GetAds(placement)?.OnShowFailed(errorCode);
    public void OnAdClosed(AdPlacement placement) => GetAds(placement)?.OnClosed();
    public void OnAdRewarded(AdPlacement placement) => GetAds(placement)?.OnAdRewarded();

    public void OnAdOpened(AdPlacement placement)
    {
        if (GetAds(placement) is not { } driver) return;
        QevGame.Sdk.Analytics?.Track_Ad(SdkAnalytics.Const_Show, SdkAnalytics.Const_Success, "");
        driver.OnOpened();
    }

    void AdsCallback_CN.onLoad(BaseAdsDriver_CN sender, string networkName) => GLog.Log("AdsLimitManager == onLoad:{0}", networkName);
    void AdsCallback_CN.onLoadFail(BaseAdsDriver_CN sender, string msg) => GLog.Log("AdsLimitManager == onFail:{0}", msg);

    void AdsCallback_CN.onShow(BaseAdsDriver_CN sender, string networkName)
    {
        // A report for another placement must not mute the game or run this request's callback.
        if (sender.showType != _current.Source) return;
        QevGame.Sound?.SetAudioListenerEnable(false);
        _current.OnShow?.Invoke();
    }

    void AdsCallback_CN.onShowFail(BaseAdsDriver_CN sender, string networkName)
    {
        GLog.Log("AdsLimitManager == onShowFail:{0}  {1}", networkName, sender.showType);
        if (sender.showType != _current.Source) return;
        QevGame.Sound?.SetAudioListenerEnable(true);
        // Taken out before the clearing, so that onClose can call TryShow without its new request
        // being wiped.
        var onClose = _current.OnClose;
        ClearShowData();
        QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_AdNotReady);
        onClose?.Invoke();
    }

    void AdsCallback_CN.onClose(BaseAdsDriver_CN sender, string networkName)
    {
        GLog.Log("AdsLimitManager == onClose:{0}  {1}", networkName, sender.showType);
        QevGame.Sound?.SetAudioListenerEnable(true);
        _closed |= sender.showType == _current.Source;
        // _current is kept after a close, since the reward may come later and still needs its
        // OnReward.
        _current.OnClose?.Invoke();
        DoReward();
    }

    void AdsCallback_CN.onReward(BaseAdsDriver_CN sender, string networkName)
    {
        GLog.Log("AdsLimitManager == onReward:{0}  {1}", networkName, sender.showType);
        _rewarded |= sender.showType == _current.Source;
        DoReward();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (_adsDrivers.Count == 0) return;
        // A battle that stands still keeps no advert waiting.
        float passed = Time.UnscaledDelta;
        _untilCheck -= passed;
        bool isDue = _untilCheck <= 0;
        if (isDue) _untilCheck = CheckEvery;
        foreach (var driver in _adsDrivers.Values)
        {
            // Runs before the check, so a driver whose request went unanswered for over 5 seconds
            // can ask again in the same frame.
            driver.Update(passed);
            if (isDue && !driver.isBusy() && !driver.IsPlaying() && !driver.isLoaded()) driver.DoRequest();
        }
    }

    /// <summary>Close and reward come in any order.</summary>
    void DoReward()
    {
        // When the reward comes first, _closed is still false and nothing is paid; the close then
        // calls this again and pays.
        if (!_rewarded || !_closed) return;
        // Flags and _current are reset before onReward runs, so the callback may start the next
        // advert.
        _rewarded = _closed = false;
        var onReward = _current.OnReward;
        ClearShowData();
        QevGame.Sdk.TrackAdjust_AdsRV();
        onReward?.Invoke();
    }
}
