namespace Brimwold;

/// <summary>
/// Keeps between two runs what is too small for a record: what was chosen on this device, what the server told last, counters and marks.
/// The keys are the same for all accounts; another account begins with <see cref="ResetAllPrefs"/>.
/// </summary>
public sealed partial class PlayerPrefsManager : SingleClass<PlayerPrefsManager>
{
    /// <summary>Number of the <see cref="LanguageType"/>; -1 until one is chosen.</summary>
    public PrefsInt Language { get; } = new("language", -1);

    public PrefsBool Music { get; } = new("music", true);
    public PrefsBool Sound { get; } = new("sound", true);
    public PrefsBool Vibration { get; } = new("vibration", true);

    // What stands on the player's pass. Each account has its own.
    public static int Portrait
    {
        get => Prefs.GetInt(OfPlayer("portrait"), Const.Portrait.PortraitDefaultId);
        set => Prefs.SetInt(OfPlayer("portrait"), value);
    }

    public static int PortraitFrame
    {
        get => Prefs.GetInt(OfPlayer("portraitFrame"), Const.Portrait.PortraitFrameDefaultId);
        set => Prefs.SetInt(OfPlayer("portraitFrame"), value);
    }

    /// <summary>What he calls himself; empty until he does.</summary>
    public static string PlayerName
    {
        get => Prefs.GetText(OfPlayer("playerName"));
        set => Prefs.SetText(OfPlayer("playerName"), value);
    }

    static string OfPlayer(string key) => $"{key}{GameDataHub.User.Account.UserId}";

    public PrefsBool IfShowGdpr { get; } = new("Key_IfShowGdpr");

    /// <summary>The last switches of the makers, as JSON.</summary>
    public PrefsString QuarnCloudConfigJson { get; } = new("Key_QuarnCloudConfigJson");

    public PrefsString HotFixVersion { get; } = new("HotFixVersion");

    /// <summary>The list of changed tables that was applied last.</summary>
    public EncryptedStringPref ExcelList { get; } = new("Aws_ExcelList");

    public EncryptedStringPref ChannelLoginId { get; } = new("mChannelLoginID");
    public EncryptedStringPref ChannelLoginId2 { get; } = new("mChannelLoginID2");

    /// <summary>Forgets all that belongs to the account.</summary>
    public void ResetAllPrefs()
    {
        foreach (var value in new PrefsValueBase[]
        {
            _ifReadBillBoard, _battleTransId, _resumeTimes,
            _equipServerConfig, _equipWearConfig, _equipScrollConfig,
            _shopDailyStoreConfig, _shopChapterBoxData, _shopDiamondBoxConfig, _shopTenBoxConfig, _shopRechargeDiamondConfig,
            _systemUnlockServerConfig, _achievementRedDot, _piggyUnlockToShow, _piggyNewToShow, _offlineReceiveTime,
            _gameModeNumber, _firstPayRewardCountdown, _privacyAgreed, ScoreIsOpen, ScoreIsAlreadyOpen,
        }) value.Reset();
        // The stored one stays until the next login.
        _systemMask.Value = 0;
        ClearAdjustTracks();
        ClearLimitGifts();
        ClearAdverts();
        ClearDropDowns();
    }
}
