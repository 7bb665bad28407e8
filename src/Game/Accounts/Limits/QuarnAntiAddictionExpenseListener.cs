/*
 * Passes the two spending events of the account manager on to the notices that explain them, as
 * long as the component is enabled.
 */
using Quarn.CNUser;

namespace Brimwold;

/// <summary>Tells the young why they cannot buy something.</summary>
public sealed class QuarnAntiAddictionExpenseListener : Component
{
    UserAccoutManager _accounts = null!;

    /// <summary>
    /// Kept in a field, so that OnDisable unsubscribes from the same object that OnEnable
    /// subscribed to.
    /// </summary>
    protected override void Wake() => _accounts = UserAccoutManager.Instance;

    protected override void OnEnable()
    {
        _accounts.OnExpenseOverRange += noticePurchaseAmountOverRange;
        _accounts.OnMonthlyExpenseOverRange += noticeMonthlyExpenseOverRange;
    }

    /// <summary>
    /// Mirrors OnEnable: a handler left subscribed would go on opening notices, and enabling again
    /// would add it a second time.
    /// </summary>
    protected override void OnDisable()
    {
        _accounts.OnExpenseOverRange -= noticePurchaseAmountOverRange;
        _accounts.OnMonthlyExpenseOverRange -= noticeMonthlyExpenseOverRange;
    }

    static void noticePurchaseAmountOverRange(UserAccount? account) => QuarnAntiAddictionPopupManager.Instance.OpenOncePurchaseNotice(account);
    static void noticeMonthlyExpenseOverRange(UserAccount? account) => QuarnAntiAddictionPopupManager.Instance.OpenMonthlyPurchaseNotice(account);
}
