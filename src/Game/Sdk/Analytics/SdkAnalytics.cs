using System.Text.Json;

namespace Brimwold;

/// <summary>
/// What the game reports about its use. A feature first notes what the coming event is about, then calls its Track method. There is no
/// service that collects events: they go to the log of the platform's services.
/// </summary>
public sealed partial class SdkAnalytics
{
    const string InstalledKey = "app_install";

    /// <summary>How the player signs in.</summary>
    public string ChosenChannel { get; set; } = "";

    /// <summary>What is known of the player has changed.</summary>
    public void UpdateUserData() { }

    public void Track_AppStart(bool resume_from_background) => Send("app_start", new { resume_from_background });
    public void Track_StartLoading() => Send("app_start_loading");
    public void Track_First_Active() => Send("first_active");
    public void Track_Sdk_Login(ulong userId) => Send("sdk_login", new { userId });
    public void Track_Cn_Login(string step) => Send("cnlogin_official", new { step, login_choose = ChosenChannel });
    public void Track_Cn_Login(string step, string result) => Send("cnlogin_official", new { step, login_choose = ChosenChannel, result });
    public void Track_Log_in(int log_step, string error_code) => Send("log_in", new { log_step, error_code });

    /// <summary>Only once after the game was installed.</summary>
    public void Track_App_Install()
    {
        if (Prefs.Has(InstalledKey)) return;
        Prefs.SetInt(InstalledKey, 0);
        Send("app_install");
    }

    public void Track_ApplicationPause(bool pause)
    {
        if (pause) Send("app_end");
        else Track_AppStart(true);
    }

    public void Track_ApplicationQuit()
    {
        Send("app_end");
        Send("app_quit");
    }

    public void Track_OpenWindow(string windowid) => Send("open_window", new { windowid });
    public void Track_Guide(int guide_id, int guide_sub_id, string step) => Send("guide", new { guide_id, guide_sub_id, step });
    public void Track_Rate(string step, int rate) => Send("rate", new { step, rate });
    public void Track_Dev_Step(string step) => Send("dev_step", new { step });

    /// <summary>The server has acted against the account.</summary>
    public void Track_Cheat(string source, string step) => Send("cheat", new { source, step });

    static void Send(string name, object? properties = null)
    {
        if (FeatureSwitches.IsDebug) SdkRelayLog.Log($"event {name} {(properties == null ? "" : JsonSerializer.Serialize(properties, Json.Format))}");
    }
}
