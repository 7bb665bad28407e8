/*
 * Tests the windows that hand out rewards or announce something new, mostly for their timing: what
 * appears when, and from which moment they can be closed. Further rewards wait until the open
 * window closes, and the close callbacks run in the same order. Several tests wait in short
 * stretches to look at a window before and after a change, so the lengths of the waits are part of
 * what is tested. Cells reads the visible rewards.
 */
namespace Brimwold.Game.Tests;

public sealed class RewardWindowTests : RewardTest
{
    readonly List<string> _told = [];

    [Fact]
    public void Rewards_appear_one_by_one_and_fly_when_the_window_closes()
    {
        // The gain counts as already booked: 100 less 10 + 20 gives the 70 the counter is set back
        // to.
        User.SetGold(100);
        QevGame.Event.AddReceiver(EventType.Main_Currency_SetGold, evt => _told.Add($"{evt.GetInt(0)}"));
        // A portrait is not shown, and gold counts as one.
        Windows.ShowCommonReward([new(2, 10), new(5000001, 1), new(2, 20), new(6, 1)], onClose: () => _told.Add("closed"));
        Assert.Equal(["70", "70"], _told);
        var window = Find<CommonRewardUICtrl>(WindowID.CommonRewardUIPanel)!;
        Steps(1);
        Assert.False(window.m_closeCtrl.child.Active);
        Wait(.3f);
        // Both lots of gold share one cell with 30, and the portrait has none.
        Assert.Equal([(2, 30), (6, 1)], Cells(window.rewardRoot));
        // Drops what opening has told, so the list below holds just what closing brings.
        _told.Clear();
        Click(window.m_closeCtrl.Button_Close!);
        Wait(3);
        // The steps between 70 and 100 are filtered out, as the order matters here: set back,
        // closed, counted up.
        Assert.Equal(["70", "closed", "100"], _told.Where(t => t is "70" or "100" or "closed"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Rewards_that_come_meanwhile_are_shown_next()
    {
        Windows.ShowCommonReward([new(6, 1)], onClose: () => _told.Add("first"));
        Windows.ShowCommonReward([new(7, 1)], onClose: () => _told.Add("second"));
        // Closing the first window makes room for the second, which is up after a short wait.
        Windows.CloseUI(WindowID.CommonRewardUIPanel);
        Wait(.2f);
        Assert.Equal([(7, 1)], Cells(Find<CommonRewardUICtrl>(WindowID.CommonRewardUIPanel)!.rewardRoot));
        Windows.CloseUI(WindowID.CommonRewardUIPanel);
        Assert.Equal(["first", "second"], _told);
    }

    [Fact]
    public void A_new_feature_is_noted_when_its_sign_has_flown_also_while_the_door_still_opens()
    {
        var window = Open<SystemUnlockUICtrl>(WindowID.SystemUnlockUIPanel, FunctionId.Page_Talent);
        Wait(.3f);
        window.TapToClose.Button_Close!.Click();
        Wait(.4f);
        // 0.4 seconds after the tap the sign is still flying, so nothing is noted. 0.2 seconds
        // later it is, while the window needs a moment more to close.
        Assert.Equal(0, User.Info.SystemUnlockMask);
        Wait(.2f);
        // The mask holds one bit for each feature, at the place given by its id.
        Assert.Equal(1L << (int)FunctionId.Page_Talent, User.Info.SystemUnlockMask);
        Wait(.5f);
        Assert.False(window.IsOpen);
    }

    /// <summary>
    /// For level 999 there are no rewards to show, yet the window must still become closable, or
    /// the game would stay paused.
    /// </summary>
    [Theory]
    [InlineData(1, "20 5")]
    [InlineData(2, "20 5")]
    [InlineData(999, "")]
    public void A_new_level_brings_what_its_row_says_and_can_always_be_closed(int level, string counts)
    {
        var window = Open<ExpLevelUpUIPanelCtrl>(WindowID.ExpLevelUpUIPanel, level);
        Wait(.5f);
        Assert.False(window.ButtonClose.child.Active);
        Wait(.8f);
        Assert.Equal(counts, string.Join(' ', Cells(window.RewardRoot).Select(cell => cell.Count)));
        Click(window.ButtonClose.Button_Close!);
        Assert.False(GameModules.IsPaused);
        Assert.Null(Find<ExpLevelUpUIPanelCtrl>(WindowID.ExpLevelUpUIPanel));
    }

    /// <summary>
    /// Each window with the data it opens with. The chapter window gets null, and the test sets the
    /// chapter record before opening it.
    /// </summary>
    public static TheoryData<WindowID, object?> ClosedByATap => new()
    {
        { WindowID.CommonRewardUIPanel, new CommonRewardData([new(6, 1)]) },
        { WindowID.ExpLevelUpUIPanel, 2 },
        { WindowID.ChapterUnlockUIPanel, null },
        { WindowID.RewardTurnUIPanel, new List<RewardTurnSlot> { new(), new() } },
        { WindowID.OpenRewardBoxPanel, new OpenBoxParam(OpenBoxKind.eLargeBox, [new(3010301, 1), new(3010304, 1)], null) },
    };

    [Theory, MemberData(nameof(ClosedByATap))]
    public void The_back_key_closes_nothing_that_is_still_coming(WindowID id, object? data)
    {
        User.Chapter.SetFromUserMission(new() { MissionId = 5 });
        Windows.OpenUI(id, data);
        for (int i = 0; i < 2; i++)
        {
            Steps(1);
            // The key counts as handled although the window stays, so the press goes no further.
            Assert.True(Windows.HandleBackButton());
            Assert.True(Windows.TryGetUI(id, out _));
        }
        // Long enough for the slowest of these windows to finish; the same key then closes it.
        Wait(4);
        Windows.HandleBackButton();
        Assert.False(Windows.TryGetUI(id, out _));
    }

    /// <summary>
    /// Hidden children are skipped. A visible child without a reward cell would throw, so the root
    /// must hold nothing else.
    /// </summary>
    static IEnumerable<(int Id, int Count)> Cells(Node root) =>
        root.Children.Where(cell => cell.Active).Select(cell => cell.Get<RewardItemCtrl>()!.RewardData!).Select(item => (item.DropId, item.DropCount));
}
