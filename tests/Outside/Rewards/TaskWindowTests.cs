/*
 * Tests the window for daily tasks and achievements together with the progress of a single task.
 * Open puts the tasks into the GameTaskEntry singleton and then opens the window; Task builds one
 * with just the state a test needs. What waits to be received decides the page, the red marks and
 * the text on each row's button.
 */
namespace Brimwold.Game.Tests;

public sealed class TaskWindowTests : RewardTest
{
    /// <summary>
    /// Progress above the goal is cut to it, and a goal of zero counts as fulfilled instead of
    /// dividing by zero. 12345 of 2000000 gives .0061725.
    /// </summary>
    [Theory]
    [InlineData(3, 5, .6f, "3/5")]
    [InlineData(7, 5, 1, "5/5")]
    [InlineData(0, 0, 1, "0/0")]
    [InlineData(12_345, 2_000_000, .0061725f, "12.3K/2000K")]
    public void Progress_never_passes_its_goal(uint progress, uint target, float value, string text)
    {
        var task = new GameTaskItemData { progress = progress, target = target };
        Assert.Equal((value, text), (task.GetProgressValue(), task.GetProgressText()));
    }

    /// <summary>What waits is shown first.</summary>
    [Theory]
    [InlineData(false, false, "Title_DailyTask")]
    [InlineData(true, false, "Title_DailyTask")]
    [InlineData(false, true, "Title_Achievement")]
    [InlineData(true, true, "Title_DailyTask")]
    public void It_opens_where_there_is_something_to_receive(bool daily, bool achievement, string title)
    {
        var window = Open(new() { dailyTask = [Task(finished: daily)], achievements = [Task(finished: achievement)] });
        Assert.Equal(title, window.TitleText.Key);
        // The marks come in pairs, two for daily tasks and two for achievements.
        Assert.Equal([daily, daily, achievement, achievement], window.RedNodes.Select(static red => red.Value > 0));
        window.CloseSelf();
        // After closing, the saved mark still says whether anything is waiting.
        Assert.Equal(daily || achievement, PlayerPrefsManager.Instance.GetAchievementRedDot());
    }

    [Fact]
    public void Each_row_says_what_can_be_done()
    {
        var window = Open(new()
        {
            dailyTask = [Task(finished: true), Task(), Task(jump: 2), Task(finished: true, received: true)],
            dailyTaskResetTime = GameUtils.TimeMgr.FakeServeUTC + 2 * 3600 + 5 * 60 + 59,
        });
        Wait(.5f);
        // Two hours and five minutes; the 59 seconds are dropped, and they keep the short wait
        // from turning 05 into 04.
        Assert.Equal("SubTitle_Task_Time(02,05)", window.RefreshTimeText.Key);
        // Sorted from top to bottom as the player sees them, since the scene need not list them
        // so.
        var rows = Scene.All<DailyTaskCellCtrl>().OrderByDescending(static row => row.Node.Position.Y).ToArray();
        Assert.Equal(
            ["Btn_Task_Take", "Btn_Task_Incomplete", "Btn_Task_Go", "received"],
            rows.Select(static row => row.ReceiveFinishCtrl.Active ? "received" : row.JumpBtn.Node.Active ? row.JumpText.Key : row.ReceiveText.Key));
        int page = -1;
        QevGame.Event.AddReceiver(EventType.UIMain_JumpToIndex, evt => page = evt.GetInt(0));
        Click(rows[2].JumpBtn);
        // The third row jumps to page 2, its jump target, and closes the window so that the page
        // can be seen.
        Assert.Equal((2, null), (page, Find<GameAchievementCtrl>(WindowID.GameAchievementPanel)));
        Assert.Empty(Errors);
    }

    static GameAchievementCtrl Open(GameTaskData tasks)
    {
        // Has to come first, since the window is opened without data of its own.
        GameTaskEntry.Instance.TaskData = tasks;
        return Open<GameAchievementCtrl>(WindowID.GameAchievementPanel);
    }

    /// <summary>
    /// Without a jump target, -1, an unfinished task reads as incomplete; with one its button
    /// offers to go there.
    /// </summary>
    static GameTaskItemData Task(bool finished = false, bool received = false, int jump = -1) => new()
    {
        target = 1, isFinish = finished, isReceive = received, descKey = "37001(1)", jumpTarget = jump, rewards = [new() { configId = 1, count = 5 }],
    };
}
