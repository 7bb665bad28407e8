/*
 * Runs the battle page by passing show, close, language changes and frame updates on to the button
 * lists, the offline earnings, the mission box and the game mode display, as far as each needs
 * them. While the page is shown, a table of receivers ties events to the part they redraw. The
 * game mode display is created on the first refresh and then kept; it gets OnStartClick, which
 * checks whether a battle may begin and leads into it.
 */
using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>The page on which a battle begins, with all the buttons around it.</summary>
public sealed partial class MainUIPageBattle : MainUIPageBase
{
    const string DailyTarget = "DailyMissionUnlock";

    public Node GameModeUIRoot = null!;
    public MissionBoxCtrl m_missionBoxCtrl = null!;
    public MainUIPersonalSettingCtrl PersonalSettingCtrl = null!;
    public MainUIOfflineEarningsCtrl offlineEarnings = null!;
    public ButtonCtrl DailyActiveChangeBtn = null!, ButtonSetting = null!, ButtonMail = null!;
    public RedNodeCtrl DailyActiveRedNode = null!, RedNodeMail = null!;

    /// <summary>Where the daily missions are, for what flies there.</summary>
    public Node DailyActiveUnlockObj = null!;
    public Brimwold.UI.DropDownListCtrl LeftCtrl = null!, RightCtrl = null!;

    /// <summary>
    /// Kept as one array so that OnClose removes the same delegates that OnShow added; lambdas
    /// written anew there would not be equal to them.
    /// </summary>
    readonly (int Id, EventDelegate Receiver)[] _receivers;
    MainUIGameModeBase? _gameModeUI;

    /// <summary>
    /// Filled in the constructor because the lambdas use members of this page, which a field
    /// initializer may not do.
    /// </summary>
    public MainUIPageBattle() => _receivers =
    [
        (EventType.MainUIIcon_Refresh, _ => RefreshButtons()),
        (EventType.UIMain_UpdateRedNode, _ => RefreshButtons()),
        (EventType.MainMail_Update, _ => RefreshMailRedDot()),
        (EventType.DailyChapterTipRedNodeRefresh, _ => RefreshDailyMission()),
        (EventType.UIMainRefresh, _ => _gameModeUI?.Refresh()),
        (EventType.UIMainRefreshMode, _ => RefreshGameMode()),
        (EventType.UI_UpdatePersonalSettings, _ => PersonalSettingCtrl.OnRefresh(true)),
    ];

    public override void OnInit()
    {
        m_missionBoxCtrl.OnInit();
        DailyActiveChangeBtn.onClick = () => QevGame.UI.OpenUI(WindowID.DailyMissionPanel);
        ButtonSetting.onClick = () => QevGame.UI.OpenUI(WindowID.SettingUIPanel);
        ButtonMail.onClick = () => QevGame.UI.OpenUI(WindowID.MailUIPanel);
        RedNodeMail.SetType(RedNodeType.eWarning);
        DailyActiveRedNode.SetType(RedNodeType.eWarning);
    }

    public override void OnShow()
    {
        QevGame.Event.AddReceivers(_receivers);
        // Also those that are hidden: they may have something to show later.
        LeftCtrl.Init();
        // Both lists and the offline earnings are set up at each show and undone in OnClose, so
        // the calls must stay in pairs.
        RightCtrl.Init();
        offlineEarnings.Init();
        RefreshButtons();
        RefreshMailRedDot();
        RefreshGameMode();
        // Must follow RefreshGameMode, which creates the display on the first show. Called
        // earlier, it would find null, and the vitality receiver and the start button's guide
        // target would be missing.
        _gameModeUI?.OnShow();
        // Restarts the 0.8 seconds in which OnStartClick ignores taps.
        DelayStart();
        m_missionBoxCtrl.OnShow();
        StartRoutine(RecordIconPositions());
        QevGame.Event.PushEvent(EventType.MainUI_CarnivalIcon_RefreshRedNode);
    }

    public override void OnClose()
    {
        m_missionBoxCtrl.OnClose();
        LeftCtrl.DeInit();
        RightCtrl.DeInit();
        offlineEarnings.DeInit();
        _gameModeUI?.OnClose();
        QevGame.Event.RemoveReceivers(_receivers);
        // Done even if the daily missions were closed and RefreshDailyMission had registered
        // nothing.
        GuideManager.Instance.UnregisterTarget(DailyTarget);
    }

    public override void OnLanguageChange()
    {
        LeftCtrl.OnLanguageChange();
        RightCtrl.OnLanguageChange();
        m_missionBoxCtrl.OnLanguageChange();
        _gameModeUI?.OnLanguageChange();
        offlineEarnings.OnLanguageChange();
    }

    public override void OnUpdate()
    {
        LeftCtrl.OnUpdate(Time.Delta);
        RightCtrl.OnUpdate(Time.Delta);
        offlineEarnings.OnUpdate(Time.Delta);
    }

    void RefreshButtons()
    {
        LeftCtrl.Refresh();
        RightCtrl.Refresh();
        RefreshOfflineEarnings();
        RefreshDailyMission();
        // The server may have heard of his last battle only now.
        m_missionBoxCtrl.Refresh();
        // Writes the chapter texts again from the stored id, so that progress made meanwhile
        // appears without reading the selection anew.
        _gameModeUI?.OnLanguageChange();
    }

    void RefreshGameMode()
    {
        // If creation yields null, the field stays null and the next refresh tries again. Once it
        // succeeds, click and OnInit are set up a single time and later calls only refresh.
        if (_gameModeUI == null && UIResourceCreator.GetUIComponent<MainUIGameModeBase>("UI/MainUI/GameModeMainMission", GameModeUIRoot) is { } mode)
        {
            _gameModeUI = mode;
            mode.SetStartClick(OnStartClick);
            mode.OnInit();
        }
        _gameModeUI?.Refresh();
    }

    void RefreshOfflineEarnings()
    {
        bool shown = offlineEarnings.IsShow();
        offlineEarnings.Node.Active = shown;
        offlineEarnings.OnRefresh(shown);
    }

    /// <summary>
    /// The dot tells only that something waits: a count of 12 becomes 1.
    /// </summary>
    void RefreshMailRedDot() => RedNodeMail.Value = QuarnMailManager.Instance.GetRedDotCount() > 0 ? 1 : 0;

    void RefreshDailyMission()
    {
        bool open = SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.DailyMission);
        DailyActiveChangeBtn.Node.Active = open;
        // Runs with each refresh of the buttons, so the same node may be registered repeatedly
        // while the page is open.
        if (open) GuideManager.Instance.RegisterTarget(DailyTarget, DailyActiveChangeBtn.Node);
        DailyActiveRedNode.Value = DailyMissionManager.Instance.HasPlayableMission ? 1 : 0;
    }

    /// <summary>Tells others where the buttons stand, once they are laid out.</summary>
    IEnumerator<Wait> RecordIconPositions()
    {
        yield return Wait.EndOfFrame;
        // Two features share this node, so what flies to either arrives at the same spot.
        Features.SetPlace(FunctionId.OfflineEarn, offlineEarnings.guideMoveTargetTf);
        Features.SetPlace(FunctionId.QuickOffineEarns, offlineEarnings.guideMoveTargetTf);
        Features.SetPlace(FunctionId.DailyMission, DailyActiveUnlockObj);
    }
}
