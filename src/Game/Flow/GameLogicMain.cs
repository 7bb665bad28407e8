/*
 * Runs the main screen as one phase of the game, building it on arrival and taking it down on
 * leaving. GameLogicManager calls Enter while the phase before is still current, then that phase's
 * Exit, then EnterAfter here, where nearly all the work lies. EnterAfter and Exit share the event
 * receivers and _tips. A change from this phase to itself runs Exit and then EnterAfter on the
 * same object, so what one adds the other must take back.
 */
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>The main screen, between the battles.</summary>
public sealed class GameLogicMain : GameLogicStrategy
{
    /// <summary>The main screen needs a moment until it can be seen.</summary>
    const float LoadingPanelStays = .1f;
    const float FadeTime = .3f;

    /// <summary>Where the parts of the town's waltz begin. Whoever comes home often does not always hear the same one.</summary>
    static readonly float[] Verses = [0, 1 / 3f, 1 / 2f, 5 / 6f];

    static readonly (int Id, EventDelegate Receiver)[] Receivers =
    [
        (EventType.Network_TryLogin, static _ => NetworkManager.TryLogin()),
        (EventType.MainLimitGiftCheck, static _ => LimitGiftManager.Instance.TryShowValidGift()),
        (EventType.Tips_SetParent, static _ => GLog.LogError("GameLogicMain.onEvent.Tips_SetParent should not receive.")),
        (EventType.MainUI_JumpUpBoxAd, static _ => ForgetRewardAdvert()),
    ];

    MainTipsManager? _tips;
    /// <summary>
    /// Grows by one with each EnterAfter and picks the verse by remainder: arrivals 1 to 4 start at
    /// 0, 1/3, 1/2 and 5/6, the fifth at 0 again. GameLogicManager keeps this object, so the count
    /// outlasts a battle.
    /// </summary>
    int _homecomings;

    public GameLogicState GetStrategyType() => GameLogicState.Outside;

    public void Enter() => GlogExtension.LogBlue("[QevFramework]GameLogicMain Enter");

    public void EnterAfter()
    {
        if (ApplicationLifecycleLoadingPanel_CN.Instance.Alive()) Afterimage.Leave(FadeTime);
        QevGame.Event.AddReceivers(Receivers);
        QevGame.Sound?.PlayMusicNormal(Constant.MainPanelDefaultMusicId, MusicPlayLayer.Main, true, Verses[_homecomings++ % Verses.Length]);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        QevGame.UI.ShowCurrency();
        QevGame.Event.PushEventDelay(EventType.MainLimitGiftCheck);
        GLog.Log("GameLogicMain.EnterAfter");
        _tips = new();
        _tips.Init();
        WindowNavigator.HideTransition();
        if (BrimwoldOutside.mainMenuEntered)
        {
            ApplicationLifecycleLoadingPanel_CN.DestroyInstance();
            return;
        }
        BrimwoldOutside.mainMenuEntered = true;
        // The panel is handed over now, so the routine removes this one even if Instance names
        // another once the waits are over.
        ApplicationLifecycle.Instance!.StartRoutine(RemoveLater(ApplicationLifecycleLoadingPanel_CN.Instance));
    }

    public void Exit()
    {
        QevGame.Sound?.MusicStop(MusicPlayLayer.Main);
        Prefs.Save();
        QevGame.UI.CloseAllUI();
        GLog.Log("GameLogicMain.Exit");
        _tips?.DeInit();
        _tips = null;
        QevGame.Event.RemoveReceivers(Receivers);
    }

    public void OnAndroidBack()
    {
        // Quitting comes into question only when HandleBackButton returns false.
        if (!QevGame.UI.HandleBackButton()) ApplicationLifecycle.Instance?.AndroidBackClickQuitCall();
    }

    static IEnumerator<Wait> RemoveLater(ApplicationLifecycleLoadingPanel_CN? panel)
    {
        yield return Wait.RealSeconds(LoadingPanelStays);
        yield return WindowNavigator.UntilWhole();
        if (panel.Alive()) panel.Node.Destroy();
    }

    /// <summary>The player has gone past it.</summary>
    static void ForgetRewardAdvert()
    {
        if (IAPRewardManager.Instance.Data is { } thanks) QevGame.UI.RemoveDelayedPop(UILayerMode.eMain, thanks.GetAdPanelWindowId());
    }
}
