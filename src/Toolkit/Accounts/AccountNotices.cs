/*
 * Adds ready-made notices to the popup managers, a holiday lookup to JJR and an age switch to
 * UserLoginPopup. Most members only choose a window or a text key and hand it to the manager's own
 * Push, OpenTip or OpenErrorPopup. The notice of remaining time also builds its text, from the
 * limits in UserAccoutManager's timeManager. No state is kept here.
 */
using System.Globalization;
using Quarn.CNUser;

namespace Brimwold;

/// <summary>More notices about accounts and the rules for minors.</summary>
public static class AccountNotices
{
    extension(QuarnAntiAddictionPopupManager popup)
    {
        /// <summary>How long he may play today.</summary>
        public void OpenRemainTimeNotice(UserAccount account)
        {
            var rules = UserAccoutManager.Instance.timeManager;
            // Overdrawn time counts as zero, so the notice never shows negative minutes.
            var left = TimeSpan.FromSeconds(Math.Max(rules.gamingTimeLeft(account), 0));
            string day = rules.IsHolidy ? $"Limit_Day_Holiday({Hours(rules.Holiday_OnlineTimeLimit)})" : $"Limit_Day_Normal({Hours(rules.Day_OnlineTimeLimit)})";
            // 5400 seconds give Limit_TimeLeft_Hours(1, 30) and 1800 give Limit_TimeLeft(30);
            // seconds beyond a full minute are dropped.
            popup.OpenLimit(day, left.TotalHours >= 1 ? $"Limit_TimeLeft_Hours({(int)left.TotalHours}, {left.Minutes})" : $"Limit_TimeLeft({left.Minutes})");
        }

        public void OpenPurchaseNoticeTeenager() => popup.Push(popup.underAgePurchaseNotice);
        public void OpenNetworkError() => popup.OpenErrorPopup(ErrPopupType.Usually, "Start_NetworkFailure");
        public void OpenGame() => popup.OpenNetworkError();
    }

    extension(JJR days)
    {
        public int CheckForHolidays(DateTime date) => days.Determine(date);
    }

    /// <summary>
    /// 5400 becomes 1.5. The invariant culture keeps the point, as a decimal comma would look like
    /// the one between two arguments.
    /// </summary>
    static string Hours(int seconds) => (seconds / 3600d).ToString("0.#", CultureInfo.InvariantCulture);

    extension(QuarnLoginPopupManager popup)
    {
        public bool IsShowIndicator() => popup.IsOpen(popup.indicator);
        public void OpenAutoRegister(UserAccount account) => popup.Push(popup.autoRegister, () => (popup.autoRegister.Account, popup.autoRegister.Password) = (account.UID, account.Password));
        public void OpenUserCancelAuthError() => popup.OpenTip("Login_Cancelled");
        public void OpenIdentityFailedError() => popup.OpenTip("Identity_Failed");
        public void OpenNotInstall() => popup.OpenTip("Login_NotInstalled");
    }

    extension(UserLoginPopup popup)
    {
        // Any age other than 8, 12 or 16 switches all three off.
        public void SetAge(uint age) => (popup.age8.Active, popup.age12.Active, popup.age16.Active) = (age == 8, age == 12, age == 16);
    }
}
