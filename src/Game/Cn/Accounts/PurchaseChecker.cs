/*
 * Checks an amount against the limit for one purchase and then, with what was spent this month,
 * against the monthly one. The first limit that is passed fires its event in UserAccoutManager.
 */
using Brimwold;
using AgeLevel = Quarn.CNUser.UserAccount.AgeLevel;

namespace Quarn.CNUser;

/// <summary>What players of an age may spend. In hundredths of a yuan.</summary>
public static class PurchaseChecker
{
    const int OnceAmountLimit_U16 = 5000, OnceAmountLimit_U18 = 10000, MonthlyAmountLimit_U16 = 20000, MonthlyAmountLimit_U18 = 40000;

    /// <summary>When it is too much, the player is told.</summary>
    public static bool CanPurchase(UserAccount? account, double money)
    {
        // No account or another age gives -1, so an amount of 0 or more is refused at the first
        // check.
        var (once, monthly) = account?.AgeRange switch
        {
            AgeLevel.Adult => (double.MaxValue, double.MaxValue),
            AgeLevel.Under18 => (OnceAmountLimit_U18, MonthlyAmountLimit_U18),
            AgeLevel.Under16 => (OnceAmountLimit_U16, MonthlyAmountLimit_U16),
            _ => (-1, -1),
        };
        SdkRelayLog.Log($"--- CanPurchase AgeRange={account?.AgeRange},money={money}");
        // The limit itself is allowed: under 16, 5000 passes and 5001 does not. With 16000 spent
        // this month, 5000 more makes 21000 and is refused.
        if (money > once) UserAccoutManager.Instance.FireExpenseOverRange();
        else if (account!.IAP is { } spent && spent.Monthly + money > monthly) UserAccoutManager.Instance.FireMonthlyExpenseOverRange();
        else return true;
        return false;
    }
}
