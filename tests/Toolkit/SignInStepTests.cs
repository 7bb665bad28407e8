/*
 * Covers three parts of signing in and paying: steps that run side by side, answers of a store
 * that arrive on another thread, and the details that a login response writes into an account. The
 * first two note what they hear in _told, whose order is then compared. Step is a process that
 * ends inside its own start, so a parallel run is over when Start returns.
 */
using Quarn.CNUser;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class SignInStepTests : GameTest
{
    /// <summary>
    /// The test framework makes a new object for each case, so the list starts empty.
    /// </summary>
    readonly List<string> _told = [];

    /// <summary>
    /// The mark ! makes a step fail. In "a! b" the failure of a ends the run before b is started,
    /// so b is not told.
    /// </summary>
    [Theory]
    [InlineData("", "done 0"), InlineData("a b", "a b done 0"), InlineData("a! b", "a failed 7")]
    public void Steps_side_by_side_end_together_or_with_the_first_that_fails(string steps, string told)
    {
        var all = new ActionProcessParallel();
        foreach (string step in steps.Split(' ', StringSplitOptions.RemoveEmptyEntries)) all.Add(new Step(step, _told));
        all.Start(process => _told.Add($"done {process?.code}"), process => _told.Add($"failed {process?.code}"));
        Assert.Equal(told, string.Join(' ', _told));
        // Only the run without steps is left in the state end; the others are back at none,
        // whether they were done or failed.
        Assert.Equal(steps == "" ? ActionState.end : ActionState.none, all.state);
    }

    [Fact]
    public void A_store_answers_in_the_next_frame_and_in_its_order()
    {
        var adapter = AndroidBaseAdapter.Instance;
        adapter.Login(AndroidBaseAdapter.LoginType.QQ);
        Assert.Equal((false, false, ""), (adapter.Exit(), adapter.isInPaying(), adapter.getOaid()));

        var payment = new AndroidBaseAdapter.SinglePayProxy(adapter);
        adapter.OnPurchaseCancel = order => _told.Add($"{order} cancelled");
        adapter.OnPurchaseFail = (order, code) => _told.Add($"{order} failed {code}");
        // The calls come from a thread of their own and are over after Join, yet nothing is told
        // until App.Step passes them on in the game's thread.
        var store = new Thread(() =>
        {
            payment.onCancel("1");
            payment.onFailure("2", 3);
            // No handler is set for success, and the frame must get past this call without an
            // exception.
            payment.onSuccess("nobody", "listens");
        });
        store.Start();
        store.Join();
        Assert.Empty(_told);
        App.Step();
        Assert.Equal(["1 cancelled", "2 failed 3"], _told);
        Assert.Throws<InvalidOperationException>(() => new AndroidBaseAdapter.LoginProxy(adapter).onLogin("", "", ""));
    }

    /// <summary>Whoever has not shown his age this time is of no age, whatever the account said.</summary>
    [Theory]
    [InlineData(1, UserAccount.AgeLevel.Under16), InlineData(0, UserAccount.AgeLevel.Unknown)]
    public void A_known_account_takes_over_what_the_service_tells(int hasShown, UserAccount.AgeLevel age)
    {
        // The account starts as Adult, so both rows show that the old age is overwritten: by
        // Under16 when it was shown, else by Unknown.
        var account = new UserAccount { UID = "5", AgeRange = UserAccount.AgeLevel.Adult };
        GameLoginManager.onLoginServerResponedSuccess(account, new() { data = new() { validateIdentity = hasShown, addictLevel = (int)UserAccount.AgeLevel.Under16, todayOnlineTime = 60, monthlyPaymentAmount = 600 } });
        Assert.Equal(("5", age, 60, 600), (account.UID, account.AgeRange, account.Online!.Today, account.IAP!.Monthly));
    }

    /// <summary>
    /// Notes its name without the mark, then fails with code 7 or completes at once.
    /// </summary>
    sealed class Step(string name, List<string> told) : AbstrackActionProcess
    {
        protected override void OnStart()
        {
            base.OnStart();
            told.Add(name.TrimEnd('!'));
            if (name.EndsWith('!')) Fail(7, "");
            else OnComplete();
        }
    }
}
