/*
 * Hands the carnival made-up server data and checks the window that shows it. Begin fills in the
 * day, the points and the state of every task in the table, Open then brings up the window, and
 * the tests click its marks and rows or move the clock. Begin has to come first, because the
 * window reads what it has stored.
 */
using Proto.SevenDayTask;

namespace Brimwold.Game.Tests;

/// <summary>What the carnival shows of what the server has told.</summary>
public sealed class CarnivalWindowTests : RewardTest
{
    const int Day = 86_400;

    static CarnivalManager Carnival => CarnivalManager.Instance;
    /// <summary>
    /// The clock stands under the tests' control, so whole days pass by adding to Now.
    /// </summary>
    static HandClock Clock => (HandClock)Time.Clock;

    /// <param name="claimable">Days whose tasks are all finished.</param>
    /// <param name="received">Days whose tasks are all claimed.</param>
    static void Begin(uint day, string claimable = "", string received = "", uint points = 0)
    {
        // The tasks end one day from now and the carnival two, which is what the clock jumps of
        // Day + 1 seconds rely on.
        long now = GameUtils.TimeMgr.FakeServeUTC;
        var dto = new SevenDayDto { Days = day, Active = points, TaskEndTimestamp = (ulong)(now + Day), EndTimestamp = (ulong)(now + 2 * Day) };
        foreach (var row in CsvAssistant.GetSevenDayTaskCsv().GetTable())
        {
            // Days are looked up as single digits in the text, so "12" means days 1 and 2. A
            // claimed task counts as finished too.
            bool isReceive = received.Contains($"{row.Day}");
            dto.Tasks.Add(new SevenDayTaskDto { Id = (uint)row.ID, IsFinish = isReceive || claimable.Contains($"{row.Day}"), IsReceive = isReceive });
        }
        Carnival.SetSevenDayData(dto);
    }

    static CarnivalPanelCtrl Open()
    {
        Carnival.OpenCarnivalPanel(viaPopQueue: false);
        Wait(.3f);
        return Find<CarnivalPanelCtrl>(WindowID.CarnivalPanel)!;
    }

    static CarnivalTaskOneCtrl Row(CarnivalPanelCtrl window) => window.TaskContent.Node.AllBelow<CarnivalTaskOneCtrl>().First();

    /// <summary>
    /// The latest day with something to claim wins, so "12" opens day 2. A finished day that has
    /// not come is passed over: "5" on day 3 opens day 3. Without claims it is the latest day with
    /// open tasks, "23" leaving day 1. With nothing left it is the current day, at most 7.
    /// </summary>
    [Theory]
    [InlineData(3, "12", "", 2)]
    [InlineData(3, "5", "", 3)]
    [InlineData(3, "", "23", 1)]
    [InlineData(3, "", "123", 3)]
    [InlineData(9, "", "1234567", 7)]
    public void It_opens_where_something_waits_or_is_to_do(uint day, string claimable, string received, int shown)
    {
        Begin(day, claimable, received);
        Assert.Equal(shown, Open().TransferData);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The bar has eight equal parts, whatever the points between two prizes. 30 points fill the
    /// first part, 50 reach the middle of the second and give 1.5 / 8, and anything from 310 on is
    /// full.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(30, 1 / 8f)]
    [InlineData(50, 1.5f / 8)]
    [InlineData(310, 1)]
    [InlineData(350, 1)]
    public void Each_prize_stands_at_the_end_of_its_part_of_the_road(uint points, float filled)
    {
        Begin(1, points: points);
        var window = Open();
        Assert.Equal(filled, window.ActiveProgrsss.Value, .001f);
        // Medals that are still flying.
        QevGame.Event.PushEvent(EventType.CarnivalPanel_RefreshActiveBar, -1);
        Assert.Equal((filled, $"{points}"), (window.ActiveProgrsss.Value, window.TotalActive.Value));
    }

    [Fact]
    public void A_day_opens_at_its_night_and_its_tasks_lead_to_where_they_are_done()
    {
        Begin(2);
        var window = Open();
        // Looks for the button below the mark first and below its big mark second.
        void Tap(int day) => Click(window.BookMarks[day - 1].Node.AllBelow<ButtonCtrl>().Concat(window.BookMarks[day - 1].BigMarkRoot.AllBelow<ButtonCtrl>()).First());
        string first = Row(window).DescribeText.Value;
        // Day 3 has not come on day 2, so the tap must leave the rows as they are.
        Tap(3);
        Assert.Equal(first, Row(window).DescribeText.Value);
        Tap(1);
        Assert.NotEqual(first, Row(window).DescribeText.Value);
        Assert.Single(window.BookMarks[0].BigMarkRoot.Children);

        // Stays -1 unless the jump is sent; the receiver has to be there before the click.
        int page = -1;
        QevGame.Event.AddReceiver(EventType.UIMain_JumpToIndex, evt => page = evt.GetInt(0));
        Click(window.TaskContent.Node.AllBelow<CarnivalTaskOneCtrl>().ElementAt(1).ConfirmBtn);
        Assert.Equal(((int)MainPageType.eBattle, null), (page, Find<CarnivalPanelCtrl>(WindowID.CarnivalPanel)));
    }

    [Fact]
    public void What_is_done_nowhere_leads_nowhere_and_does_not_say_go()
    {
        Begin(2);
        var window = Open();
        // Rows without a goal are found by their button text, which differs from the one for
        // going.
        string go = MultiLanguageAssistant.GetLanguage("Btn_Task_Go");
        var idle = window.TaskContent.Node.AllBelow<CarnivalTaskOneCtrl>().Where(row => row.ConfirmText.Value != go).ToList();
        // The nights that have to pass, for whoever has it for the first time or again, and a piece of some quality.
        Assert.Equal(3, idle.Count);
        foreach (var row in idle) Click(row.ConfirmBtn);
        Assert.True(window.IsOpen);
    }

    [Fact]
    public void Behind_the_last_night_only_what_is_finished_counts_and_then_all_is_over()
    {
        Begin(7, claimable: "1");
        var window = Open();
        string label = window.EndAfter.Value;
        Assert.False(window.TasksOver.Active);
        // This passes the end of the tasks but not the end of the carnival. The wait after it
        // gives the window time to notice.
        Clock.Now += TimeSpan.FromSeconds(Day + 1);
        Wait(2);
        Assert.NotEqual(label, window.EndAfter.Value);
        Assert.True(window.TasksOver.Active);
        // The window opened on day 1, whose finished tasks can still be claimed; those of day 2
        // are unfinished and now closed for good.
        Assert.True(Row(window).ConfirmBtn.Interactable);
        Click(window.BookMarks[1].Node.AllBelow<ButtonCtrl>().First());
        Assert.False(Row(window).ConfirmBtn.Interactable);
        Assert.True(Carnival.HasRedDot());

        // Both jumps make 2 * Day + 2 seconds, past the end of the carnival. The window closes by
        // itself and the tasks are dropped.
        Clock.Now += TimeSpan.FromSeconds(Day + 1);
        Wait(2);
        Assert.Null(Find<CarnivalPanelCtrl>(WindowID.CarnivalPanel));
        Assert.Equal((CarnivalState.Off, false, 0), (Carnival.State, Carnival.HasRedDot(), Carnival.TaskDic.Count));
    }
}
