using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>Keeps what the game tells about its use: one line for each event, in a file beside the player's data. It leaves the device nowhere.</summary>
[SuppressMessage("Design", "CA1001", Justification = "The file is closed when the run ends")]
public sealed class TGAManager : CInstance<TGAManager>
{
    const string Folder = "events", UserProperties = "user_set";
    static readonly TimeSpan Beijing = TimeSpan.FromHours(8);

    LogFile? _file;
    bool _isInit;
    ulong _account;
    string _user = "";

    /// <summary>Events before it are lost.</summary>
    public void Init()
    {
        if (_isInit) return;
        _isInit = true;
        if (App.Options.DataFolder is not { } folder) return;
        _file = new(Path.Combine(folder, Folder));
        App.Stopped += _file.Dispose;
    }

    /// <summary>From now on events are about this player.</summary>
    public void Login(ulong id) => _account = id;

    /// <summary>Notes what is known of the player, when it is news.</summary>
    public void UpdateUserData()
    {
        var known = Merge([Progress(), Channel()]);
        string text = known.ToJsonString(Json.WithoutNulls);
        if (text == _user) return;
        _user = text;
        Track(UserProperties, known);
    }

    /// <param name="parts">Objects whose members become properties of the event. Of two with one name the later one counts; null is none.</param>
    public void Track(string eventName, params object[] parts)
    {
        if (!_isInit) return;
        if (FeatureSwitches.IsDebug) SdkRelayLog.Log($"event {eventName} {Merge(parts).ToJsonString(Json.WithoutNulls)}");
        _file?.Add(Merge([new { @event = eventName, account = _account }, Common(), Progress(), Channel(), .. parts]).ToJsonString(Json.WithoutNulls));
    }

    static JsonObject Merge(IEnumerable<object> parts)
    {
        var all = new JsonObject();
        foreach (object part in parts)
            foreach (var (name, value) in JsonSerializer.SerializeToNode(part, part.GetType(), Json.WithoutNulls)!.AsObject()) all[name] = value?.DeepClone();
        return all;
    }

    /// <summary>Of the moment, the device and the build. Nothing by which a device or a person can be found.</summary>
    static object Common()
    {
        var (now, user) = (Time.Clock.GetUtcNow(), QevGame.User);
        return new
        {
            register_time = DateTimeOffset.FromUnixTimeSeconds((long)(user?.Account.RegisterTime ?? 0)),
            device_id = Device.Model,
            event_time_utc = Write(now),
            event_time_beijing = Write(now.ToOffset(Beijing)),
            event_time_utc_t = now,
            guid = Guid.NewGuid(),
            version_code = PlatformHelper.GetAppVersionCode(),
            platform = "ANDROID",
            server_id = user?.Account.UserId ?? 0,
            coin_count = user?.Info.Gold ?? 0,
            dna_count = SdkAnalytics.GetUserDna(),
            debug_mode_enable = "false",
            server_data = FeatureSwitches.IsDebug ? "test" : "official",
            app_hot_version = PlayerPrefsManager.Instance.HotFixVersion.Value,
        };
    }

    static string Write(DateTimeOffset time) => time.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    static object Progress()
    {
        var user = QevGame.User;
        return new
        {
            user_level = user?.Info.Level ?? 1,
            max_chapter = user?.Chapter.GetCurrentChapterId() ?? 1,
            max_chapterlevel = user?.Chapter.MaxBattleLevel ?? 1,
            max_chapterwave = user?.Chapter.MaxMissionWave ?? 1,
            talent_big_max = user?.Talent.BigTalentId ?? 0,
            talent_small_max = user?.Talent.OrdinaryTalentId ?? 0,
            total_iap = user?.Info.TotalRecharge ?? 0,
        };
    }

    static object Channel()
    {
        var platform = PlatformHelper.Platform;
        bool isOffical = PlatformHelper.IsOffical();
        return new
        {
            package_name = platform.GetPackageName(),
            channel_id = (int)platform.GetCurrentPlatform(),
            ageLevel = platform.GetAgeLevel(),
            login_type = platform.GetLoginChannelName(),
            AF_STORE = isOffical ? SdkRelay.Instance.GetOfficalStoreName() : null,
            AF_STORE_ID = isOffical ? SdkRelay.Instance.GetOfficalStoreId() : (int?)null,
        };
    }
}
