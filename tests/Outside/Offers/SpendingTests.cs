/*
 * Tests the spending events and the piggy bank by putting sample records into their manager
 * singletons and then working the windows and buttons that read them. A main screen button leads
 * to its event window, whose rows Tell turns into short texts for comparing. The piggy bank is
 * followed from its announcement through the purchase to the reward. Event ends are measured
 * against the game's server time, which Now reads.
 */
namespace Brimwold.Game.Tests;

/// <summary>Events for spending, and the piggy bank: windows and buttons, with records as a server could tell them.</summary>
[Collection("Game")]
public sealed class SpendingTests : TillTest
{
    /// <summary>
    /// xUnit builds the class anew for each test case, so the player at mission 3 and the piggy
    /// sale are set up afresh before it.
    /// </summary>
    public SpendingTests()
    {
        Prepare(static player => player.Mission = new() { MissionId = 3 });
        SpendingSamples.SellPiggies();
    }

    /// <summary>
    /// Read again at each use, so a record stamped with it ends in the very second at which the
    /// clock stands.
    /// </summary>
    static long Now => GameUtils.TimeMgr.FakeServeUTC;

    [Fact]
    public void An_event_runs_up_to_its_last_second()
    {
        var clock = new HandClock();
        // Has to be in place before the end is taken from Now, or the end and the later check
        // would come from different clocks.
        Time.Clock = clock;
        var thanks = SpendingSamples.Thanks();
        thanks.EndTimeStamp = Now;
        Assert.Equal((true, true), (thanks.IsRunning, thanks.HasRedDot));
        // The end second itself still counts, so one second more is the first moment at which the
        // event is over.
        clock.Now += TimeSpan.FromSeconds(1);
        Assert.Equal((false, false), (thanks.IsRunning, thanks.HasRedDot));
        // An end of zero means not running, rather than running without end.
        thanks.EndTimeStamp = 0;
        Assert.False(thanks.IsRunning);
        Assert.False(new AccumulateGemsData { EndTimeStamp = Now }.HasRedDot);
    }

    /// <summary>
    /// At most two decimals, rounded, and none that are not needed: 12.3456 becomes 12.35 and 12
    /// stays 12. The sign stands before or after, with a space between.
    /// </summary>
    [Theory]
    [InlineData(12.5f, true, "$ 12.5")]
    [InlineData(12, false, "12 $")]
    [InlineData(12.3456f, true, "$ 12.35")]
    public void What_was_paid_reads_like_a_price(float paid, bool signFirst, string text) =>
        Assert.Equal(text, new IAPRewardData { CurrentIap = paid, IfPriceForward = signFirst }.FakeLocalTotalIap);

    [Theory]
    [InlineData(0, WindowID.IapRewardAdPanel, WindowID.IAPRewardPanel)]
    [InlineData(Const.ActivityID.ChristmasIap, WindowID.ChristmasIapRewardAdPanel, WindowID.ChristmasIAPRewardPanel)]
    [InlineData(Const.ActivityID.SpringFestivalIap, WindowID.SpringFestivalIapRewardAdPanel, WindowID.SpringFestivalIAPRewardPanel)]
    [InlineData(Const.ActivityID.HydraIap, WindowID.HydraIapRewardAdPanel, WindowID.HydraIAPRewardPanel)]
    public void Each_season_announces_its_own_presents(int season, WindowID advert, WindowID presents)
    {
        IAPRewardManager.Instance.Data = SpendingSamples.Thanks(season);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        QevGame.UI.OpenUI(advert);
        var window = Window<IAPRewardAdCtrl>(advert);
        // Without a season the advert shows its countdown and hides the time bar; with a season it
        // is the other way round.
        Assert.Equal((season == 0, season != 0), (window.TimeCountDown!.Node.Active, window.TimeBar!.Active));
        window.JumpBtn.onClick!();
        StepUntil(() => QevGame.UI.TryGetUI(presents, out _));
        Steps(2);
        var rows = Window<IAPRewardPanelCtrl>(presents).Scroller;
        // State, number of visible presents and remaining amount of the first three rows, from the
        // top of the list. The third still lacks 25.01.
        Assert.Equal(["claim 3", "claimed 1", "go 2 还差$25.01"], Enumerable.Range(0, 3).Select(row => Tell(rows.RowView(row)!.Get<SpendingTierCtrl>()!)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Their_buttons_come_and_go_with_them()
    {
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Steps(2);
        Assert.DoesNotContain(Scene.All<MainUISpendingCtrl>(), static button => button.Node.Active);
        (IAPRewardManager.Instance.Data, AccumulateGemsManager.Instance.Data) = (SpendingSamples.Thanks(), SpendingSamples.Gems());
        // Tells the buttons to look at the records just put in; each is then visible with a red
        // count of 1.
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
        Assert.All(Scene.All<MainUISpendingCtrl>(), button => Assert.Equal((true, 1), (button.Node.Active, button.RedCtrl.Value)));
        Scene.All<AccumulateGemsMainUICtrl>().Single().ShowBtn.onClick!();
        Steps(2);
        Assert.Equal("claim 2", Tell(Window<AccumulateGemsPanelCtrl>(WindowID.AccumulateGemsPanel).Scroller.RowView(0)!.Get<SpendingTierCtrl>()!));
        // One second after the start of Unix time, so the event is long over while its window is
        // still open.
        AccumulateGemsManager.Instance.Data!.EndTimeStamp = 1;
        QevGame.UI.CloseUI(WindowID.AccumulateGemsPanel);
        // Closing the window removes the button of the finished event from the scene altogether,
        // which leaves the other one.
        Assert.Single(Scene.All<MainUISpendingCtrl>());
        QevGame.UI.OpenUI(WindowID.AccumulateGemsPanel);
        // Asking for the window of a finished event leaves it closed.
        Assert.False(QevGame.UI.TryGetUI(WindowID.AccumulateGemsPanel, out _));
    }

    [Fact]
    public void A_piggy_bank_is_announced_sold_and_broken()
    {
        var bank = PiggyBankManager.Instance.itemData = SpendingSamples.Piggy(2);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        QevGame.UI.OpenUI(WindowID.PiggyUnlockPanel, bank);
        Window<PiggyUnlockPanel>(WindowID.PiggyUnlockPanel).CloseBtn.onClick!();
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.PiggyPurchasePanel, out _));
        var window = Window<PiggyBankPurchasePanel>(WindowID.PiggyPurchasePanel);
        var offer = window.ItemList.Single(item => item.Node.Active);
        // The one visible offer has to be the second in the list; the tuple checks this along with
        // its discount and price.
        Assert.Equal((window.ItemList[1], "x 3.0", "6元"), (offer, offer.DiscountText.Value, offer.PriceText.Value));
        Pay(offer.PurchaseBtn);
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.PiggyBombPanel, out _));
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.CommonRewardUIPanel, out _));
        // The breaking bank has to be gone by the time the rewards are shown.
        Assert.False(QevGame.UI.TryGetUI(WindowID.PiggyBombPanel, out _));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The first state that fits wins: claim, then claimed, then go. Trim drops the space that an
    /// empty rest text would leave, so a row reads "claim 3".
    /// </summary>
    static string Tell(SpendingTierCtrl tier)
    {
        string state = tier.ReceiveRewardBtn.Node.Active ? "claim" : tier.ReceiveFinishCtrl.Active ? "claimed" : tier.JumpBtn.Node.Active ? "go" : "";
        return $"{state} {tier.RewardItem.Count(item => item.Node.Active)} {tier.RestText.Value}".Trim();
    }
}
