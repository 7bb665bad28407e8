namespace Brimwold;

/// <summary>Gets everything ready behind the moving bar.</summary>
public sealed partial class GameLogicStartLoading : GameLogicStrategy
{
    const int EnterStep = 5, MostAtLogin = 90, AlmostFull = 96;
    const float EnterPause = .03f;

    bool _isReady;

    public GameLogicState GetStrategyType() => GameLogicState.StartLoading;

    public void EnterAfter()
    {
        GLog.Log("GameLogicStartLoading.EnterAfter");
        if (ApplicationLifecycleLoadingPanel_CN.Instance is not { } panel) return;
        panel.SetIsShowButton(false);
        panel.SetIsShowSlider(true);
        GlogExtension.LogBlue("[QevFramework]GameLogicStartLoading.Enter");
        ApplicationLifecycle.Instance!.StartRoutine(_isReady ? LogIn(panel, EnterStep) : StartLoadingInit(panel));
    }

    IEnumerator<Wait> StartLoadingInit(ApplicationLifecycleLoadingPanel_CN panel)
    {
        panel.SetLoadingPercent(5);
        panel.SetStep(StartLoadingStep.eStartUp);
        yield return Wait.Frame;
        panel.SetStep(StartLoadingStep.eDownloadResources);
        bool isS3Finish = false;
        S3SendMgr.Instance.Send(() => isS3Finish = true);
        yield return Wait.Until(() => isS3Finish);
        panel.SetStep(StartLoadingStep.eInit);
        yield return Wait.Frame;
        TableManager.Instance.Init();
        yield return Wait.Frame;
        DataCenter.Instance.LoadAll();
        QevGame.UI.LoadPanelTable();
        BrimwoldOutside.InitData();
        yield return Wait.Frame;
        int percent = 10;
        panel.SetLoadingPercent(percent);
        NetworkManager.Init();
        RegisterEffects();
        _isReady = true;
        yield return Wait.Frame;
        ApplicationLifecycle.Instance!.StartRoutine(LogIn(panel, percent));
    }

    /// <summary>All that is left to do when the player comes back after logging out.</summary>
    static IEnumerator<Wait> LogIn(ApplicationLifecycleLoadingPanel_CN panel, int percent)
    {
        panel.SetStep(StartLoadingStep.eLogin);
        bool finish = false;
        // Without the server the player goes on with what was known last.
        NetworkManager.Login(_ => NetworkManager.TrySyncCache(_ => finish = true), _ => finish = true,
            activityGetErrorCallback: static _ => GLog.LogError("StartLoading Login Activity Get Activity Failed"));
        while (!finish)
        {
            panel.SetLoadingPercent(percent = Math.Min(percent + 1, MostAtLogin));
            yield return Wait.Frame;
        }

        panel.SetStep(StartLoadingStep.eEnterGame);
        while (percent < AlmostFull)
        {
            percent += EnterStep;
            panel.SetLoadingPercent(percent);
            yield return Wait.Seconds(EnterPause);
        }
        panel.SetLoadingPercent(100);
        yield return Wait.Seconds(EnterPause);
        ApplicationLifecycle.Instance!.TryStartCheckGameCenter();
        GlogExtension.LogBlue("StartLoadingInit===========Finish");
        GameLogicManager.Instance.ChangeStrategy(GameLogicState.Outside, true);
    }
}
