namespace Brimwold;

/// <summary>Lets many listen to one driver.</summary>
public sealed class WrappedAdapter : AdsAdapter
{
    readonly CallbackRouter _callbacks = new();
    readonly BaseDriver _driver;

    public WrappedAdapter(BaseDriver driver)
    {
        _driver = driver;
        driver.Init(_callbacks);
    }

    public bool isLoaded() => _driver.isLoaded();
    public bool isBusy() => _driver.isBusy();
    public bool isPlaying() => _driver.isPlaying();
    public bool Show() => Show(null);

    public bool Show(AdsCallback? enabledCallback)
    {
        // The show that still runs keeps its listener.
        if (isBusy()) return false;
        _callbacks.Exclusive = enabledCallback;
        bool shows = false;
        Guard.Call(() => shows = _driver.Show());
        return shows;
    }

    public void AddCallback(AdsCallback callback) => _callbacks.AddCallback(callback);
    public void RemoveCallback(AdsCallback callback) => _callbacks.RemoveCallback(callback);
    public void UpdateConfig(string config) => _driver.updateConfig(config);
}
