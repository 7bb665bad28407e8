namespace Brimwold;

/// <summary>Tells a button what became of its advert: the reward, or that it was closed without one.</summary>
public sealed class AdCallbackControl(AdPlacement source) : AdsCallback
{
    const float WaitForReward = .1f;

    TimedCall? _wait;
    bool _isRewarded, _isOpened;

    public Action? onAdClose;
    public Action? callback;

    /// <summary>To whose adverts it listens.</summary>
    public int adapterId;

    public void Init()
    {
        DeInit();
        _isOpened = true;
        AdsRequestHelper.rewarded_addcallback(this, adapterId);
    }

    /// <summary>What becomes of an advert that runs is not told any more.</summary>
    public void DeInit()
    {
        _isOpened = false;
        _wait?.Cancel();
        AdsRequestHelper.rewarded_removecallback(this, adapterId);
    }

    public bool IsLoaded(int adapterId) => AdsRequestHelper.rewarded_ads_isLoaded(adapterId);

    public void Show(int adapterId)
    {
        GLog.Log("Ads == show for {0}", source);
        _isRewarded = false;
        AdsRequestHelper.rewarded_ads_show(adapterId, this);
    }

    public void onReward(AdsDriver sender, string networkName)
    {
        if (_isOpened)
        {
            _isRewarded = true;
            callback?.Invoke();
        }
        else GLog.LogError("{0} onReward: close but onReward!!!", source);
    }

    public void onClose(AdsDriver sender, string networkName) => _wait = Timers.After(WaitForReward, () =>
    {
        if (!_isRewarded) onAdClose?.Invoke();
    }, unscaled: true);
}
