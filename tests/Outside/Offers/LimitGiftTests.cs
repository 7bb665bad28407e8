/*
 * Drives the limited gift offers through real logins, level changes and restarts. A trigger such
 * as a new level makes an offer wait, TryShowValidGift opens one waiting offer and returns whether
 * it did, and TryGetShowing finds the open offer of a kind. The state lives in the
 * LimitGiftManager singleton, so the order of the steps in a test matters. Restart shows what
 * outlasts a run, and the tests move the clock themselves.
 */
namespace Brimwold.Game.Tests;

/// <summary>Offers that open when the player reaches something.</summary>
[Collection("Game")]
public sealed class LimitGiftTests : TillTest
{
    /// <summary>
    /// Plain numbers to compare with OpenNow, which lists the kinds in the order Lost, Level, Days,
    /// no matter which opened first. Expected arrays have to keep that order.
    /// </summary>
    const int Level = (int)LimitGiftTrigger.eUserLevel, Days = (int)LimitGiftTrigger.eLoginTotal, Lost = (int)LimitGiftTrigger.eBattleLose;

    /// <summary>
    /// Field initialisers run before the base constructor, so the clock exists even if Clock is
    /// read while the base class is being built.
    /// </summary>
    readonly HandClock _clock = new();

    protected override TimeProvider Clock => _clock;

    static LimitGiftManager Offers => LimitGiftManager.Instance;

    /// <summary>The kinds that are open.</summary>
    static IEnumerable<int> OpenNow => new[] { Lost, Level, Days }.Where(kind => Offers.TryGetShowing((LimitGiftTrigger)kind, out _));

    [Fact]
    public void An_offer_outlasts_a_restart_and_is_gone_when_it_is_bought()
    {
        Prepare(player => player.Level.Level = 9);
        Assert.False(Offers.TryShowValidGift());
        // Going from 9 to 10 makes the level offer due; at 9 there was nothing to show.
        User.SetLevel(10);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Assert.True(Offers.TryShowValidGift());
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.LimitGiftPackagePanel, out _));
        Offers.TryGetShowing(LimitGiftTrigger.eUserLevel, out var offer);
        Restart();
        Assert.Equal([Level], OpenNow);
        // The offer is open again from what was saved, so there is nothing new to open and the
        // answer is false.
        Assert.False(Offers.TryShowValidGift());
        Offers.TryGetShowing(LimitGiftTrigger.eUserLevel, out var same);
        Assert.Equal((offer!.EndTime, offer.extraInfo), (same!.EndTime, same.extraInfo));

        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Steps(3);
        // Single also proves that exactly one offer button is active.
        var button = Scene.All<MainUILimitGiftCtrl>().Single(button => button.Node.Active);
        button.ShowBtn.onClick!();
        var window = Window<LimitGiftPackagePanelCtrl>(WindowID.LimitGiftPackagePanel);
        Assert.Equal("6元", window.PriceText.Value);
        // Read before paying, so that the 90 checked below is what the purchase alone brings.
        int diamonds = User.Info.Diamond;
        Pay(window.PurchaseBtn);
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.CommonRewardUIPanel, out _));
        Steps(2);
        Assert.Empty(OpenNow);
        Assert.False(button.Node.Active);
        QevGame.UI.CloseUI(WindowID.CommonRewardUIPanel);
        Assert.Equal(diamonds + 90, User.Info.Diamond);
        Compare();
        Restart();
        Assert.Empty(OpenNow);
        Assert.False(Offers.TryShowValidGift());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Each_kind_waits_for_its_own_moment_and_one_opens_at_a_time()
    {
        Prepare(static player => (player.Level.Level, player.LoginDays) = (22, 2));
        Offers.ResetAllData();
        // On a computer that does not know him yet, his levels are no news.
        User.Account.UserId = 0;
        LogIn();
        Assert.False(Offers.TryShowValidGift());
        // The check comes before the defeats, so it sees none, one and two rounds of them and
        // stays false. Only after the third round is the offer due.
        for (int i = 0; i < 3; i++)
        {
            Assert.False(Offers.TryShowValidGift());
            Offers.OnTrigger(LimitGiftTrigger.eBattleLose, new LoseTriggerArgs((int)GameMode.Challenge));
            Offers.OnTrigger(LimitGiftTrigger.eBattleLose, new LoseTriggerArgs((int)GameMode.MainMission));
        }
        // Makes a second kind due while the first still waits; the two calls below open them one
        // after the other, and a third call finds nothing.
        User.SetLoginTotalDays(3);
        Assert.True(Offers.TryShowValidGift());
        Assert.Equal([Lost], OpenNow);
        Assert.True(Offers.TryShowValidGift());
        Assert.Equal([Lost, Days], OpenNow);
        Assert.False(Offers.TryShowValidGift());
        Offers.ResetAllData();
        Assert.Empty(OpenNow);
        Assert.False(Offers.TryShowValidGift());
    }

    /// <summary>
    /// The rows rise in total and also per login day: 6, 7, 98 and 2500. The first has no days at
    /// all and still gets the lowest tier.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(6, 1, 0)]
    [InlineData(70, 10, 1)]
    [InlineData(98, 1, 2)]
    [InlineData(5000, 2, 3)]
    public void Whoever_pays_more_is_offered_more(double paid, int days, int tier)
    {
        LogIn();
        User.Info.SetTotalRechargeAmount(paid);
        User.Info.SetLoginTotalDays(days);
        User.SetLevel(9);
        // From 9 straight to 11: a level that is jumped over still brings its offer. The payments
        // are set beforehand, since the tier is part of the offer.
        User.SetLevel(11);
        Assert.True(Offers.TryShowValidGift());
        Offers.TryGetShowing(LimitGiftTrigger.eUserLevel, out var offer);
        Assert.Equal(tier, offer!.extraInfo!.index);
    }

    [Fact]
    public void What_is_over_does_not_come_back_but_makes_room_for_the_next()
    {
        LogIn();
        // An offer saved by hand that counts as over after the restart. Level 10 then brings
        // nothing, while level 20 opens a new one.
        PlayerPrefsManager.Instance.SetLimitGiftShow(2, "01/31/2020 23:00:00,3.5,0");
        Restart();
        Assert.Empty(OpenNow);
        User.SetLevel(10);
        Assert.False(Offers.TryShowValidGift());
        User.SetLevel(20);
        Assert.True(Offers.TryShowValidGift());
        Assert.Equal([Level], OpenNow);
    }

    [Fact]
    public void Its_button_goes_with_its_last_second()
    {
        LogIn();
        User.SetLevel(10);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Offers.TryShowValidGift();
        var button = Scene.All<MainUILimitGiftCtrl>().Single();
        // Two hours and two seconds take the clock past the end of the offer; the steps give the
        // button time to notice.
        _clock.Now = _clock.Now.AddHours(2).AddSeconds(2);
        Steps(90);
        Assert.False(button.Node.Active);
        // The next one comes with the next run, whatever the clock says.
        User.SetLevel(20);
        Assert.False(Offers.TryShowValidGift());
        _clock.Now = _clock.Now.AddDays(-3);
        Assert.False(Offers.TryShowValidGift());
        _clock.Now = _clock.Now.AddDays(3);
        // The clock is back where it was before the two moves, so it is the restart that lets the
        // offer of level 20 open.
        Restart();
        Assert.True(Offers.TryShowValidGift());
    }

    /// <summary>
    /// Stops the running app before opening a new one, then opens the till and logs in. The clock
    /// belongs to the test and keeps its time across this.
    /// </summary>
    void Restart()
    {
        App.Stop();
        Open();
        OpenTill();
        LogIn();
    }
}
