/*
 * Stands between a driver and its listener and pairs the driver with a RequestLoop. What the
 * driver reports is queued and handled when MsgQueue.Update reaches it: the listener hears first,
 * then the loop changes its status. Init must come before any report, because it creates the loop
 * that the handlers use.
 */
namespace Brimwold;

/// <summary>Supplies a network's driver by a loop of its own, and tells on the main thread what it hears from it.</summary>
/// <param name="loopId">The letter of the slot.</param>
/// <param name="loops">Where the loop is found by whoever runs it.</param>
public sealed class WrappedDriver(char loopId, BaseDriver driver, MsgQueue queue, Dictionary<char, RequestLoop> loops) : BaseDriver, AdsCallback
{
    RequestLoop? _loop;

    public override void Init(AdsCallback callback)
    {
        this.callback = callback;
        // The loop is made before the driver gets its callback, as onLoad, onFail and onClose read
        // _loop the moment they are called.
        _loop = new(driver.doRequest, driver.isLoaded, reportError);
        driver.Init(this);
        _loop.Request(isRetry: false);
        loops.TryAdd(loopId, _loop);
    }

    public override bool isLoaded() => driver.isLoaded();
    /// <summary>
    /// The loop leaves SHOWING only when the queued close is handled, so this stays true for a
    /// while after the driver itself is done.
    /// </summary>
    public override bool isBusy() => driver.isBusy() || _loop?.status == RequestLoop.Status.SHOWING;
    public override bool isPlaying() => driver.isPlaying();

    /// <summary>The loop does it.</summary>
    public override void doRequest() { }

    public override bool Show()
    {
        if (!driver.Show()) return false;
        // Marked at once rather than through the queue; the onOpen report below only informs the
        // listener.
        _loop?.onOpen();
        return true;
    }

    public override string getName() => driver.getName() + "+WrappedDriver";

    public void onRequest(AdsDriver sender, string networkName) => Tell(listener => listener.onRequest(this, networkName));
    public void onLoad(AdsDriver sender, string networkName) => Tell(listener => listener.onLoad(this, networkName), _loop!.onLoad);
    public void onFail(AdsDriver sender, string msg) => Tell(listener => listener.onFail(this, msg), _loop!.onFail);
    public void onOpen(AdsDriver sender, string networkName) => Tell(listener => listener.onOpen(this, networkName));
    public void onClose(AdsDriver sender, string networkName) => Tell(listener => listener.onClose(this, networkName), _loop!.onClose);
    public void onClick(AdsDriver sender, string networkName) => Tell(listener => listener.onClick(this, networkName));
    public void onReward(AdsDriver sender, string networkName) => Tell(listener => listener.onReward(this, networkName));

    void reportError(string error)
    {
        // RequestLoop.Restart asks again right after this. Without giving up first, a driver such
        // as UnionRewardedDriver would ignore that request while it still counts as loaded or
        // requesting.
        driver.GiveUp();
        onFail(driver, error);
    }

    void Tell(Action<AdsCallback> tell, Action? then = null) => queue.Run(() =>
    {
        if (callback != null) Guard.Call(callback, tell);
        then?.Invoke();
    });
}
