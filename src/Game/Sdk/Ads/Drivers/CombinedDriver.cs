/*
 * Makes several slots look like one driver. updateConfig turns the text into _drivers and a
 * strategy, and Listen puts this object on the CallbackRouter of each chosen slot, whose reports
 * go on to callback with this object as the sender. Show lets Choose pick a loaded slot and names
 * itself as the one to hear of that show. Init has to come before Show, which expects a router on
 * the slot.
 */
namespace Brimwold;

/// <summary>
/// Shows the adverts of several slots. Its configuration names them by their letters: of "U,V,W" the first that has one is shown; with
/// "U3,V1" chance decides, three times as often for U.
/// </summary>
public sealed class CombinedDriver : BaseDriver, AdsCallback
{
    public enum Strategy { PRIORITIZED, RANDOM }

    readonly IReadOnlyDictionary<char, BaseDriver> _driverList;
    (BaseDriver Driver, int Rate)[] _drivers = [];

    /// <param name="driverList">All slots, by their letters.</param>
    public CombinedDriver(IReadOnlyDictionary<char, BaseDriver> driverList, string defaultConfig)
    {
        _driverList = driverList;
        // callback is still null here, so this only reads the text; Init does the listening.
        updateConfig(defaultConfig);
    }

    public Strategy strategy { get; private set; }

    /// <summary>What cannot be read is left out.</summary>
    public override void updateConfig(string config)
    {
        var drivers = new List<(BaseDriver, int Rate)>();
        foreach (string item in config.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            // Stays 0 for a bare letter. "U3" gives 3, while "U0", "Ux" and a letter without a
            // slot are dropped.
            int rate = 0;
            if (_driverList.TryGetValue(item[0], out var driver) && (item.Length == 1 || int.TryParse(item.AsSpan(1), out rate) && rate > 0)) drivers.Add((driver, rate));
        }
        _drivers = [.. drivers];
        // One rate is enough for RANDOM: with "U3,V" the slot V has rate 0 and no longer counts in
        // isLoaded.
        strategy = drivers.Any(static entry => entry.Rate > 0) ? Strategy.RANDOM : Strategy.PRIORITIZED;
        if (callback != null) Listen();
    }

    public override void Init(AdsCallback callback)
    {
        this.callback = callback;
        Listen();
    }

    public override bool isLoaded() => strategy == Strategy.PRIORITIZED
        ? _drivers.Any(static entry => entry.Driver.isLoaded())
        : _drivers.Any(static entry => entry.Driver.isLoaded() && entry.Rate > 0);

    public override bool isBusy() => _drivers.Any(static entry => entry.Driver.isBusy());
    public override bool isPlaying() => _drivers.Any(static entry => entry.Driver.isPlaying());

    public override void doRequest()
    {
        foreach (var driver in _driverList.Values) driver.doRequest();
    }

    public override bool Show()
    {
        // Whoever asked for the last show has still to hear how it ended.
        if (isBusy() || Choose() is not { } driver) return false;
        ((CallbackRouter)driver.getCallback()!).exclusiveCallback = this;
        // The router must know the asker before the show starts, or its reports would go to an
        // earlier asker or to all listeners.
        return driver.Show();
    }

    public override string getName() => "CombinedDriver";

    public void onRequest(AdsDriver sender, string networkName) => Tell(sender, listener => listener.onRequest(this, networkName));
    public void onLoad(AdsDriver sender, string networkName) => Tell(sender, listener => listener.onLoad(this, networkName));
    public void onFail(AdsDriver sender, string msg) => Tell(sender, listener => listener.onFail(this, msg));
    /// <summary>
    /// Reports of a show are not filtered by _drivers, so one that began before updateConfig
    /// dropped its slot is still told to its end.
    /// </summary>
    public void onOpen(AdsDriver sender, string networkName) => callback?.onOpen(this, networkName);
    public void onClose(AdsDriver sender, string networkName) => callback?.onClose(this, networkName);
    public void onClick(AdsDriver sender, string networkName) => callback?.onClick(this, networkName);
    public void onReward(AdsDriver sender, string networkName) => callback?.onReward(this, networkName);

    BaseDriver? Choose()
    {
        var loaded = _drivers.Where(static entry => entry.Driver.isLoaded()).ToArray();
        // With nothing loaded the default entry has a null Driver, and Show returns false.
        if (strategy == Strategy.PRIORITIZED) return loaded.FirstOrDefault().Driver;
        int sum = loaded.Sum(static entry => entry.Rate);
        if (sum < 1) return null;
        float left = Rand.Float(0, sum);
        // With "U3,V1" both loaded the sum is 4: a draw of 2.5 falls to -0.5 at U and takes it;
        // 3.5 leaves 0.5 after U and takes V.
        return loaded.First(entry => (left -= entry.Rate) <= 0).Driver;
    }

    /// <summary>Several combined drivers may use one slot: each listens at its router. The first one starts the slot.</summary>
    void Listen()
    {
        foreach (var (driver, _) in _drivers)
        {
            if (driver.getCallback() is not CallbackRouter router)
            {
                router = new();
                // A listener that was there before is kept as the router's first, and the slot is
                // not initialised again.
                if (driver.getCallback() is { } other)
                {
                    router.AddCallback(other);
                    driver.setCallback(router);
                }
                else driver.Init(router);
            }
            // Removing first keeps this object in the list once when updateConfig runs again;
            // otherwise it would hear each report twice.
            router.RemoveCallback(this);
            router.AddCallback(this);
        }
    }

    /// <summary>
    /// A slot dropped by updateConfig still has this object in its router, so its load reports are
    /// held back here.
    /// </summary>
    void Tell(AdsDriver sender, Action<AdsCallback> tell)
    {
        if (callback != null && _drivers.Any(entry => entry.Driver == sender)) tell(callback);
    }
}
