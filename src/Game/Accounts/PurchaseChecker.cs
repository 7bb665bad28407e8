using AgeLevel = Quarn.CNUser.UserAccount.AgeLevel;

namespace Quarn.CNUser;

/// <summary>What players of an age may spend, in hundredths of a yuan.</summary>
public static class PurchaseChecker
{
    public const int OnceAmountLimit_U16 = 5000, OnceAmountLimit_U18 = 10000, MonthlyAmountLimit_U16 = 20000, MonthlyAmountLimit_U18 = 40000;

    /// <summary>When it is too much, the player is told.</summary>
    public static bool CanPurchase(UserAccount? account, double money)
    {
        var (once, monthly) = account?.AgeRange switch
        {
            AgeLevel.Under16 => (OnceAmountLimit_U16, MonthlyAmountLimit_U16),
            AgeLevel.Under18 => (OnceAmountLimit_U18, MonthlyAmountLimit_U18),
            >= AgeLevel.Adult => (double.MaxValue, double.MaxValue),
            _ => (-1, -1),
        };
        SdkRelayLog.Log($"--- CanPurchase AgeRange={account?.AgeRange},money={money}");
        if (money > once) UserAccoutManager.Instance.FireExpenseOverRange();
        else if (SpentThisMonth(account) + money > monthly) UserAccoutManager.Instance.FireMonthlyExpenseOverRange();
        else return true;
        return false;
    }

    /// <summary>Of what the month allows; 0 for whoever may not pay at all.</summary>
    public static double MonthlyLeft(UserAccount? account) => Math.Max(account?.AgeRange switch
    {
        AgeLevel.Under16 => MonthlyAmountLimit_U16,
        AgeLevel.Under18 => MonthlyAmountLimit_U18,
        _ => 0,
    } - SpentThisMonth(account), 0);

    static double SpentThisMonth(UserAccount? account)
    {
        if (account?.IAP is not { } spent) return 0;
        // Somebody may have played into the new month.
        spent.Refresh();
        return spent.Monthly;
    }
}
