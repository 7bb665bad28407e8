using Regulation = Quarn.CNUser.AntiAddictionTimeChecker.TimeRegulation;

namespace Quarn.CNUser;

// What the young may do, and what their notices tell when they are closed.
public sealed partial class UserAccoutManager
{
    /// <summary>The young are looked after once in so many frames.</summary>
    const int _update_interval = 100;

    int _update_count;

    /// <summary>He wants to spend more than his age allows, at once or in a month.</summary>
    public event Action<UserAccount?>? OnExpenseOverRange, OnMonthlyExpenseOverRange;

    public event Action<UserAccount>? OnLoginForbiddenTime, OnTenMinutesLeft, OnNoTimeLeft;

    /// <summary>He has read by which rules he plays.</summary>
    public event Action<UserAccount?>? OnReadedUnderAgeTip;

    public event Action? OnCloseUnderAgeNotice, OnCloseTenMinutesLeftAndContinueGame, OnCloseNoGachaLeftForToday;

    public AntiAddictionTimeChecker timeManager { get; } = new();

    /// <param name="amount">In hundredths of a yuan.</param>
    public bool CanPurchase(double amount) => PurchaseChecker.CanPurchase(CurrentAccount, amount);

    /// <summary>It has been paid.</summary>
    public void Purchase(int amount) => CurrentAccount?.AddIap(amount);

    public bool IsRestrictedTime(UserAccount? account) => account == null || timeManager.IsBadTime(account);

    /// <summary>Asked before somebody begins: it ends the counting that runs.</summary>
    public bool HasTimeLeft(UserAccount? account) => timeManager.HasTimeLeft(account);

    /// <summary>Looks whether he may go on playing, and tells whoever listens when not.</summary>
    public Regulation CheckRegulation(UserAccount account)
    {
        var regulation = timeManager.CheckOnlineTime(account);
        Guard.Tell(regulation switch
        {
            Regulation.ForbidLogin => OnLoginForbiddenTime,
            Regulation.RemainTenMinute => OnTenMinutesLeft,
            Regulation.Exit => OnNoTimeLeft,
            _ => null,
        }, account);
        return regulation;
    }

    public void FireExpenseOverRange() => Guard.Tell(OnExpenseOverRange, CurrentAccount);
    public void FireMonthlyExpenseOverRange() => Guard.Tell(OnMonthlyExpenseOverRange, CurrentAccount);
    public void FireCloseUnderAgePipPop() => Guard.Tell(OnReadedUnderAgeTip, CurrentAccount);
    public void FireCloseUnderAgeNotice() => Guard.Tell(OnCloseUnderAgeNotice);
    public void FireCloseTenMinutesLeftAndContinueGame() => Guard.Tell(OnCloseTenMinutesLeftAndContinueGame);
    public void FireCloseNoGachaLeftForToday() => Guard.Tell(OnCloseNoGachaLeftForToday);

    protected override void Update()
    {
        if (CurrentAccount is not { } account || !IsLogin) return;
        if (account.AgeRange == UserAccount.AgeLevel.Adult) timeManager.CheckOnlineTime(account);
        else if (++_update_count >= _update_interval)
        {
            _update_count = 0;
            CheckRegulation(account);
        }
    }
}
