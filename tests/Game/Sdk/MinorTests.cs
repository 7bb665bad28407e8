/*
 * Checks the limits on playing time and spending for minors, and how the time played is reported
 * to the account service. The constructor gives each test a clock set by hand, and a test that
 * depends on the hour sets it before the sign-in or the check. The rules are then asked directly
 * or by stepping the game, and the outcome is read from popups, the account and the quit flag.
 * Money is counted in hundredths of a yuan, playing time in seconds.
 */
using Quarn.CNUser;
using Quarn.CNUser.Net;
using AgeLevel = Quarn.CNUser.UserAccount.AgeLevel;
using Regulation = Quarn.CNUser.AntiAddictionTimeChecker.TimeRegulation;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class MinorTests : NetTest
{
    /// <summary>
    /// PublicWednesday is a public holiday, so its evening is open to minors while that of the
    /// other Wednesday is not.
    /// </summary>
    const string Friday = "2026-05-08", Wednesday = "2026-05-06", PublicWednesday = "2025-10-01";

    readonly HandClock _clock = new();

    public MinorTests()
    {
        GameTemplates.Register();
        Time.Clock = _clock;
    }

    static UserAccoutManager Accounts => UserAccoutManager.Instance;
    static AntiAddictionTimeChecker Rules => Accounts.timeManager;
    static QuarnAntiAddictionPopupManager Limits => QuarnAntiAddictionPopupManager.Instance;

    /// <summary>
    /// The hour runs from 20:00 up to, but not including, 21:00, and 3600 seconds may be played in
    /// it. The notice comes at 20:50, or from 3000 seconds played, since 3600 - 3000 leaves 600. To
    /// begin, more than 70 seconds must be left: 3529 leaves 71 and passes, 3530 leaves 70 and does
    /// not, though whoever is already playing then only gets the notice.
    /// </summary>
    [Theory]
    [InlineData(Friday, "19:59", AgeLevel.Under16, 0, false, Regulation.Exit), InlineData(Friday, "20:00", AgeLevel.Under16, 0, true, Regulation.None)]
    [InlineData(Friday, "21:00", AgeLevel.Under16, 0, false, Regulation.Exit), InlineData(Wednesday, "20:30", AgeLevel.Under18, 0, false, Regulation.Exit)]
    [InlineData(PublicWednesday, "20:30", AgeLevel.Under8, 0, true, Regulation.None)]
    [InlineData(Friday, "20:49", AgeLevel.Under18, 0, true, Regulation.None), InlineData(Friday, "20:50", AgeLevel.Under18, 0, true, Regulation.RemainTenMinute)]
    [InlineData(Friday, "20:51", AgeLevel.Under18, 0, true, Regulation.None)]
    [InlineData(Friday, "20:10", AgeLevel.Under18, 2999, true, Regulation.None), InlineData(Friday, "20:10", AgeLevel.Under18, 3000, true, Regulation.RemainTenMinute)]
    [InlineData(Friday, "20:10", AgeLevel.Under18, 3529, true, Regulation.RemainTenMinute), InlineData(Friday, "20:10", AgeLevel.Under18, 3530, false, Regulation.RemainTenMinute)]
    [InlineData(Friday, "20:10", AgeLevel.Under18, 3600, false, Regulation.Exit)]
    [InlineData(Friday, "20:10", AgeLevel.Unknown, 0, false, Regulation.Exit), InlineData(Wednesday, "03:00", AgeLevel.Adult, 90000, true, Regulation.None)]
    public void TheYoungPlayInOneHourOfTheEvening(string day, string time, AgeLevel age, int played, bool mayBegin, Regulation whilePlaying)
    {
        SetTime($"{day} {time}");
        var account = Make(age, played);
        Assert.Equal(mayBegin, !Accounts.IsRestrictedTime(account) && Accounts.HasTimeLeft(account));
        Rules.StartTimeCounter();
        Assert.Equal(whilePlaying, Rules.CheckOnlineTime(account));
        // Once is enough.
        if (whilePlaying == Regulation.RemainTenMinute) Assert.Equal(Regulation.None, Rules.CheckOnlineTime(account));
    }

    [Fact]
    public void AnEveningEndsWithANoticeAndGoodNight()
    {
        SetTime(Friday + " 20:49:58");
        Accounts.Login(Make(AgeLevel.Under16, 0));
        Steps(100);
        Assert.False(Limits.isPopupOn);
        SetTime(Friday + " 20:50:00");
        Steps(100);
        Assert.True(Limits.underAgeTenMinutesLeftPopup.Node.Active);
        Assert.True(BackKey.Press());
        Assert.Equal((false, true, false), (Limits.isPopupOn, Accounts.IsLogin, App.QuitAsked));

        SetTime(Friday + " 21:00:00");
        Steps(200);
        Assert.True(Limits.underAgeNoTimeLeftPopup.Node.Active);
        // This button signs the player out and asks the game to quit, while the back key on the
        // earlier notice left him signed in.
        Limits.underAgeNoTimeLeftPopup.btn_sure.onClick!();
        Assert.Equal((false, false, true), (Limits.isPopupOn, Accounts.IsLogin, App.QuitAsked));
        // The 400 steps count as 5 to 7 seconds. The ten minutes by which the clock was moved
        // between them must not be counted as played.
        Assert.InRange(Accounts.AccountHistory.GetUserAccount("qq", "7")!.Online!.Today, 5, 7);
    }

    [Fact]
    public void WhoeverComesTooLateIsBackAtTheSignIn()
    {
        SetTime(Wednesday + " 20:00");
        var process = SignIn();
        // SignIn ignores the error callback, so the refusal is read from the code of the process,
        // which stays 0 until there is an outcome.
        StepUntil(() => process.code != 0);
        Assert.Equal((-100, false, true), (process.code, Accounts.IsLogin, Limits.underAgeNotGameTimePopup.Node.Active));
        Assert.True(BackKey.Press());
        Assert.Equal((false, false), (Limits.isPopupOn, App.QuitAsked));
    }

    [Fact]
    public void TheYoungReadTheRulesBeforeTheyAreIn()
    {
        SetTime(Friday + " 20:00");
        bool isIn = false;
        SignIn(() => isIn = true);
        StepUntil(() => Limits.isPopupOn);
        Assert.Equal((true, false), (Limits.antiAddictionRules.Node.Active, isIn));
        // Closing the rules is what lets the sign-in finish; until then its callback has not run.
        Assert.True(BackKey.Press());
        Assert.Equal((false, true, AgeLevel.Under16), (Limits.isPopupOn, isIn, Accounts.CurrentAccount!.AgeRange));
    }

    /// <summary>
    /// Under 16, 60 yuan spent of 200 leave 140, and 180.50 leave 19.50, which is less than the 30
    /// asked for. The limit for a single payment is checked before that of the month: in the last
    /// case nothing is left for the month, yet the text speaks of the single payment.
    /// </summary>
    [Theory]
    [InlineData(AgeLevel.Unknown, 100, 0, "您未登录，无法进行游戏充值。", null), InlineData(AgeLevel.Under8, 100, 0, "您未满8周岁，无法进行游戏充值。", null)]
    [InlineData(AgeLevel.Under16, 5001, 6000, "您未满16周岁，单次充值额度不得超过50元。", "本月剩余充值金额：140元")]
    [InlineData(AgeLevel.Under16, 3000, 18050, "您未满16周岁，每月累计充值额度不得超过200元，未成年账号已达到充值额度，暂无法充值。", "本月剩余充值金额：19.5元")]
    [InlineData(AgeLevel.Under18, 10001, 50000, "您未满18周岁，单次充值额度不得超过100元。", "本月剩余充值金额：0元")]
    public void APurchaseOverTheLimitTellsWhy(AgeLevel age, double money, double spent, string text, string? left)
    {
        // The expected texts are Chinese, so the table and the language must be set before
        // CanPurchase fills the notice.
        Texts.Find = LanguageTexts.Instance.Find;
        Texts.Language = "CN_s";
        Accounts.CurrentAccount = Make(age, 0);
        Accounts.CurrentAccount.AddIap(spent);
        Assert.False(Accounts.CanPurchase(money));
        // Whoever may not pay at all gets the plain notice; the one for limits adds a line with
        // what is left this month.
        ErrorMsgPopup notice = left == null ? Limits.errorMsgPopup : Limits.purchaseLimitPopup;
        Assert.Equal((true, text, left), (notice.Node.Active, notice.Detail.Value.Replace("\n", ""), left == null ? null : Limits.purchaseLimitPopup._monthLimitTxt.Value));
        Assert.True(BackKey.Press());
        Assert.Equal((false, false), (Limits.isPopupOn, App.QuitAsked));
    }

    [Fact]
    public void WithoutAnAccountNothingIsPaid()
    {
        Accounts.CurrentAccount = null;
        Assert.False(Accounts.CanPurchase(1));
        Assert.True(Limits.errorMsgPopup.Node.Active);
    }

    [Fact]
    public void ANewMonthBeginsWithNothingSpent()
    {
        SetTime("2026-05-31 20:00");
        var account = Make(AgeLevel.Under16, 0);
        // These 200 yuan use up the month, so even 1 more is refused. The same account is asked
        // again a day later, and the new month alone must free it.
        account.AddIap(20000);
        Assert.False(PurchaseChecker.CanPurchase(account, 1));
        SetTime("2026-06-01 20:00");
        Assert.True(PurchaseChecker.CanPurchase(account, 5000));
    }

    [Fact]
    public void OnlyWhatTheServiceHasHeardIsForgotten()
    {
        var account = Make(AgeLevel.Adult, 0);
        Accounts.Login(account);
        // This is the account's own list, not a copy, so the counts below follow what is added and
        // removed.
        var waiting = account.Online!.segments;
        Play();
        Assert.Single(waiting);
        // An answer with an error code must leave both segments waiting, to be sent again.
        Server.Switches.AnswerNext("user/heartbeat", """{"code":50603}""");
        Play();
        WaitForAnswers();
        Assert.Equal(2, waiting.Count);

        // One more is added while the others are on their way.
        Server.Switches.AnswerNext("user/heartbeat", """{"code":0}""");
        // The delay leaves time to add a fourth segment before the answer. Only the three that
        // were sent may go, and the day's total keeps them all: 3 * 30 + 5 = 95.
        Server.Switches.Delay = TimeSpan.FromMilliseconds(200);
        Play();
        account.AddOnline(5);
        WaitForAnswers();
        Assert.Equal((1, 95), (waiting.Count, account.Online.Today));

        // The next login brings a new record, and comes while they are on their way once more.
        Server.Switches.AnswerNext("user/heartbeat", """{"code":0}""");
        Play();
        var again = Make(AgeLevel.Adult, 0);
        Accounts.Login(again);
        again.AddOnline(5);
        // The two still waiting from the old record have moved to the new one, which adds its own.
        // The late answer must then remove just those two, although they were sent from the other
        // record.
        Assert.Equal(3, again.Online!.segments.Count);
        WaitForAnswers();
        Assert.Single(again.Online.segments);

        // As long as it takes to be noted once; no time is counted afterwards.
        void Play()
        {
            Rules.StartTimeCounter();
            // A segment is noted at 30 seconds; the one second more makes sure of reaching it
            // without coming near a second.
            Steps((int)(31 / Time.Step));
            Rules.StopTimeCounter(account);
        }
    }

    ProcessLogin SignIn(Action? done = null)
    {
        // An age of 12 puts the account in Under16.
        Server.Switches.Age = 12;
        var process = new ProcessLogin();
        process.Start(_ => done?.Invoke(), static _ => { });
        return process;
    }

    /// <summary>Requests are answered in their order.</summary>
    static void WaitForAnswers()
    {
        // This login is sent last, so once it is answered, the heartbeats sent before it have been
        // answered too.
        bool isAnswered = false;
        QuarnUserClient.LoginWithToken("qq", "none", _ => isAnswered = true, Assert.Fail);
        StepUntil(() => isAnswered);
    }

    static UserAccount Make(AgeLevel age, int played)
    {
        var account = new UserAccount { UID = "7", LoginChannel = "qq", AccessToken = "none", AgeRange = age };
        account.ResetOnline(played, played);
        return account;
    }

    /// <summary>On the clock of this device.</summary>
    void SetTime(string time) => _clock.Now = new(DateTime.Parse(time, System.Globalization.CultureInfo.InvariantCulture));
}
