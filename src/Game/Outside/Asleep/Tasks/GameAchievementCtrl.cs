/*
 * Switches one window between the daily tasks and the achievements. OnShow fills both pages from
 * GameTaskEntry, sets the red nodes and chooses the first page; after that an enabled page refills
 * itself on UI_UpdateAchievement, while this window renews only its red nodes. Tabs, title and
 * countdown change in Show alone, so they cannot disagree. OnClose takes back the receiver that
 * OnShow added.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>The tasks of the day and the achievements, on a page each.</summary>
public sealed class GameAchievementCtrl : UIBase
{
    const float Look = 15;

    public ButtonCtrl BlankBtn = null!, CloseBtn = null!;

    // Of each page the tab while it is open, then the one that opens it.
    public List<ButtonCtrl> TabBtns = [];
    /// <summary>
    /// Index 0 and 1 belong to the daily tasks, the rest to the achievements; RedNodes is split the
    /// same way.
    /// </summary>
    public List<Text> TabTexts = [];
    public List<RedNodeCtrl> RedNodes = [];

    public Text TitleText = null!, RefreshTimeText = null!;
    public GameTaskPageCtrl DailyTaskPage = null!, AchievementPage = null!;

    Routine? _countDown;

    static GameTaskEntry Tasks => GameTaskEntry.Instance;

    public override void OnInit()
    {
        BlankBtn.onClick = CloseBtn.onClick = CloseSelf;
        TabBtns[1].onClick = () => Show(GameTaskType.eDailyTask);
        TabBtns[3].onClick = () => Show(GameTaskType.eAchievement);
        foreach (var red in RedNodes) red.SetType(RedNodeType.eWarning);
    }

    public override void OnShow()
    {
        QevGame.Event.AddReceiver(EventType.UI_UpdateAchievement, OnTaskEvent);
        foreach (var page in new[] { DailyTaskPage, AchievementPage }) page.SetData(Tasks.GetTasks(page.TaskType));
        RefreshRedNodes();
        // Achievements come first only when they alone have a reward waiting; with both or neither
        // the daily page opens.
        bool onlyAchievements = Tasks.HasCanReceive(GameTaskType.eAchievement) && !Tasks.HasCanReceive(GameTaskType.eDailyTask);
        Show(onlyAchievements ? GameTaskType.eAchievement : GameTaskType.eDailyTask);
    }

    public override void OnLanguageChange()
    {
        for (int i = 0; i < TabTexts.Count; i++) TabTexts[i].Value = MultiLanguageAssistant.GetLanguage(i < 2 ? "Tab_DailyTask" : "Tab_Achievement");
    }

    public override void OnClose()
    {
        QevGame.Event.RemoveReceiver(EventType.UI_UpdateAchievement, OnTaskEvent);
        PlayerPrefsManager.Instance.SetAchievementRedDot(Tasks.TaskData?.HasAnyCanReceive() ?? false);
    }

    void Show(GameTaskType type)
    {
        bool isDaily = type == GameTaskType.eDailyTask;
        TitleText.Key = isDaily ? "Title_DailyTask" : "Title_Achievement";
        // For the daily page tab 0 shows it as open and tab 3 leads away; tabs 1 and 2 do the same
        // for achievements.
        DailyTaskPage.Node.Active = TabBtns[0].Node.Active = TabBtns[3].Node.Active = isDaily;
        AchievementPage.Node.Active = TabBtns[1].Node.Active = TabBtns[2].Node.Active = !isDaily;
        // Achievements have all the time in the world.
        RefreshTimeText.Node.Parent!.Active = isDaily;
        // Without this each switch to the daily page would leave one more loop writing the same
        // text.
        _countDown?.Stop();
        _countDown = isDaily ? StartRoutine(CountDown()) : null;
    }

    void RefreshRedNodes()
    {
        for (int i = 0; i < RedNodes.Count; i++) RedNodes[i].Value = Tasks.HasCanReceive(i < 2 ? GameTaskType.eDailyTask : GameTaskType.eAchievement) ? 1 : 0;
    }

    void OnTaskEvent(EventDispatcher.Event evt) => RefreshRedNodes();

    /// <summary>In hours and minutes.</summary>
    IEnumerator<Wait> CountDown()
    {
        while (true)
        {
            // Never below zero, so a missing or past reset time shows 00 and 00. With 3725 seconds
            // left it shows 01 and 02.
            var left = TimeSpan.FromSeconds(Math.Max((Tasks.TaskData?.dailyTaskResetTime ?? 0) - GameUtils.TimeMgr.FakeServeUTC, 0));
            RefreshTimeText.Key = $"SubTitle_Task_Time({left.Hours:00},{left.Minutes:00})";
            yield return Wait.RealSeconds(Look);
        }
    }
}
