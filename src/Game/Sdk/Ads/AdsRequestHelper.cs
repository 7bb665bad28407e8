namespace Brimwold;

/// <summary>The advert network. The town itself plays the adverts, so that nothing about the player leaves the computer.</summary>
public sealed class AdsRequestHelper : CInstance<AdsRequestHelper>
{
    const float LoadTime = 1;

    bool _isLoading, _isLoaded;

    public static void Init() => Request();

    /// <summary>Fetches the next advert, unless there is one or it is on its way.</summary>
    public static void Request()
    {
        var network = Instance;
        if (network._isLoaded || network._isLoading || !NetworkManager.IsNetConnect) return;
        network._isLoading = true;
        Timers.After(LoadTime, () => (network._isLoading, network._isLoaded) = (false, true), unscaled: true);
    }

    /// <param name="adapterId">There is only 0.</param>
    public static bool rewarded_ads_isLoaded(int adapterId) => adapterId == 0 && Instance._isLoaded;

    /// <returns>Whether there was one to show.</returns>
    public static bool rewarded_ads_show(Action onReward, Action? onClose)
    {
        if (!Instance._isLoaded || SdkDialog.Open<AdvertView>("Advert") is not { } view) return false;
        Instance._isLoaded = false;
        view.OnReward = onReward;
        view.OnClose = () =>
        {
            Request();
            onClose?.Invoke();
        };
        return true;
    }
}
