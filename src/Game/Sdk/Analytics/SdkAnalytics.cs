using Quarn.CNUser;

namespace Brimwold;

/// <summary>
/// What the game reports about its use. A feature first notes what the coming event is about, then calls its Track method. The events
/// are kept by <see cref="TGAManager"/>; milestones are told to <see cref="MMPManager"/> too.
/// </summary>
public sealed partial class SdkAnalytics
{
    const string InstalledKey = "app_install";

    static TGAManager Client => TGAManager.Instance;
    static MMPManager Milestones => MMPManager.Instance;

    /// <summary>When the player came back last, and how long he stayed the time before.</summary>
    long _focusedSince = Time.Clock.GetTimestamp();
    TimeSpan? _playTime;

    /// <summary>How the player signs in.</summary>
    public string ChosenChannel { get; set; } = "";

    public void Init()
    {
        Client.Init();
        Milestones.Init();
    }

    /// <summary>What is known of the player has changed.</summary>
    public void UpdateUserData() => Client.UpdateUserData();

    public void Track_AppStart(bool resume_from_background)
    {
        Send("app_start", Equipment(), new { resume_from_background }, Wallet(), Days());
        Milestones.send_app_start(resume_from_background);
    }

    public void Track_First_Active() => Send("first_active");

    public void Track_Sdk_Login(ulong userId)
    {
        Client.Login(userId);
        Milestones.login(userId);
        RangerWarrper.Instance.Login(userId);
    }

    /// <summary>The sign-in page is shown. Whoever has an account on this device was here before.</summary>
    public void Track_First_Open()
    {
        if (UserAccoutManager.Instance.AccountHistory.channelList.Count > 0)
        {
            SdkRelay.IsFirstOpen = 1;
            MMPManager.remarkFirstActive();
        }
        SdkRelayLog.Log($"--- track first open isFirst={SdkRelay.IsFirstOpen == 1}");
        MMPManager.checkFirstActive();
        if (SdkRelay.IsFirstOpen == 1) return;
        SdkRelay.IsFirstOpen = 1;
        Send("first_open");
    }

    public void Track_Cn_Login(string step) => Send("cnlogin_official", new { step, login_choose = ChosenChannel });
    public void Track_Cn_Login(string step, string result) => Send("cnlogin_official", new { step, login_choose = ChosenChannel, result });

    /// <summary>A stored sign-in was refused.</summary>
    public void Track_Cn_Login_Failed(string step, string result, int login_error_code, UserAccount account) => Send("cnlogin_official", new
    {
        step, login_choose = ChosenChannel, login_try_uid = account.UID, login_error_code, login_server = BuildSettings.AccountServerUrl,
        login_is_debug = FeatureSwitches.IsDebug, login_try_channel = account.LoginChannel, result,
    });

    /// <summary>The player proves his age.</summary>
    /// <param name="result">Null while there is none.</param>
    public void Track_Cn_Verify(string step, string? result = null) => Send("Verified", new { step, result });

    public void Track_Log_in(int log_step, string error_code)
    {
        Send("log_in", new { log_step, error_code = error_code == "" ? null : error_code });
        Milestones.send_log_in(log_step);
    }

    /// <summary>Only once after the game was installed.</summary>
    public void Track_App_Install()
    {
        if (Prefs.Has(InstalledKey)) return;
        Prefs.SetInt(InstalledKey, 0);
        Send("app_install");
        Milestones.send_app_install();
    }

    public void Track_ApplicationPause(bool pause)
    {
        if (pause)
        {
            _playTime = Time.Clock.GetElapsedTime(_focusedSince);
            TellEnd();
            return;
        }
        (_focusedSince, _playTime) = (Time.Clock.GetTimestamp(), null);
        Track_AppStart(true);
    }

    /// <summary>Whoever leaves in the middle of a battle has ended it.</summary>
    public void Track_ApplicationQuit()
    {
        if (GameModules.IsInBattle)
        {
            SetGameEndType(EGameEndType.KillApp);
            Track_Game_End();
        }
        TellEnd();
        Send("app_quit");
    }

    public void Track_OpenWindow(string windowid) => Send("open_window", new { windowid });

    public void Track_Guide(int guide_id, int guide_sub_id, string step)
    {
        Send("guide", new { guide_id, guide_sub_id, step });
        Milestones.send_guide(guide_id, step);
    }

    public void Track_Rate(string step, int rate) => Send("rate", new { step, rate });
    public void Track_Dev_Step(string step) => Send("dev_step", new { step });

    /// <summary>The server has acted against the account.</summary>
    public void Track_Cheat(string source, string step) => Send("cheat", new { source, step });

    void TellEnd() => Send("app_end", Equipment(), new { duration = (int)(_playTime ?? Time.Clock.GetElapsedTime(_focusedSince)).TotalSeconds }, Wallet(), Days());

    static void Send(string name, params object[] properties) => Client.Track(name, properties);
}
