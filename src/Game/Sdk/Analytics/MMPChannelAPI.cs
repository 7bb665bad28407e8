/*
 * Keeps a stored list of events and posts them to the event server one at a time. TrackEvent
 * stores and then tries to send; Init opens the gate and repeats the attempt every 60 seconds.
 * SendEvents walks the list by calling itself from each answer, so a single pass runs at a time,
 * guarded by _isConnecting.
 */
using System.Text;
using Quarn.Tool;

namespace Brimwold;

/// <summary>Tells the makers' service of milestones, one after the other. What it has not accepted is stored and told later.</summary>
public sealed class MMPChannelAPI : CInstance<MMPChannelAPI>
{
    const string SavedKey = "savedChannelEvents", Path = "/submitEvent?action=clientSubmit";
    const float RetryEvery = 60;

    readonly List<ChannelEvent> _saved = DataConvert.FromJson<List<ChannelEvent>>(Prefs.GetText(SavedKey)) ?? [];
    /// <summary>
    /// Before _isReady is set events are only stored. _isConnecting stays true for a whole pass,
    /// not just for one call.
    /// </summary>
    bool _isReady, _isConnecting;

    /// <summary>The player's device may be told of now.</summary>
    public void Init()
    {
        if (_isReady) return;
        _isReady = true;
        Timers.Every(RetryEvery, FlushEventQueue, unscaled: true);
        FlushEventQueue();
    }

    public void TrackEvent(string name, params object[] args)
    {
        _saved.Add(new(name, Utils.GetLocalTime(), args.Length == 0 ? null : args));
        // Stored before sending, so an event outlives a game that closes before the answer
        // arrives.
        SaveEvents();
        FlushEventQueue();
    }

    /// <summary>Nothing while it is being done already.</summary>
    public void FlushEventQueue()
    {
        if (!_isReady || _isConnecting) return;
        _isConnecting = true;
        SendEvents(0);
    }

    /// <summary>One that is not accepted holds up none of the others.</summary>
    void SendEvents(int index)
    {
        // The count is read anew at each step, so events added during a pass are still reached by
        // it.
        if (index >= _saved.Count)
        {
            _isConnecting = false;
            return;
        }
        var told = _saved[index];
        new HttpCall("POST", BuildSettings.EventServerUrl + Path) { Body = Encoding.UTF8.GetBytes(Write(told)), Headers = { ["Content-Type"] = "application/json" } }.Send(call =>
        {
            // A successful HTTP call is not enough: the reply must also carry statusCode 0.
            bool accepted = call.Result == HttpResult.Success && Utils.DeserializeObject<CallbackResponse>(call.Text) is { statusCode: 0 };
            GLog.Log("[MMP Channel] {0} accepted = {1}", told.evt, accepted);
            if (accepted)
            {
                _saved.Remove(told);
                SaveEvents();
            }
            // An accepted event has left the list, so the next one has moved to the same index.
            // With a, b, c: a is accepted and b is now at 0; b is refused, so the pass goes on
            // with c at 1.
            SendEvents(accepted ? index : index + 1);
        });
    }

    void SaveEvents() => Prefs.SetText(SavedKey, DataConvert.ToJson(_saved) ?? "");

    static string Write(ChannelEvent told)
    {
        var relay = SdkRelay.Instance;
        bool isOffical = PlatformHelper.IsOffical();
        // Built at sending: only name, args and eventTime come from the stored event, while user,
        // version and device are those of the moment it is sent.
        return DataConvert.ToJson(new
        {
            @event = told.evt,
            told.args,
            eventTime = told.time,
            userId = QevGame.User?.Account.UserId is > 0 and var id ? id : (ulong?)null,
            imei = isOffical ? NotEmpty(relay.Imei) : null,
            oaid = isOffical ? NotEmpty(relay.Oaid) : null,
            storeName = isOffical ? NotEmpty(relay.GetOfficalStoreName()) : null,
            storeId = isOffical ? relay.GetOfficalStoreId() : (int?)null,
            debug = FeatureSwitches.IsDebug,
            os = 0,
            osVer = PlatformHelper.GetOperationSystem(),
            appBundle = PlatformHelper.Platform.GetPackageName(),
            appVersion = PlatformHelper.GetAppVersionName(),
            appVerCode = PlatformHelper.GetAppVersionCode(),
            deviceModel = PlatformHelper.GetDeviceModel(),
            netVersion = NetworkGlobalDefine.HTTP_PROTO_VERSION,
            channel = (int)PlatformHelper.GetPlatformType(),
        })!;
    }

    static string? NotEmpty(string text) => text == "" ? null : text;

    /// <param name="time">When it happened, in seconds since the beginning of 1970.</param>
    sealed record ChannelEvent(string evt, long time, object[]? args);

    /// <param name="statusCode">0: it is accepted.</param>
    sealed record CallbackResponse(int statusCode = -1, string msg = "");
}
