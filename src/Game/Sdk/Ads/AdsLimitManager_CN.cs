namespace Brimwold;

/// <summary>Keeps an advert ready. Store channels would have one of their own for each placement; here all share one.</summary>
public sealed class AdsLimitManager_CN : SingleClass<AdsLimitManager_CN>, IUpdate
{
    const float CheckEvery = 5;

    float _untilCheck;

    public int GetRestAdShowTimes(AdPlacement placement) => AdsPlatformHelper.GetRestAdShowTimes(placement);
    public bool IfAdsShowOff(AdPlacement placement) => AdsPlatformHelper.IfAdsShowOff(placement);
    public bool IfAdsLoaded(AdPlacement placement) => AdsPlatformHelper.IfAdsLoaded(placement);
    public bool TryGetAdStatus(AdPlacement placement, out AdShowStatus status) => AdsPlatformHelper.TryGetAdStatus(placement, out status);

    public override void OnUpdate(float deltaTime)
    {
        _untilCheck -= Time.UnscaledDelta;
        if (_untilCheck > 0) return;
        _untilCheck = CheckEvery;
        AdsRequestHelper.Request();
    }
}
