namespace Brimwold;

// Requests that must arrive are sent from the journal, and stay there until the server has decided about them.
public sealed partial class HttpNetManager
{
    /// <summary>The server may decide otherwise later.</summary>
    static readonly HashSet<int> Passing =
    [
        DefaultErrorCode, ErrorCodeConnectionError, ErrorCodeProtocolError, ErrorCodeProtocolDataProcessingError,
        StaleNumber, Const.ErrorCode.AccessTokenError,
        Const.ErrorCode.ServerMaintain, Const.ErrorCode.ServerException, Const.ErrorCode.ServerMaintaining, Const.ErrorCode.ServerRequestTooOften,
        Const.ErrorCode.ServerDisk,
    ];

    readonly RequestJournal _journal = new();

    /// <summary>Who asked for what is in the journal, by its keys. After a restart nobody does.</summary>
    readonly Dictionary<string, Action<IAnswer?>> _askers = [];

    /// <summary>Those that come after it; they hear whether it is empty.</summary>
    readonly List<Action<bool>> _waiting = [];

    /// <summary>The server could not write what the journal sent last. All that waits behind it waits for the disk.</summary>
    bool _waitsForDisk;

    /// <summary>The journal is being sent.</summary>
    public bool IfCacheSyncing { get; private set; }

    public bool IfHaveSyncCache => _journal.First != null;

    /// <summary>This code is no last word: who asks again may get another answer.</summary>
    public static bool MayPass(int code) => Passing.Contains(code);

    public static string NewKey() => Guid.NewGuid().ToString("N");

    /// <summary>Sends what has waited; false when there is nothing, or when it is on its way already.</summary>
    public bool TrySyncAllCache()
    {
        if (IfCacheSyncing || !IfHaveSyncCache) return false;
        SyncCachedRequest();
        return true;
    }

    /// <summary>Whatever has waited longer goes first.</summary>
    void SendInOrder(IMessageExtention message, Action<IAnswer> finish, bool ifCache)
    {
        void Fail() => finish(PackageFactory.CreateErrorMessage(message, DefaultErrorCode));
        if (ifCache) _askers[_journal.Add(message)] = answer =>
        {
            if (answer == null) Fail();
            else finish(answer);
        };
        else _waiting.Add(sent =>
        {
            if (sent && NetworkManager.IsNetConnect) Ask(message, NewKey(), finish);
            else Fail();
        });
        if (!IfCacheSyncing) SyncCachedRequest();
    }

    /// <summary>One after the other, until nothing is left or the server cannot decide now.</summary>
    void SyncCachedRequest()
    {
        IfCacheSyncing = true;
        if (_journal.First is not var (key, message)) EndSync(true);
        else if (!NetworkManager.IsNetConnect) EndSync(false);
        else
        {
            _journal.MarkSent(key);
            // It is his own journal, also when he has signed in another way.
            if (message is IRequest { CommonParams: { } sender }) sender.AccountId = PlatformHelper.Platform.channelUniqId;
            Ask(message, key, answer => OnDecided(key, answer));
        }
    }

    void OnDecided(string key, IAnswer answer)
    {
        _waitsForDisk = answer.Code == Const.ErrorCode.ServerDisk;
        if (_waitsForDisk) _journal.MarkUnsent(key);
        if (MayPass(answer.Code))
        {
            EndSync(false);
            return;
        }
        if (answer.Code != 0) GLog.LogError("SyncCachedRequest SendWebRequest {0} Fail One as Code is [{1}] will discard", key, answer.Code);
        _journal.Remove(key);
        if (_askers.Remove(key, out var asker)) Tell(asker, answer);
        else QevGame.Event.PushEvent(EventType.CurrencyUpdate);
        SyncCachedRequest();
    }

    void EndSync(bool sent)
    {
        IfCacheSyncing = false;
        var (askers, waiting) = (_askers.Values.ToArray(), _waiting.ToArray());
        _askers.Clear();
        _waiting.Clear();
        foreach (var asker in askers) Tell(asker, null);
        foreach (var next in waiting) Tell(next, sent);
    }

    /// <summary>What one of them throws must not keep the others waiting.</summary>
    static void Tell<T>(Action<T> asker, T news)
    {
        try { asker(news); }
        catch (Exception e) { Log.Exception(e); }
    }
}
