using Proto.User;

namespace Brimwold;

/// <summary>Gets everything ready behind the moving bar.</summary>
public sealed partial class GameLogicStartLoading : GameLogicStrategy
{
    const int PercentAtLogin = 75, MostAtLogin = 90, EnterStep = 5, AlmostFull = 96;

    /// <summary>While the server is waited for.</summary>
    const int PercentPerSecond = 10;
    const int LoginFailed = -1;
    const float EnterPause = .03f;

    /// <summary>Large ones that the player sees soon.</summary>
    static readonly string[] FirstWindows =
    [
        "UI/Window/MainUIPanel", "UI/Window/InGameBattle", "UI/Window/InGameSkillLearn", "UI/Window/Joystick", "UI/Window/InGameExpBar",
        "UI/Window/InGameBossHp", "Game/UI/HealthBar",
    ];

    /// <summary>What the player reads when he comes in without the server.</summary>
    static ETips _failure;

    /// <summary>Tables and records are there; whoever comes back after logging out has only to log in.</summary>
    bool _isReady;

    /// <summary>Until the next phase is on its way: this one is still the current one for two more frames then.</summary>
    bool _stays;

    Routine? _start, _login;

    /// <summary>Each sign-in has a new one.</summary>
    static ApplicationLifecycleLoadingPanel_CN? Panel => ApplicationLifecycleLoadingPanel_CN.Instance;

    public GameLogicState GetStrategyType() => GameLogicState.StartLoading;

    public void EnterAfter()
    {
        GLog.Log("GameLogicStartLoading.EnterAfter");
        _stays = true;
        if (Panel is not { } panel) return;
        panel.SetIsShowButton(false);
        panel.SetIsShowSlider(true);
        GlogExtension.LogBlue("[QevFramework]GameLogicStartLoading.Enter");
        PlayerPrefsManager.Instance.SetPrivacyAgreed(true);
        if (_isReady) _login = ApplicationLifecycle.Instance!.StartRoutine(LogIn(panel, static _ => { }, GoAfterLogOut));
        // For whoever has signed out and in again meanwhile it goes on.
        else _start ??= ApplicationLifecycle.Instance!.StartRoutine(StartLoadingInit());
    }

    /// <summary>Whoever signs out meanwhile is not led on.</summary>
    public void BeforeEnterNextStratgy()
    {
        _stays = false;
        _login?.Stop();
    }

    IEnumerator<Wait> StartLoadingInit()
    {
        // The main screen finds them ready.
        Pictures.Preload("backgrounds/Page_Battle", "mainui", "uicommon");
        foreach (var path in FirstWindows) Assets.LoadAsync<Template>(path);
        Assets.LoadAsync<Skeleton>("Game/Customizer/Hero");
        Panel?.SetLoadingPercent(10);
        Panel?.SetStep(StartLoadingStep.eStartUp);
        yield return Wait.Frame;
        Report(1);
        QevGame.Sdk.Analytics?.Track_App_Install();
        Report(10);
        Panel?.SetStep(StartLoadingStep.eDownloadResources);
        bool isS3Finish = false;
        S3SendMgr.Instance.Send(() => isS3Finish = true);
        yield return Wait.Until(() => isS3Finish);
        Panel?.SetLoadingPercent(40);
        Panel?.SetStep(StartLoadingStep.eInit);
        yield return Wait.Frame;
        TableManager.Instance.Init();
        yield return Wait.Frame;
        DataCenter.Instance.LoadAll();
        QevGame.UI.LoadPanelTable();
        LoginActivityManager.Instance.Init();
        QevGame.Sdk.Analytics?.Track_AppStart(false);
        Report(20);
        BrimwoldOutside.InitData();
        BattleManager.InitData();
        GuideManager.Instance.InitGuideData();
        yield return Wait.Frame;
        Report(30);
        NetworkManager.Init();
        QuarnMailManager.Instance.Init();
        Report(40);
        RegisterEffects();
        Report(50);
        _isReady = true;
        yield return Wait.Frame;
        ApplicationLifecycle.Instance!.StartRoutine(PrepareFirst());
        if (_stays && Panel is { } panel)
            _login = ApplicationLifecycle.Instance!.StartRoutine(LogIn(panel, static step => Report(step), GoAfterStart));
    }

    /// <summary>One thing in a frame, while the server is waited for.</summary>
    static IEnumerator<Wait> PrepareFirst()
    {
        BattleManager.PrepareFirst();
        yield return Wait.Frame;
        foreach (var path in FirstWindows)
        {
            Assets.Load<Template>(path)?.Prepare();
            yield return Wait.Frame;
        }
    }

    /// <param name="report">Hears how far the player gets.</param>
    /// <param name="go">Leads him on; gets null when the server did not answer.</param>
    static IEnumerator<Wait> LogIn(ApplicationLifecycleLoadingPanel_CN panel, Action<int> report, Action<UserLoginResponse?> go)
    {
        int percent = PercentAtLogin;
        panel.SetLoadingPercent(percent);
        panel.SetStep(StartLoadingStep.eLogin);
        AccountSteps.TakeRecords();
        bool finish = false;
        UserLoginResponse? player = null;
        // Without the server the player goes on with what was known last.
        NetworkManager.Login(answer =>
        {
            player = answer;
            NetworkManager.TrySyncCache(_ =>
            {
                report(70);
                finish = true;
            });
        }, error =>
        {
            Report(LoginFailed, $"{error?.Code ?? 0}");
            _failure = error?.Code == Const.ErrorCode.ServerDisk ? ETips.Disk_Failure : ETips.Tips_NetError;
            finish = true;
        }, activityGetErrorCallback: static _ => GLog.LogError("StartLoading Login Activity Get Activity Failed"));
        report(80);
        while (!finish)
        {
            percent = Math.Min(percent + Math.Max((int)(Time.UnscaledDelta * PercentPerSecond), 1), MostAtLogin);
            panel.SetLoadingPercent(percent);
            yield return Wait.Frame;
        }

        panel.SetStep(StartLoadingStep.eEnterGame);
        while (percent < AlmostFull)
        {
            percent += EnterStep;
            panel.SetLoadingPercent(percent);
            yield return Wait.RealSeconds(EnterPause);
        }
        panel.SetLoadingPercent(100);
        yield return Wait.RealSeconds(EnterPause);
        report(90);
        ApplicationLifecycle.Instance!.TryStartCheckGameCenter();
        Report(100);
        go(player);
    }

    static void GoAfterStart(UserLoginResponse? player)
    {
        GlogExtension.LogBlue("StartLoadingInit===========Finish");
        if (VideoPanel.IsSeen) GoToMainScreen(player);
        else QevGame.UI.OpenUI(WindowID.VideoPanel);
    }

    static void GoAfterLogOut(UserLoginResponse? player)
    {
        GlogExtension.LogBlue("StartLoadingLoginOnly===========Finish");
        // Somebody new sees the story at the next start.
        if (player is { IsNewUser: true }) VideoPanel.IsSeen = false;
        // The main screen would open where the last player came home.
        GameDataHub.Mode.Forget();
        GoToMainScreen(player);
    }

    static void GoToMainScreen(UserLoginResponse? player)
    {
        GameLogicManager.Instance.ChangeStrategy(GameLogicState.Outside, true);
        if (player == null) QevGame.Event.PushEvent(EventType.Tips_ShowEnum, _failure);
    }

    /// <summary>How far players get.</summary>
    static void Report(int step, string error = "") => QevGame.Sdk.Analytics?.Track_Log_in(step, error);
}
