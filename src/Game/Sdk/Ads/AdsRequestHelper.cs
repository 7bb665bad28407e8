using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>
/// Keeps adverts ready, and shows them. Each slot of the network fetches the next one by itself; an adapter stands for the slots of one
/// place in the configuration. The game uses adapter 0.
/// </summary>
public sealed partial class AdsRequestHelper : Component
{
    const int FramesBetweenChecks = 60;

    static AdsRequestHelper? _inst;

    readonly MsgQueue _queue = new();
    readonly Dictionary<char, RequestLoop> _loops = [];
    int _frame;

    // Listeners may come before the helper.
    internal static RunState State => OnePerRun<RunState>.Instance;

    /// <summary>Wakes the platform's adverts.</summary>
    public static void StartSDK()
    {
        var platform = SdkRelay.Instance.PlatformBridge;
        platform.CallFunction(SdkRelayDefine.EVENT_ADS_START, new JsonObject { ["deviceId"] = platform.GetDeviceId() }.ToJsonString());
    }

    /// <summary>The player has agreed to adverts that know him. None here does.</summary>
    public static void GrantGDPRConsent() => State.IsConsentGranted = true;

    /// <summary>With the slots of this build; fetches the first adverts.</summary>
    public static void Init() => Init(GetProductionConfig());

    /// <summary>Once in a run.</summary>
    public static void Init(AdsConfiguration config)
    {
        if (isInitialized()) return;
        InitAdsConfig();
        _inst = new Node("AdsHelperObject") { Persistent = true }.Add<AdsRequestHelper>();
        _inst.Open(config);
        getRewardedAdapter(0);
    }

    public static bool isInitialized() => _inst.Alive();
    public static AdsAdapter? getRewardedAdapter(int adapterId) => State.Rewarded.Get(adapterId);

    public static void rewarded_addcallback(AdsCallback callback, int adapterId) => getRewardedAdapter(adapterId)?.AddCallback(callback);
    public static bool rewarded_ads_isLoaded(int adapterId) => getRewardedAdapter(adapterId)?.isLoaded() ?? false;

    /// <param name="callback">Hears of the show if it listens to the adapter.</param>
    /// <returns>Whether a show has begun.</returns>
    public static bool rewarded_ads_show(int adapterId, AdsCallback callback)
    {
        bool shows = getRewardedAdapter(adapterId)?.Show(callback) ?? false;
        if (shows) QevGame.Sdk.Analytics?.Track_Ad(SdkAnalytics.Const_Show, SdkAnalytics.Const_Success, "");
        return shows;
    }

    // Somebody may soon want an advert: slots that are worth it do not wait for their next try.
    public static void enter_battle() => State.IsHighDue = true;
    public static void exit_battle() => State.IsHighDue = true;

    protected override void Update()
    {
        _queue.Update();
        if (++_frame < FramesBetweenChecks) return;
        _frame = 0;
        CheckSlots();
    }

    void Open(AdsConfiguration config)
    {
        var drivers = config.rewardedSlots.ToDictionary(static slot => slot.code,
            BaseDriver (slot) => new WrappedDriver(slot.code, new UnionRewardedDriver(slot.slotId, config.Network), _queue, _loops));
        State.Rewarded.Open(config.rewarded, drivers);
        State.Interstitial.Open(config.interstitial, []);
    }

    void CheckSlots()
    {
        foreach (var (code, loop) in _loops)
        {
            var slot = ext_config.get_slot_config(code);
            if (slot.enabled) loop.checkRequest(slot, slot.is_high && State.IsHighDue);
        }
        State.IsHighDue = false;
    }

    internal sealed class RunState
    {
        public AdapterSet Rewarded { get; } = new();
        public AdapterSet Interstitial { get; } = new();
        public bool IsHighDue { get; set; } = true;
        public bool IsConsentGranted { get; set; }

        /// <summary>How often slots ask, as it was kept on this device.</summary>
        public AdsConfigData? Stored { get; set; }

        public AdsConfigData BuiltIn { get; } = new()
        {
            slots = new[] { "H", "J", "K" }.ToDictionary(static code => code,
                AdsItemConfigData? (_) => new() { request_interval_min = 30, request_interval_max = 120, is_high = true }),
        };
    }
}
