namespace Brimwold.Game.Tests;

/// <summary>An advert network that answers when it is told to, and as it is told.</summary>
sealed class ScriptedVideos : RewardVideoNetwork
{
    readonly Dictionary<string, RewardVideoListener> _listeners = [];
    readonly HashSet<string> _ready = [];

    public List<string> Loads { get; } = [];
    public List<string> Shows { get; } = [];
    public RewardVideoListener this[string slot] => _listeners[slot];

    public void Load(string slotId, string userId, RewardVideoListener listener)
    {
        _listeners[slotId] = listener;
        Loads.Add(slotId);
    }

    public bool IsReady(string slotId) => _ready.Contains(slotId);
    public void Show(string slotId, RewardVideoListener listener) => Shows.Add(slotId);
    public void Dispose(string slotId) => _ready.Remove(slotId);

    /// <summary>Each letter is a slot.</summary>
    public void Open(string slots, string placement = "") => AdsRequestHelper.Init(new()
    {
        Network = this,
        rewardedSlots = [.. slots.Select(static code => new AdsSlot(code, $"{code}"))],
        rewarded = [new("first", placement)],
    });

    /// <param name="name">Of <see cref="RewardVideoListener"/>.</param>
    public void Tell(string slot, string name)
    {
        var listener = this[slot];
        Action tell = name switch
        {
            "OnAdShow" => listener.OnAdShow,
            "OnAdVideoBarClick" => listener.OnAdVideoBarClick,
            "OnRewardVerify" => () => listener.OnRewardVerify(true),
            "OnRewardVerifyFail" => listener.OnRewardVerifyFail,
            "OnAdClose" => listener.OnAdClose,
            "OnSkippedVideo" => listener.OnSkippedVideo,
            "OnVideoError" => () => listener.OnVideoError(1, "torn"),
            "OnViewRenderFail" => () => listener.OnViewRenderFail(1, "dark"),
            _ => () => listener.OnAdShowFailed(1, "no room"),
        };
        tell();
    }

    public void Fail(string slot) => this[slot].OnError(1, "nothing");

    public void Bring(string slot)
    {
        _ready.Add(slot);
        this[slot].OnRewardVideoAdLoad();
        this[slot].OnRewardVideoAdCached();
        for (int i = 0; i < 2; i++) App.Step();
    }
}
