/*
 * Shows one carnival day at a time as pooled task rows, next to the day marks, a countdown and the
 * prize road. OnShow picks the day and builds the road and marks, while OnLanguageChange fills in
 * the texts, the countdown and the rows. After that, carnival events, mark taps and the end of a
 * countdown lead back into the same refresh methods. The chosen day lives in _day, which
 * ShowDayTasks reads, so it has to be set before that call.
 */
using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>The carnival: the tasks of each day, and the road of prizes that their points open. It is opened with the day to show.</summary>
public sealed partial class CarnivalPanelCtrl : UIBase
{
    public Text TitleText = null!, TitleDesc = null!, TotalActive = null!, EndAfter = null!;
    public ButtonCtrl CloseBtn = null!, CloseMask = null!;
    public TimeCountDownCtrl TimeCountDown = null!;

    /// <summary>One for each day, and the pattern of what they wear.</summary>
    public List<BookMarkCtrl> BookMarks = [];
    public Node MarkRoot = null!;

    /// <summary>The pattern of a row.</summary>
    public CarnivalTaskOneCtrl CopyTaskOne = null!;

    /// <summary>Says above the rows why their buttons are grey.</summary>
    public Node TasksOver = null!;
    public Box TaskContent = null!;

    readonly (int Id, EventDelegate Receiver)[] _receivers;
    LocalEngineObjctPool _tasks = null!;
    int _day;

    static CarnivalManager Carnival => CarnivalManager.Instance;

    /// <summary>
    /// Built in the constructor because a field initializer can't refer to instance methods. OnShow
    /// and OnClose pass this same array, so what is removed matches what was added.
    /// </summary>
    public CarnivalPanelCtrl() => _receivers =
    [
        (EventType.CarnivalPanel_RefreshTasks, OnCarnivalEvent),
        (EventType.CarnivalPanel_RefreshActiveBar, OnCarnivalEvent),
        (EventType.CarnivalPanel_RefreshActiveItemState, OnCarnivalEvent),
    ];

    public override void OnInit()
    {
        CloseBtn.onClick = CloseMask.onClick = CloseSelf;
        _tasks = LocalEngineObjctPool.Create(GetRoot().Child(0));
        _tasks.CreateCache<CarnivalTaskOneCtrl>(CopyTaskOne.Node);
    }

    public override void OnShow()
    {
        QevGame.Event.AddReceivers(_receivers);
        // Without a day number in TransferData the panel starts on day 1.
        _day = TransferData is int day ? day : 1;
        BuildRoad();
        for (int i = 0; i < BookMarks.Count; i++) BookMarks[i].InitMark(i + 1, OnBookMarkClick, MarkRoot, selected: i + 1 == _day);
    }

    /// <summary>Medals fly to where the road stands now.</summary>
    public override void OnUpdate() => GameUtils.UI.SetSevenDayActivePos(ActivePos.Position);

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("SevenDayPanel_TitleText_1");
        TitleDesc.Value = MultiLanguageAssistant.GetLanguage("SevenDayPanel_TitleText_2");
        foreach (var mark in BookMarks) mark.OnLanguageChange();
        RefreshTimeCountDown();
        ShowDayTasks();
    }

    public override void OnNewDay() => QevGame.Event.PushEvent(EventType.CarnivalPanel_RefreshTasks);

    public override void OnClose()
    {
        QevGame.Event.RemoveReceivers(_receivers);
        foreach (var mark in BookMarks) mark.DeInit();
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
    }

    void RefreshTimeCountDown()
    {
        // One result drives both the notice above the rows and the choice of countdown, so the two
        // can't disagree.
        bool phaseOver = TasksOver.Active = Carnival.IsTaskPhaseOver();
        EndAfter.Value = MultiLanguageAssistant.GetLanguage(phaseOver ? "SevenDay_RewardTimeOut" : "Common_TimeOut");
        // The countdown has two stages: first to the end of the tasks, whose callback comes back
        // here and starts the second, to the end of the carnival.
        if (phaseOver) TimeCountDown.ShowTimeCountDown(Carnival.EndTimestamp, OnEnd);
        else TimeCountDown.ShowTimeCountDown(Carnival.TaskEndTimestamp, OnTaskPhaseEnd);
    }

    void OnTaskPhaseEnd()
    {
        // The rows are built again as well, because whether an unfinished task's button is enabled
        // depends on the phase.
        RefreshTimeCountDown();
        ShowDayTasks();
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
    }

    void OnEnd()
    {
        QevGame.Event.PushEvent(EventType.CarnivalData_Refresh);
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
        CloseSelf();
    }

    void OnBookMarkClick(int day)
    {
        // A day still ahead only gives a tip: on day 3, a tap on 5 returns before _day changes, so
        // the rows stay.
        if (Carnival.CurrentDay < day)
        {
            QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_7DaysLocked);
            return;
        }
        _day = day;
        ShowDayTasks();
        foreach (var mark in BookMarks)
            if (mark.Day != day) mark.TriggerInactive();
    }

    void ShowDayTasks()
    {
        QevGame.Sdk.Analytics?.SetCarnivalGetType((ECarnivalGetType)_day);
        QevGame.Sdk.Analytics?.Track_Carnival_Get(SdkAnalytics.Const_Show, "", "");
        // Rows of the day shown before go back to the pool first; otherwise they would stay among
        // the new ones. A day without an entry in TaskDic leaves the list empty.
        _tasks.Collect<CarnivalTaskOneCtrl>();
        foreach (var task in Carnival.TaskDic.GetValueOrDefault(_day)?.Tasks ?? [])
        {
            var row = _tasks.DeQueue<CarnivalTaskOneCtrl>();
            GameTools.SetParentNormal(row.Node, TaskContent.Node);
            row.Init(task);
        }
        // Puts the list back at its start, since it may have been scrolled on the former day.
        TaskContent.AnchoredPosition = default;
    }

    void OnCarnivalEvent(Event evt)
    {
        // Checked before any refresh, so an event that arrives after the end closes the panel
        // instead of redrawing it.
        if (Carnival.IsCarnivalOver())
        {
            CloseSelf();
            return;
        }
        switch (evt.eventID)
        {
            case EventType.CarnivalPanel_RefreshActiveItemState:
                RefreshActiveStates();
                break;
            case EventType.CarnivalPanel_RefreshActiveBar:
                RefreshActiveProgress(evt.GetInt(0));
                break;
            default:
                RefreshTimeCountDown();
                // A first argument above 0 switches to that day; with any other value the current
                // day is redrawn.
                if (evt.GetInt(0) is > 0 and var day) _day = day;
                ShowDayTasks();
                foreach (var mark in BookMarks) mark.Refresh();
                break;
        }
    }
}
