using System.Globalization;

namespace Brimwold;

/// <summary>The settings of the whole program, its pause and its end, and the back key that quits when it is pressed twice.</summary>
public sealed class ApplicationLifecycle : Component
{
    const float BackTime = 1.5f;

    bool _isAndroidBackQuit;

    /// <summary>Runs the routines of the phases of the game.</summary>
    public static ApplicationLifecycle? Instance { get; private set; }

    /// <summary>How far the start has come.</summary>
    public static string Progress { get; private set; } = "";

    public static void TellProgress(string note) => Progress = note;

    /// <summary>The back key found nothing to close: a tip first, and the end when it comes again soon.</summary>
    public void AndroidBackClickQuitCall()
    {
        if (_isAndroidBackQuit) PlatformHelper.Platform.OnExitGame();
        else StartRoutine(DoAndroidBackClick());
    }

    /// <summary>Here no service has a connection that could be checked.</summary>
    public void TryStartCheckGameCenter() { }

    protected override void Wake()
    {
        Instance = this;
        App.Paused += ReportPause;
        App.Quitting += Quit;
        OnApplicationInit();
    }

    protected override void OnDestroy()
    {
        App.Paused -= ReportPause;
        App.Quitting -= Quit;
        Instance = null;
    }

    static void OnApplicationInit()
    {
        Log.Least = FeatureSwitches.IsDebug ? LogKind.Info : LogKind.Warning;
        GlogExtension.LogBlue("[QevFramework]AppLifecycle ====== ApplicationInit");
        QualityManager.Instance.StartUp();
        Log.LeastPrinted = FeatureSwitches.IsDebug ? LogKind.Info : LogKind.Error;
        InitPlugins();
        InitSystem();
        TellProgress("ApplicaitonLifecycle.OnApplicationInit finish");
    }

    static void InitPlugins()
    {
        GlogExtension.LogBlue("[QevFramework]AppLifecycle ====== InitPlugins");
        QevGame.Sdk.Init();
    }

    static void InitSystem()
    {
        GlogExtension.LogBlue("[QevFramework]AppLifecycle ====== InitSystem");
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        Time.Scale = GameModules.GameSpeed;
        Time.TargetFrameRate = PlatformHelper.IsSetToFrame30() ? 30 : 60;
    }

    IEnumerator<Wait> DoAndroidBackClick()
    {
        _isAndroidBackQuit = true;
        QevGame.Event.PushEvent(EventType.Tips_ShowString, MultiLanguageAssistant.GetLanguage("AndroidBackClickTips"));
        yield return Wait.RealSeconds(BackTime);
        _isAndroidBackQuit = false;
    }

    static void ReportPause(bool pause)
    {
        QevGame.Sdk.Analytics?.Track_ApplicationPause(pause);
        QevGame.Event.PushEvent(EventType.ApplicationPause, pause);
    }

    static void Quit() => QevGame.Sdk.Analytics?.Track_ApplicationQuit();
}
