/*
 * Checks a purchase from the click in the shop to the diamonds in the bag, and what becomes of it
 * when the till, the game server or the disk fails. Buy opens the till's dialog, a test presses
 * Pay or the back key, and the shop's callback fills Result and _response. Way and the server's
 * switches make chosen requests fail. A payment that could not be delivered stays among the stored
 * orders, so their count tells whether something is still owed to the player.
 */
using Quarn.CNUser;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class PurchaseTests : ShopTest
{
    const string Savings = "com.quarn.vendrix_f1";

    PurchaseResponse? _response;

    public PurchaseTests()
    {
        GameTemplates.Register();
        bool done = false;
        new ProcessLogin().Start(_ => done = true, login => Assert.Fail(login?.errorMsg));
        // The platform's sign-in must be finished before the game's own login, and purchases are
        // counted on the account it brings.
        StepUntil(() => done);
        LogIn();
    }

    [Fact]
    public void WhatIsPaidIsInTheBag()
    {
        int diamonds = User.Info.Diamond;
        var dialog = Buy();
        Assert.Equal(("30元", true), (dialog.Price.Value, IsWaiting));
        dialog.Pay.onClick!();
        StepUntil(() => Result != null);
        Assert.Equal((true, 102U, 30.0, false, false), (Result, _response!.RechargeId, User.Info.TotalRecharge, IsWaiting, Shop.IsPurchasing));
        Assert.True(User.Info.Diamond > diamonds);
        // The account counts in hundredths, so 30 yuan are 3000, while TotalRecharge above holds
        // 30.0.
        Assert.Equal(3000, UserAccoutManager.Instance.CurrentAccount!.IAP!.Daily);
        Compare();
    }

    [Fact]
    public void WhoeverReadsNoChineseSeesDollarsUnlessHisLimitCountsInYuan()
    {
        var languages = LanguageManager.Instance;
        var before = languages.CurrentLanguage;
        var prices = new[] { LanguageType.ChineseTraditional, LanguageType.English, LanguageType.Arabic }.Select(language =>
        {
            languages.SetLanguage(language);
            // ToList below runs this at once. Left lazy, the prices would be read only after the
            // age and the language have changed.
            return PurchaseManager.PriceOf(PurchaseManager.FindProduct(Handful)!);
        }).ToList();
        UserAccoutManager.Instance.CurrentAccount!.AgeRange = UserAccount.AgeLevel.Under16;
        // The language is still Arabic here, so only the age turns $4.99 into CN¥30.
        prices.Add(PurchaseManager.PriceOf(PurchaseManager.FindProduct(Handful)!));
        // The language manager is shared, so its language is put back.
        languages.SetLanguage(before);
        Assert.Equal(["30元", "$4.99", "$4.99", "CN¥30"], prices);
    }

    [Fact]
    public void WhoeverLeavesTheTillPaysNothingAndCanBuyAgain()
    {
        Buy();
        Assert.True(BackKey.Press());
        StepUntil(() => !Shop.IsPurchasing);
        // Leaving is not a failure: the callback is not called and Result stays null.
        Assert.Equal((null, false, 0), (Result, IsWaiting, PlayerPrefsManager.Instance.GetOrders().Count));
        Buy().Pay.onClick!();
        StepUntil(() => Result == true);
    }

    [Fact]
    public void WhatIsPaidWhenTheGameEndsComesWithTheNextLogin()
    {
        int diamonds = User.Info.Diamond;
        var dialog = Buy();
        // The till takes the payment, but the PUT that follows fails, so the order is kept and no
        // diamonds come. A Way that returns null lets the request through.
        Way = request => request.Method == HttpMethod.Put ? throw new HttpRequestException("the game server is gone") : null;
        dialog.Pay.onClick!();
        StepUntil(() => Result == false);
        Assert.Equal((diamonds, 1), (User.Info.Diamond, PlayerPrefsManager.Instance.GetOrders().Count));
        Way = _ => null;
        LogIn();
        StepUntil(() => PlayerPrefsManager.Instance.GetOrders().Count == 0);
        Assert.True(User.Info.Diamond > diamonds);
    }

    [Fact]
    public void WhatIsPaidComesThoughTheStoreWasNotHeard()
    {
        var dialog = Buy();
        // One exchange with the till is lost, yet the purchase must succeed without a second
        // press.
        Server.Switches.LoseNext();
        dialog.Pay.onClick!();
        StepUntil(() => Result != null);
        Assert.True(Result);
    }

    [Fact]
    public void WhatTheTillCannotWriteIsNotPaid()
    {
        int diamonds = User.Info.Diamond;
        var dialog = Buy();
        Server.Switches.DiskFull = true;
        dialog.Pay.onClick!();
        // Result cannot be waited for here, as the callback is not called when the till fails to
        // write.
        StepUntil(() => !Shop.IsPurchasing);
        Assert.Equal([ETips.Tips_PurchaseDisk], Tips);
        Assert.Equal((null, 0), (Result, PlayerPrefsManager.Instance.GetOrders().Count));
        Server.Switches.DiskFull = false;
        Compare();
        Assert.Equal(diamonds, User.Info.Diamond);
        Buy().Pay.onClick!();
        StepUntil(() => Result == true);
    }

    /// <summary>The till is told until it answers, though the player does not wait so long.</summary>
    [Fact]
    public void WhatTheTillHearsLateComesLate()
    {
        int diamonds = User.Info.Diamond;
        PayUnheard(Handful);
        Way = _ => null;
        StepUntil(() => PlayerPrefsManager.Instance.GetOrders().Count == 0);
        Assert.True(User.Info.Diamond > diamonds);
    }

    [Fact]
    public void WhatTheTillHasNotHeardIsToldAfterARestart()
    {
        int diamonds = User.Info.Diamond;
        PayUnheard(Handful);
        App.Stop();
        // The way is opened only after the stop, so the first run cannot deliver the payment
        // itself.
        Way = _ => null;
        Open();
        new Node("Shop").Add<PurchaseManager>();
        Steps(1);
        LogIn();
        StepUntil(() => PlayerPrefsManager.Instance.GetOrders().Count == 0);
        Assert.True(User.Info.Diamond > diamonds);
    }

    [Fact]
    public void WhatIsSoldOnceIsPaidOnceThoughTheFirstPaymentIsLate()
    {
        PayUnheard(Savings);
        int late = 0;
        // Only a POST raises the counter, since && stops at any other method. The first one fails
        // and the later ones pass, so the old payment has been tried once more, and in vain, when
        // the second purchase begins.
        Way = request => request.Method == HttpMethod.Post && late++ == 0 ? throw new HttpRequestException("the till is gone") : null;
        StepUntil(() => late == 1);
        Buy(Savings).Pay.onClick!();
        StepUntil(() => Result == true);
        StepUntil(() => Prefs.GetText("paid") == "" && PlayerPrefsManager.Instance.GetOrders().Count == 0);
        // Both payments are settled by now, and 68 instead of 136 shows that one was charged.
        Assert.Equal(68.0, User.Info.TotalRecharge);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void WhatIsPaidWhileTheServerRestsComesLater(bool hasLookedAway)
    {
        int diamonds = User.Info.Diamond;
        var dialog = Buy();
        Server.Switches.RefuseNext(Const.ErrorCode.ServerMaintain);
        dialog.Pay.onClick!();
        StepUntil(() => Result != null);
        Assert.Equal((false, 1), (Result, PlayerPrefsManager.Instance.GetOrders().Count));
        // Either way must fetch the waiting order: the game getting the focus back, or a new
        // login.
        if (hasLookedAway) App.ReportFocused(true);
        else LogIn();
        StepUntil(() => PlayerPrefsManager.Instance.GetOrders().Count == 0);
        Assert.True(User.Info.Diamond > diamonds);
    }

    [Fact]
    public void WhatIsPaidAlreadyComesInPlaceOfASecondPayment()
    {
        var dialog = Buy(Savings);
        Server.Switches.RefuseNext(Const.ErrorCode.ServerMaintain);
        dialog.Pay.onClick!();
        StepUntil(() => Result != null);
        Assert.Equal((false, false), (Result, LevelInvestManager.Instance.IsBought));
        Shop.OnPurchaseClicked(Savings, "", null);
        StepUntil(() => LevelInvestManager.Instance.IsBought == true);
        // No dialog of the till has opened, and the total holds a single payment: the second click
        // delivered the first order.
        Assert.Equal((null, 68.0, 0), (SdkDialog.Current, User.Info.TotalRecharge, PlayerPrefsManager.Instance.GetOrders().Count));
    }

    /// <summary>
    /// Under 16 the limits are 5000 at once and 20000 a month, so 15001 + 5000 is one too much.
    /// Under 18, 30000 + 10000 is still allowed. Below 8 or with an unknown age even 1 is refused.
    /// </summary>
    [Theory]
    [InlineData(UserAccount.AgeLevel.Under16, 5000, 0, true), InlineData(UserAccount.AgeLevel.Under16, 5001, 0, false), InlineData(UserAccount.AgeLevel.Under16, 5000, 15001, false)]
    [InlineData(UserAccount.AgeLevel.Under18, 10000, 30000, true), InlineData(UserAccount.AgeLevel.Under18, 10001, 0, false)]
    [InlineData(UserAccount.AgeLevel.Under8, 1, 0, false), InlineData(UserAccount.AgeLevel.Unknown, 1, 0, false), InlineData(UserAccount.AgeLevel.Adult, 1e9, 1e9, true)]
    public void TheYoungMaySpendLittleAndHearWhy(UserAccount.AgeLevel age, double money, double spent, bool allowed)
    {
        var account = UserAccoutManager.Instance.CurrentAccount = new() { AgeRange = age };
        account.AddIap(spent);
        Assert.Equal(allowed, PurchaseChecker.CanPurchase(account, money));
        // A notice must appear exactly when the purchase is refused.
        Assert.Equal(!allowed, QuarnAntiAddictionPopupManager.Instance.isPopupOn);
    }

    /// <summary>He reads that it is on its way.</summary>
    void PayUnheard(string product)
    {
        var dialog = Buy(product);
        // The POSTs are cut off only once the dialog is open, so that it is the payment that
        // fails. Way stays like this until the caller changes it.
        Way = request => request.Method == HttpMethod.Post ? throw new HttpRequestException("the till is gone") : null;
        dialog.Pay.onClick!();
        StepUntil(() => Result != null);
        Assert.Equal((false, 1, ETips.Tips_PurchaseLate), (Result, PlayerPrefsManager.Instance.GetOrders().Count, Tips.Last()));
    }

    PayDialog Buy(string product = Handful)
    {
        // Cleared first, so that a wait for Result cannot end on the outcome of an earlier
        // purchase.
        Result = null;
        Shop.OnPurchaseClicked(product, "", (result, response) => (Result, _response) = (result, response));
        StepUntil(() => SdkDialog.Current is PayDialog);
        return (PayDialog)SdkDialog.Current!;
    }
}
