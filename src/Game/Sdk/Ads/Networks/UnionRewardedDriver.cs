using Quarn.CNUser;

namespace Brimwold;

/// <summary>The videos of one slot of a network. Whoever has watched one long enough is rewarded when he closes it.</summary>
public sealed class UnionRewardedDriver(string adUnitId, RewardVideoNetwork network) : BaseDriver, RewardVideoListener
{
    /// <summary>How it is told that a show did not come about.</summary>
    public const string PlayError = "Play Error";

    const string Network = "Union", NotVerified = "RewardVerify failed";

    // The network tells on a thread of its own, the game asks.
    volatile bool _playing, _busy, _loaded, _rewarded, _requesting;

    static string UserId => UserAccoutManager.Instance.CurrentAccount?.UID ?? SdkRelay.Instance.PlatformBridge.GetDeviceId();

    public override void Init(AdsCallback callback) => this.callback = callback;
    public override bool isLoaded() => _loaded;
    public override bool isBusy() => _busy;
    public override bool isPlaying() => _playing;
    public override string getName() => $"UnionRewardedDriver[{adUnitId}]";

    public override void doRequest()
    {
        if (adUnitId == "" || _loaded || _requesting) return;
        _requesting = true;
        network.Load(adUnitId, UserId, this);
        callback?.onRequest(this, Network);
    }

    public override bool Show()
    {
        if (!_loaded || _busy) return false;
        (_busy, _rewarded) = (true, false);
        callback?.onOpen(this, Network);
        network.Show(adUnitId, this);
        return true;
    }

    /// <summary>A show that goes on all the same may still bring its reward.</summary>
    public override void GiveUp()
    {
        _playing = _busy = false;
        doDestroy();
    }

    public void OnError(int code, string message)
    {
        doDestroy();
        callback?.onFail(this, message);
    }

    public void OnRewardVideoAdLoad()
    {
        _requesting = false;
        callback?.onLoad(this, Network);
    }

    public void OnRewardVideoAdCached()
    {
        _requesting = false;
        _loaded = network.IsReady(adUnitId);
    }

    public void OnAdShow()
    {
        _playing = true;
        callback?.onOpen(this, Network);
    }

    public void OnAdVideoBarClick() => callback?.onClick(this, Network);

    public void OnRewardVerify(bool rewardVerify)
    {
        if (rewardVerify) _rewarded = true;
        else OnRewardVerifyFail();
    }

    public void OnRewardVerifyFail() => callback?.onFail(this, NotVerified);

    public void OnAdClose()
    {
        bool isRewarded = _rewarded;
        End();
        if (isRewarded) callback?.onReward(this, Network);
        callback?.onClose(this, Network);
    }

    public void OnSkippedVideo()
    {
        _playing = _busy = false;
        // Else the close is still to come, and the reward with it.
        if (!_rewarded) Fail(Network, Network);
    }

    public void OnViewRenderFail(int code, string message) => Fail(message, message);
    public void OnVideoError(int code, string message) => Fail(message, message);
    public void OnAdShowFailed(int errcode, string errorMsg) => Fail(PlayError, Network);

    void Fail(string reason, string closed)
    {
        End();
        callback?.onFail(this, reason);
        callback?.onClose(this, closed);
    }

    /// <summary>Before anybody hears of it: he fetches the next one.</summary>
    void End()
    {
        _playing = _busy = _rewarded = false;
        doDestroy();
    }

    void doDestroy()
    {
        _loaded = _requesting = false;
        network.Dispose(adUnitId);
    }
}
