namespace Brimwold;

/// <summary>The adverts of one placement on a store's channel, which fetches and shows them, and tells later what became of it.</summary>
public abstract class BaseAdsDriver_CN
{
    /// <summary>In seconds; then a request without an answer holds up no other.</summary>
    const float MaxBusyTime = 5;

    string _adUnitId = "";
    AdsCallback_CN? _callback;
    bool _busy, _playing, _isLoaded;
    float _busyTime;

    /// <summary>The placement.</summary>
    public AdPlacement showType { get; private set; }

    /// <summary>Whose adverts they are.</summary>
    protected abstract string _platName { get; }

    public virtual void Init(string adsId, AdsCallback_CN callback, AdPlacement type)
    {
        (_adUnitId, _callback, showType) = (adsId, callback, type);
        PlatformHelper.Platform.InitAds(showType, adsId);
    }

    public virtual bool isLoaded() => _isLoaded;

    /// <summary>One is on its way.</summary>
    public virtual bool isBusy() => _busy;
    public bool IsPlaying() => _playing;

    /// <summary>How the channel calls them.</summary>
    public string getName() => _adUnitId;

    /// <returns>False when there is none; it is fetched then.</returns>
    public virtual bool Show()
    {
        if (!isLoaded())
        {
            DoRequest();
            return false;
        }
        _playing = true;
        PlatformHelper.Platform.AdsShow(showType);
        return true;
    }

    public virtual void DoRequest()
    {
        if (isLoaded()) return;
        (_busy, _busyTime) = (true, 0);
        PlatformHelper.Platform.AdsRequestLoad(showType);
    }

    /// <param name="deltaTime">Since the last call.</param>
    public void Update(float deltaTime)
    {
        if (_busy && (_busyTime += deltaTime) > MaxBusyTime) _busy = false;
    }

    public void OnLoaded(bool load)
    {
        (_busy, _isLoaded) = (false, load);
        if (load) _callback?.onLoad(this, _platName);
        else _callback?.onLoadFail(this, _platName);
    }

    public void OnOpened()
    {
        _playing = true;
        _callback?.onShow(this, _platName);
    }

    public void OnShowFailed(string errorCode)
    {
        GLog.Log("Ads == {0} was not shown: {1}", showType, errorCode);
        _playing = _isLoaded = false;
        _callback?.onShowFail(this, _platName);
        DoRequest();
    }

    public void OnClosed()
    {
        _playing = _isLoaded = false;
        _callback?.onClose(this, _platName);
        DoRequest();
    }

    public void OnAdRewarded()
    {
        _playing = _isLoaded = false;
        DoRequest();
        _callback?.onReward(this, _platName);
    }
}
