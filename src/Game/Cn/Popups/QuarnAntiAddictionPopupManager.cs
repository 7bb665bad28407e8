using Quarn.CNUser;

namespace Brimwold;

/// <summary>What the rules for minors tell the player, wherever he is.</summary>
public sealed class QuarnAntiAddictionPopupManager : PopupStack
{
    static QuarnAntiAddictionPopupManager? _instance;

    public UnderAgePurchaseRulesPopup underAgePurchaseNotice = null!;
    public AntiAddictionIndicator indicator = null!;

    public static QuarnAntiAddictionPopupManager Instance => _instance.Alive() ? _instance : _instance = Create<QuarnAntiAddictionPopupManager>("Limits");

    /// <summary>From now on nobody is refused a purchase without a word.</summary>
    public static void Init()
    {
        var accounts = UserAccoutManager.Instance;
        accounts.OnExpenseOverRange += static _ => Instance.OpenPurchaseNoticeTeenager();
        accounts.OnMonthlyExpenseOverRange += static _ => Instance.OpenPurchaseNoticeTeenager();
    }

    public void OpenPurchaseNoticeTeenager() => Push(underAgePurchaseNotice);
    public void OpenIndicator() => Push(indicator);
    public void CloseIndicator() => indicator.ForceClose();
}
