/*
 * Opens the notices for minors on one stack of dialogs. Each opening method hands Push a dialog
 * and, where its content varies, a delegate that fills it. Push ignores a dialog that is already
 * open and does not run its delegate, so a notice on the screen keeps what it says. The purchase
 * notices choose their text by age and take the remaining amount from PurchaseChecker.
 */
using System.Globalization;
using Quarn.CNUser;
using AgeLevel = Quarn.CNUser.UserAccount.AgeLevel;

namespace Brimwold;

/// <summary>What the rules for minors tell the player, wherever he is.</summary>
public sealed class QuarnAntiAddictionPopupManager : PopupStack
{
    static QuarnAntiAddictionPopupManager? _instance;

    public UnderAgeNoTimeLeftPopup underAgeNoTimeLeftPopup = null!;
    public UnderAgeTenMinutesLeftPopup underAgeTenMinutesLeftPopup = null!;
    public UnderAgeNotGameTimePopup underAgeNotGameTimePopup = null!;
    public AntiAddictionRulesPopup antiAddictionRules = null!;
    public UnderAgePurchaseRulesPopup underAgePurchaseNotice = null!;
    public ErrorMsgPopup errorMsgPopup = null!;
    public PurchaseLimitPopup purchaseLimitPopup = null!;
    public AntiAddictionIndicator indicator = null!;

    /// <summary>
    /// Made from its template on first use, and made again once the kept one is no longer alive.
    /// </summary>
    public static QuarnAntiAddictionPopupManager Instance => _instance.Alive() ? _instance : _instance = Create<QuarnAntiAddictionPopupManager>("Limits");

    public void OpenNoTimeLeftPopup(AgeLevel level) => Push(underAgeNoTimeLeftPopup, () => underAgeNoTimeLeftPopup.SetAge(level));
    public void OpenTenMinutesLeftPopup(AgeLevel level) => Push(underAgeTenMinutesLeftPopup, () => underAgeTenMinutesLeftPopup.SetAge(level));
    public void OpenNotGameTime() => Push(underAgeNotGameTimePopup);

    /// <summary>The rules by which minors play. <see cref="UserAccoutManager.OnReadedUnderAgeTip"/> tells when they are read.</summary>
    public void OpenNoticeTeenager() => Push(antiAddictionRules);

    /// <param name="key">Of the text that says what is wrong.</param>
    public void OpenErrorPopup(ErrPopupType errPopupType, string key) => Push(errorMsgPopup, () => errorMsgPopup.SetMsg(errPopupType, key));

    /// <summary>
    /// Uses the same dialog as OpenErrorPopup, so neither shows anything while the other's message
    /// is open. Closing this one leads to ExitGame.
    /// </summary>
    public void OpenForbidLogin() => Push(errorMsgPopup, () =>
    {
        errorMsgPopup.SetMsg(ErrPopupType.ExitGame, "Limit_Forbidden");
        // The text takes the days of play as an argument, worded by whether this year's holidays
        // are known, so the finished text is set after the plain key.
        errorMsgPopup.Detail.Value = PlayDays.GetText("Limit_Forbidden");
    });

    /// <summary>Something costs more than he may pay at once.</summary>
    public void OpenOncePurchaseNotice(UserAccount? account)
    {
        // No account counts as Unknown. An adult matches no case, and nothing opens.
        switch (account?.AgeRange ?? AgeLevel.Unknown)
        {
            case AgeLevel.Unknown: OpenErrorPopup(ErrPopupType.Usually, "Limit_Pay_Unknown"); break;
            // CanPurchase gives this age a limit of -1, so there is no remaining amount to show
            // and the plain message is enough.
            case AgeLevel.Under8: OpenErrorPopup(ErrPopupType.Usually, "Limit_Pay_Under8"); break;
            case AgeLevel.Under16: OpenPurchaseLimit("Limit_Pay_Under16", account); break;
            case AgeLevel.Under18: OpenPurchaseLimit("Limit_Pay_Under18", account); break;
        }
    }

    /// <summary>He has paid nearly all that he may pay in a month.</summary>
    public void OpenMonthlyPurchaseNotice(UserAccount? account)
    {
        // Other ages open nothing here: CanPurchase stops Unknown and Under8 at the limit for a
        // single purchase, before it looks at the month.
        if (account?.AgeRange == AgeLevel.Under16) OpenPurchaseLimit("Limit_Month_Under16", account);
        else if (account?.AgeRange == AgeLevel.Under18) OpenPurchaseLimit("Limit_Month_Under18", account);
    }

    /// <summary>
    /// The back key does not close it, so whoever opens it has to call CloseIndicator. Opening it
    /// twice is not counted; one close ends it.
    /// </summary>
    public void OpenIndicator() => Push(indicator);
    public void CloseIndicator() => indicator.ForceClose();

    /// <summary>The player reads yuan, the account counts hundredths.</summary>
    void OpenPurchaseLimit(string key, UserAccount? account) =>
        OpenLimit(key, $"Limit_MonthLeft({(PurchaseChecker.MonthlyLeft(account) / 100).ToString(CultureInfo.InvariantCulture)})");

    /// <summary>
    /// The second text is a key with its argument. Somebody under 16 who has spent 5000 of 20000
    /// hundredths has 15000 left, which arrives here as Limit_MonthLeft(150).
    /// </summary>
    internal void OpenLimit(string key, string left) => Push(purchaseLimitPopup, () =>
    {
        purchaseLimitPopup.SetMsg(ErrPopupType.Usually, key);
        purchaseLimitPopup.SetRemainMsg(left);
    });
}
