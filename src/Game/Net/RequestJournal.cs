namespace Brimwold;

/// <summary>
/// Requests that the server has not decided about yet, oldest first. They survive a restart, and each account has its own, also
/// before its first login.
/// </summary>
sealed class RequestJournal
{
    const string Suffix = "_CACHEKEY";
    const string SentSuffix = "_SENT";

    /// <summary>The server remembers its answers for so many days, and would carry out once more what comes later.</summary>
    internal const int MostDays = 30;

    const char Separator = '#';

    /// <summary>Where the player's list is stored.</summary>
    internal static string Name => QevGame.User?.Account.UserId is > 0 and var id ? $"{id}{Suffix}" : Nameless;

    /// <summary>Until the game server has given him a number he is known by his sign-in on this device.</summary>
    static string Nameless => PlatformHelper.GetUUID() + PlatformHelper.Platform.channelUniqId + Suffix;

    string _name = "";
    List<string> _keys = [];

    /// <summary>Null when there is none.</summary>
    public (string Key, IMessageExtention Message)? First
    {
        get
        {
            Open();
            while (_keys is [var key, ..])
            {
                bool isOver = Prefs.GetLong(key + SentSuffix, long.MaxValue) < Utils.GetLocalTime() - MostDays * 86_400L;
                if (!isOver && Read(Prefs.GetText(key)) is { } message) return (key, message);
                GLog.LogError(isOver ? "NetworkManager == SyncCachedRequest gives up what was sent too long ago:" + key : "NetworkManager == SyncCachedRequest can't find content by key:" + key);
                Remove(key);
            }
            return null;
        }
    }

    /// <returns>The key by which the server, too, knows the request.</returns>
    public string Add(IMessageExtention message)
    {
        Open();
        string key = HttpNetManager.NewKey();
        Prefs.SetText(key, Write(message));
        _keys.Add(key);
        Save();
        // The game may be killed before the next frame.
        Prefs.SaveNow();
        GLog.Log("AppendRequestToCache:Message{0}", message.GetMessageId());
        return key;
    }

    /// <summary>From now on the server may have carried it out.</summary>
    public void MarkSent(string key)
    {
        if (Prefs.Has(key + SentSuffix)) return;
        Prefs.SetLong(key + SentSuffix, Utils.GetLocalTime());
        Prefs.SaveNow();
    }

    /// <summary>The server has said that it did not carry it out.</summary>
    public void MarkUnsent(string key)
    {
        Prefs.Delete(key + SentSuffix);
        Prefs.Save();
    }

    public bool Holds(string key) => _keys.Contains(key);

    /// <summary>Nothing happens when the account has changed meanwhile.</summary>
    public void Remove(string key)
    {
        if (!_keys.Remove(key)) return;
        Prefs.Delete(key);
        Prefs.Delete(key + SentSuffix);
        Save();
    }

    /// <summary>Turns to the account that plays now.</summary>
    void Open()
    {
        string name = Name, nameless = Nameless;
        if (name == _name) return;
        _name = name;
        _keys = Load(name);
        if (name != nameless && Load(nameless) is [_, ..] first)
        {
            _keys = [.. first, .. _keys];
            Save();
            Prefs.Delete(nameless);
        }
        GLog.Log("InitCachedRequest :{0} with {1}", name, _keys.Count);
    }

    internal static List<string> Load(string name) => [.. Prefs.GetText(name).Split(Separator, StringSplitOptions.RemoveEmptyEntries)];

    void Save()
    {
        Prefs.SetText(_name, string.Join(Separator, _keys));
        Prefs.Save();
    }

    /// <summary>The bits of the frame as digits. The token is no matter for a file: a request gets one when it is sent.</summary>
    public static string Write(IMessageExtention message)
    {
        if (message is IRequest { CommonParams: { } sender }) sender.AccessToken = "";
        return Utils.ByteArray2String(Frame.Write(message));
    }

    /// <summary>Null for anything but such digits.</summary>
    public static IMessageExtention? Read(string digits) =>
        digits.Length % 8 != 0 || digits.AsSpan().ContainsAnyExcept('0', '1') ? null : Frame.Read(Utils.String2ByteArray(digits), out _);
}
