/*
 * Tests the patrol that gathers rewards over time, and its quick variant that costs stamina. Tell
 * gives HangUpManager a server record that began some seconds ago, and the tests read the manager
 * or open the windows built on it. The offline window is opened without such a record, to see what
 * happens when no answer comes.
 */
using Proto.Common;

namespace Brimwold.Game.Tests;

public sealed class PatrolTests : RewardTest
{
    const int Gold = 2, Key = 6;

    static HangUpManager Patrol => HangUpManager.Instance;
    static ulong Now => (ulong)GameUtils.TimeMgr.FakeServeUTC;

    /// <summary>
    /// Two hours are 7200 seconds and sixteen are 57600; the rows stand one second on either side
    /// of both.
    /// </summary>
    [Theory]
    [InlineData(7199, false, false)]
    [InlineData(7201, true, false)]
    [InlineData(57599, true, false)]
    [InlineData(57601, true, true)]
    public void The_chest_is_worth_a_look_after_two_hours_and_full_after_sixteen(int seconds, bool worthALook, bool full)
    {
        Tell(seconds);
        Assert.Equal((worthALook, full), (Patrol.IsRedDotTime, Patrol.IsHangUpTimeFull));
    }

    [Fact]
    public void Finds_of_a_kind_are_one_stack_and_outlast_a_quick_patrol()
    {
        Tell(60, (Gold, 40), (Key, 1), (Gold, 2));
        // This answer carries no rewards, so the stack of 40 + 2 = 42 gold survives through
        // keepRewards. A quick count of 2 leaves one more.
        Patrol.UpdateHangUpData(new() { Timestamp = Now, NowTimestamp = Now, QuickCount = 2 }, keepRewards: true);
        Assert.Equal([(Gold, 42), (Key, 1)], Patrol.GetAccruedRewards().Select(reward => (reward.DropId, reward.DropCount)));
        Assert.Equal((1, true), (Patrol.GetQuickEarnCountLeft(), Patrol.CanQuickReceive));
    }

    [Fact]
    public void A_quick_patrol_costs_stamina_and_tells_what_is_missing()
    {
        Tell(60);
        // One short of the price of 15, so the price turns red and the window for missing material
        // names a lack of 1.
        User.SetPower(14);
        var window = Open<QuickEarningsUIPanelCtrl>(WindowID.QuickEarningsUIPanel);
        Assert.Equal(("x15", new Color(1, 0, 0)), (window.BuyTextCtrl.Text.Value, window.BuyTextCtrl.Text.Color));
        // The last two visible counts are question marks: what they bring is not told beforehand.
        Assert.Equal(["？", "？"], window.RewardRoot.AllBelow<RewardItemCtrl>().Select(cell => cell.countText).Where(text => text.IsOn).Select(text => text.Value).TakeLast(2));
        Click(window.Button_Buy);
        Assert.Equal(1, ((PopMaterialNeededPanelCtrl.MaterialNeededData)Find<PopMaterialNeededPanelCtrl>(WindowID.PopMaterialNeededPanel)!.TransferData!).lackCount);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Without_an_answer_the_player_can_ask_again()
    {
        var window = Open<OfflineEarningsUIPanelCtrl>(WindowID.OfflineEarningsUIPanel);
        // The button for asking again appears after a while without an answer; clicking it hides
        // the earnings again.
        StepUntil(() => window.m_net_retry.Active);
        Click(window.Button_Retry);
        Assert.False(window.m_offlineNode.Active);
    }

    /// <summary>
    /// The start lies the given seconds before now. The subtraction is unsigned, so the seconds
    /// must not exceed the present time.
    /// </summary>
    static void Tell(int seconds, params (int Id, int Count)[] finds) => Patrol.OnLoginHangUpData(new()
    {
        Timestamp = Now - (ulong)seconds, NowTimestamp = Now, Rewards = { finds.Select(find => new RewardDto { ConfigId = (uint)find.Id, Count = (uint)find.Count }) },
    });
}
