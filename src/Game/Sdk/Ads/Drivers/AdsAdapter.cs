namespace Brimwold;

public interface CallbackManager
{
    void AddCallback(AdsCallback callback);
    void RemoveCallback(AdsCallback callback);
}

/// <summary>What the game talks to: the adverts of one place in the configuration.</summary>
public interface AdsAdapter : AdsDriver, CallbackManager
{
    /// <param name="enabledCallback">Alone hears of the show, and only when it was added before; null lets everybody hear.</param>
    bool Show(AdsCallback? enabledCallback);

    /// <param name="config">See <see cref="CombinedDriver"/>.</param>
    void UpdateConfig(string config);
}
