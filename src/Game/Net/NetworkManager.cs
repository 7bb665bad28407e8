using Proto.Common;

namespace Brimwold;

/// <summary>What the game asks of its server. Who asks hears the answer later, on the main thread.</summary>
public static partial class NetworkManager
{
    const float PollInterval = .5f, DayPause = 60, JournalPause = 30;

    /// <summary>Seconds by which the clock may go back because it is set right.</summary>
    const long Jitter = 60;

    /// <summary>The records here are those of the server, as the last login told them.</summary>
    public static bool IsLogin => Session.Instance.IsLogin;

    /// <summary>Proves to the server who asks. Empty before the first login, and never kept in a file.</summary>
    public static string ParamToken
    {
        get => Session.Instance.Token;
        set => Session.Instance.Token = value;
    }

    /// <summary>There is a network; whether the server answers is another matter.</summary>
    public static bool IsNetConnect => Device.Reachability != Reachability.None;

    /// <summary>In a battle a login would change what it runs with. Whoever is signed out would come in as somebody else, and lose his run.</summary>
    static bool CanLogInAnew => IsNetConnect && !GameModules.IsInBattle && GameLogicManager.Instance.GetCurrentStrategyType() is not (GameLogicState.Login or GameLogicState.StartLoading);

    public static string GetNetType() => Device.Reachability switch { Reachability.Carrier => "2G/3G/4G", Reachability.Local => "Wifi", _ => "no net" };

    /// <summary>From now on whatever waits for the network is sent when it comes back. Called once.</summary>
    public static void Init()
    {
        Session.Instance.WasConnected = IsNetConnect;
        Timers.Every(PollInterval, Poll, unscaled: true);
    }

    /// <summary>The head of a new request.</summary>
    public static CommonParams GetCommonParams() => new()
    {
        Version = NetworkGlobalDefine.HTTP_PROTO_VERSION,
        DeviceId = PlatformHelper.GetUUID(),
        TransId = (QevGame.User?.Account.TransId ?? 0) + 1,
        AccountId = PlatformHelper.Platform.channelUniqId,
        AccessToken = ParamToken,
    };

    /// <exception cref="InvalidOperationException">The server knows no battles of this kind.</exception>
    public static uint GetBattleType(GameMode mode) => mode is GameMode.MainMission or GameMode.Challenge or GameMode.Daily
        ? (uint)mode
        : throw new InvalidOperationException($"there are no battles of the kind {mode}");

    /// <summary>Sends a request, after a login if need be.</summary>
    /// <param name="callBack">Gets the answer, whatever it is; null when the login failed.</param>
    /// <param name="isShowMask">The player has to wait for it.</param>
    /// <param name="isCache">Without a connection it is sent later.</param>
    public static void TrySendMessage(IMessageExtention message, Action<IAnswer?>? callBack, bool isShowMask, bool isCache)
    {
        void Send() => HttpNetManager.Instance.SendMessage(message, callBack, isShowMask, isCache);
        // Without a network the player is told so at once.
        if (IsLogin || isCache || !IsNetConnect) Send();
        else Login(_ => Send(), _ => callBack?.Invoke(null), showMask: isShowMask);
    }

    /// <summary>Nobody here knows what the server did last. The next request waits for a login, which tells.</summary>
    internal static void LogInFirst() => Session.Instance.IsLogin = false;

    /// <summary>Logs in if need be.</summary>
    /// <param name="callback">Hears whether waiting requests can be sent now.</param>
    public static void TrySyncCache(Action<bool> callback)
    {
        var session = Session.Instance;
        void Finish(bool ready)
        {
            session.IsSyncing = false;
            callback(ready);
        }
        if (session.IsSyncing || !IsNetConnect)
        {
            callback(false);
            return;
        }
        session.IsSyncing = true;
        if (IsLogin) Timers.After(0, () => Finish(true), unscaled: true);
        else Login(_ => Finish(true), _ => Finish(false));
    }

    /// <summary>Plays, offers and limits begin anew with the server's day. A login fetches them all.</summary>
    static void WatchDay()
    {
        var session = Session.Instance;
        long reset = HangUpManager.Instance.ResetTimestamp, now = GameUtils.TimeMgr.FakeServeUTC;
        // Then the day is another one, too.
        bool isPutBack = now < session.LastSeen - Jitter;
        if (!isPutBack) session.LastSeen = now;
        // Rounded to seconds, the day would end up to half a second before it does for the server, which would tell the old one once more.
        if (reset == 0 || now <= reset && !isPutBack || Time.UnscaledNow < session.NextDayLogin || !CanLogInAnew) return;
        // The server's clock may still show the old day.
        session.NextDayLogin = Time.UnscaledNow + DayPause;
        Login(activityGetCallback: _ =>
        {
            session.LastSeen = GameUtils.TimeMgr.FakeServeUTC;
            QevGame.Event.PushEvent(EventType.NewDay);
        });
    }

    static void Poll()
    {
        WatchDay();
        WatchJournal();
        bool connected = IsNetConnect;
        if (connected == Session.Instance.WasConnected) return;
        Session.Instance.WasConnected = connected;
        // Some buttons are only there with a network.
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
        if (connected) SendJournal();
    }

    /// <summary>Answers were lost, or the server's disk was full: nobody may ask for anything else, and a won battle would wait on.</summary>
    static void WatchJournal()
    {
        var session = Session.Instance;
        if (Time.UnscaledNow < session.NextJournal) return;
        session.NextJournal = Time.UnscaledNow + JournalPause;
        if (!CanLogInAnew || HttpNetManager.Instance.IfCacheSyncing || HttpNetManager.ShowsBoard) return;
        // Without a login he stands in the town as it was known last, which is empty for whoever has just signed in.
        if (!IsLogin || HttpNetManager.Instance.IfHaveSyncCache) SendJournal();
    }

    static void SendJournal() => TrySyncCache(static ready =>
    {
        GLog.Log("Sync cache == Success ? {0}", ready);
        if (ready) HttpNetManager.Instance.TrySyncAllCache();
    });

    sealed class Session : CInstance<Session>
    {
        public string Token = "";
        public bool IsLogin, IsSignedOut, IsSyncing, WasConnected;
        public float NextDayLogin, NextJournal;
        public long LastSeen;
    }
}
