/*
 * Holds listeners and the latest config until SetAdapter supplies a real adapter, then forwards
 * each call to it. Until then the questions and Show answer false, so callers need no null check.
 */
namespace Brimwold;

/// <summary>Has no adverts: it keeps the place of an adapter until there is one, and hands over who listens.</summary>
public sealed class DummyAdapter : AdsAdapter
{
    readonly List<AdsCallback> _callbacks = [];
    AdsAdapter? _adapter;
    string? _config;

    public void SetAdapter(AdsAdapter adapter)
    {
        // Listeners go over before the config, so they are already in place if the new adapter
        // reacts to it at once.
        foreach (var callback in _callbacks) adapter.AddCallback(callback);
        _callbacks.Clear();
        if (_config != null) adapter.UpdateConfig(_config);
        (_config, _adapter) = (null, adapter);
    }

    public bool isLoaded() => _adapter?.isLoaded() ?? false;
    public bool isBusy() => _adapter?.isBusy() ?? false;
    public bool isPlaying() => _adapter?.isPlaying() ?? false;
    public bool Show() => Show(null);
    public bool Show(AdsCallback? enabledCallback) => _adapter?.Show(enabledCallback) ?? false;

    public void AddCallback(AdsCallback callback)
    {
        if (_adapter == null) _callbacks.Add(callback);
        else _adapter.AddCallback(callback);
    }

    public void RemoveCallback(AdsCallback callback)
    {
        if (_adapter == null) _callbacks.Remove(callback);
        else _adapter.RemoveCallback(callback);
    }

    public void UpdateConfig(string config)
    {
        // Before there is an adapter a later config replaces the earlier one, so only the last is
        // handed over.
        if (_adapter == null) _config = config;
        else _adapter.UpdateConfig(config);
    }
}
