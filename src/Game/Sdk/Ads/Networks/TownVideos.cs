namespace Brimwold;

/// <summary>The town's own network: it plays what its shops have to say, and nothing about the player leaves the computer.</summary>
public sealed class TownVideos : RewardVideoNetwork
{
    const float LoadTime = 1;

    /// <summary>So often it has nothing to say.</summary>
    const int SilentEvery = 9;

    readonly HashSet<string> _ready = [];
    int _loads;

    public void Load(string slotId, string userId, RewardVideoListener listener) => Timers.After(LoadTime, () =>
    {
        if (!NetworkManager.IsNetConnect) listener.OnError(-1, "no connection");
        else if (++_loads % SilentEvery == 0) listener.OnError(0, "nothing to show");
        else
        {
            _ready.Add(slotId);
            listener.OnRewardVideoAdLoad();
            listener.OnRewardVideoAdCached();
        }
    }, unscaled: true);

    public bool IsReady(string slotId) => _ready.Contains(slotId);

    public void Show(string slotId, RewardVideoListener listener)
    {
        if (SdkDialog.Open<AdvertView>("Advert") is not { } view)
        {
            listener.OnAdShowFailed(0, "the screen is taken");
            return;
        }
        view.Listener = listener;
        listener.OnAdShow();
    }

    public void Dispose(string slotId) => _ready.Remove(slotId);
}
