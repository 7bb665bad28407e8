/*
 * Turns one BaseDriver into an adapter: the driver reports to a CallbackRouter, and listeners join
 * or leave that router. Questions and shows go through Ask, which turns an exception into a logged
 * false.
 */
namespace Brimwold;

/// <summary>Lets many listen to one driver.</summary>
public sealed class WrappedAdapter : AdsAdapter
{
    readonly CallbackRouter _callbacks = new();
    readonly BaseDriver _driver;

    public WrappedAdapter(BaseDriver driver)
    {
        _driver = driver;
        // The router must exist by now, because Init may start a request at once, as WrappedDriver
        // does.
        driver.Init(_callbacks);
    }

    public bool isLoaded() => Ask(static driver => driver.isLoaded());
    public bool isBusy() => Ask(static driver => driver.isBusy());
    public bool isPlaying() => Ask(static driver => driver.isPlaying());
    public bool Show() => Show(null);

    public bool Show(AdsCallback? enabledCallback)
    {
        // The show that still runs keeps its listener.
        if (isBusy()) return false;
        // Set before the show, since a driver may report the opening from within Show. Null clears
        // the listener of the previous show.
        _callbacks.exclusiveCallback = enabledCallback;
        return Ask(static driver => driver.Show());
    }

    public void AddCallback(AdsCallback callback) => _callbacks.AddCallback(callback);
    public void RemoveCallback(AdsCallback callback) => _callbacks.RemoveCallback(callback);
    public void UpdateConfig(string config) => Guard.Call(_driver, driver => driver.updateConfig(config));

    /// <summary>False also when the driver fails.</summary>
    bool Ask(Func<BaseDriver, bool> question)
    {
        try { return question(_driver); }
        catch (Exception e)
        {
            Log.Exception(e);
            return false;
        }
    }
}
