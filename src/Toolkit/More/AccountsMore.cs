/*
 * Adds helpers to the account classes: mock accounts, a daily limit on gacha, the login history,
 * the current account and the popups. A draw goes from the manager's Gacha through the account
 * into its UserGachaData, and CanGacha reads it back under the same key. Checking and recording
 * are separate calls, so the caller has to make both. The login channels that were used are kept
 * apart from the accounts, as one text in Prefs.
 */
using System.Globalization;
using Quarn.CNUser;

namespace Brimwold;

/// <summary>More of accounts, and of the dialogs about them.</summary>
public static class AccountsMore
{
    const int TokenLength = 5;

    extension(AccoutMock)
    {
        public static UserAccount CreateAdult() => AccoutMock.Create(UserAccount.AgeLevel.Adult);
        public static UserAccount Create16() => AccoutMock.Create(UserAccount.AgeLevel.Under18);

        // The state is Logedin from the start, so a mock needs no login of its own.
        public static UserAccount RandAccount() =>
            new() { AccessToken = AccoutMock.randomstring(TokenLength), RefreshToken = AccoutMock.randomstring(TokenLength), LoginState = UserAccount.UserLoginState.Logedin };

        static UserAccount Create(UserAccount.AgeLevel age)
        {
            var account = AccoutMock.RandAccount();
            account.AgeRange = age;
            account.ResetOnline(0, 0);
            account.ResetExpense(0, 0, 0);
            return account;
        }
    }

    extension(PurchaseChecker)
    {
        // The limit holds for each gacha name by itself, and an account without any draws has all
        // of it left. Recording does not stop at the limit, so the result can fall below zero;
        // CanGacha therefore asks for more than 0.
        public static int GachaLeft(UserAccount account, string gacha) => PurchaseChecker.DAILY_GACHA_LIMIT - (account.Gacha?.Get(gacha) ?? 0);
        public static bool CanGacha(UserAccount account, string gacha) => PurchaseChecker.GachaLeft(account, gacha) > 0;
    }

    extension(UserAccount account)
    {
        // The first arm that fits wins and its bound is exclusive: 7 gives Under8, 8 gives
        // Under16, 17 gives Under18 and 18 gives Adult. A negative age falls into Under8.
        public static UserAccount.AgeLevel ParseAgeLevel(int age) => age switch
        {
            < 8 => UserAccount.AgeLevel.Under8,
            < 16 => UserAccount.AgeLevel.Under16,
            < 18 => UserAccount.AgeLevel.Under18,
            _ => UserAccount.AgeLevel.Adult,
        };

        // The data is created with the first draw; until then Gacha may be null, which GachaLeft
        // counts as 0.
        public void AddGacha(string gacha, int count) => (account.Gacha ??= new()).Add(gacha, count);
    }

    extension(UserGachaData data)
    {
        /// <summary>Nothing without a name.</summary>
        public void Add(string? name, int value)
        {
            if (string.IsNullOrEmpty(name)) return;
            // Adds to the entry under today's key, or begins one: draws of 2 and then 3 leave a
            // single entry with 5.
            if (data.Find(name) is { } entry) entry.value += value;
            else data.gachaCount.Add(new() { name = OfToday(name), value = value });
        }

        public int Get(string? name) => string.IsNullOrEmpty(name) ? 0 : data.Find(name)?.value ?? 0;

        UserDataEntry? Find(string name) => data.gachaCount.Find(entry => entry.name == OfToday(name));
    }

    /// <summary>
    /// Builds the key from the name and the local day of the year, 1 to 366. Add and Get must both
    /// go through it, or they would miss each other's entries.
    /// </summary>
    static string OfToday(string name) => Utils.FormatString(name, Time.Clock.GetLocalNow().DayOfYear);

    extension(UserAccountHistory history)
    {
        public void Delete(UserAccount account) => history.DeleteById(account.UID, account.LoginChannel);

        // For a known channel this is the live dictionary, so changes to it change the history.
        // For an unknown one it is a new, empty one that is not put into the history.
        public Dictionary<string, UserAccount> GetChannelHistory(string channelName) => history.channelList.GetValueOrDefault(channelName) ?? [];

        public void DeleteHistory()
        {
            history.channelList.Clear();
            history.Save();
        }
    }

    const string ChannelsKey = "UsuallyLoginChannel";

    extension(UserAccoutManager accout)
    {
        // Without a current account there is nobody to count for: this allows the draw, and Gacha
        // records nothing.
        public bool CanGacha(string gacha) => accout.CurrentAccount == null || PurchaseChecker.CanGacha(accout.CurrentAccount, gacha);
        public void Gacha(string gacha, int amount) => accout.CurrentAccount?.AddGacha(gacha, amount);
        // He has read that he may not play now.
        public void FireCloseNoTimeLeft() => accout.Logout(dispatch: true, removeUserAccount: false);
        public void FireTenMinutesLeftAndLogout() => accout.Logout(dispatch: true, removeUserAccount: false);
        public void FireForbidenLogin() => accout.Logout(dispatch: true, removeUserAccount: false);

        // Says nothing of the login state: after SaveAccountInfo it is true, though the account
        // stands at Logout.
        public bool HasAccount => accout.CurrentAccount != null;

        /// <summary>Forgets him for now; the disk still knows him.</summary>
        public void ClearAccountInfo()
        {
            // The counter is stopped first, because it needs the account that the next line lets
            // go.
            if (accout.CurrentAccount is { } account) accout.timeManager.StopTimeCounter(account);
            accout.CurrentAccount = null;
        }

        /// <summary>Somebody who is to sign in at the next start.</summary>
        public void SaveAccountInfo(UserAccount account)
        {
            // Set before saving, so that the stored account carries Logout too.
            account.LoginState = UserAccount.UserLoginState.Logout;
            accout.CurrentAccount = account;
            FileSaveLoad.SaveAccount(account);
        }

        public void RefreshUsuallyLoginChannel(UserLoginChannel channel)
        {
            string known = accout.GetUsuallyLoginChannel();
            // Compares whole names between semicolons, not parts of the text. With ";Visitor"
            // stored, Wechat makes it ";Visitor;Wechat", and a second Visitor changes nothing.
            if (!known.Split(';').Contains($"{channel}")) Prefs.SetText(ChannelsKey, $"{known};{channel}");
        }

        /// <summary>Each way that was ever taken, with a semicolon before it.</summary>
        public string GetUsuallyLoginChannel() => Prefs.GetText(ChannelsKey);
    }

    extension(QuarnAntiAddictionPopupManager popup)
    {
        /// <summary>How long he may play today.</summary>
        public void OpenRemainTimeNotice(UserAccount account)
        {
            var rules = UserAccoutManager.Instance.timeManager;
            // Time that is overdrawn is shown as 0, not as a negative number.
            var left = TimeSpan.FromSeconds(Math.Max(rules.gamingTimeLeft(account), 0));
            string day = rules.IsHolidy ? $"Limit_Day_Holiday({Hours(rules.Holiday_OnlineTimeLimit)})" : $"Limit_Day_Normal({Hours(rules.Day_OnlineTimeLimit)})";
            // TotalHours is cut to whole hours, and seconds are dropped: 5400 seconds give 1 and
            // 30, while 3599 give the short form with 59.
            popup.OpenLimit(day, left.TotalHours >= 1 ? $"Limit_TimeLeft_Hours({(int)left.TotalHours}, {left.Minutes})" : $"Limit_TimeLeft({left.Minutes})");
        }

        public void OpenPurchaseNoticeTeenager() => popup.Push(popup.underAgePurchaseNotice);
        public void OpenNetworkError() => popup.OpenErrorPopup(ErrPopupType.Usually, "Start_NetworkFailure");
        public void OpenGame() => popup.OpenNetworkError();
    }

    /// <summary>
    /// At most one decimal: 5400 gives 1.5 and 3600 gives 1. The invariant culture keeps the point,
    /// since a comma separates arguments in these texts.
    /// </summary>
    static string Hours(int seconds) => (seconds / 3600d).ToString("0.#", CultureInfo.InvariantCulture);

    extension(QuarnLoginPopupManager popup)
    {
        public bool IsShowIndicator() => popup.IsOpen(popup.indicator);
        // The id and password are read when the callback runs, not when the popup is asked for.
        public void OpenAutoRegister(UserAccount account) => popup.Push(popup.autoRegister, () => (popup.autoRegister.Account, popup.autoRegister.Password) = (account.UID, account.Password));
        public void OpenUserCancelAuthError() => popup.OpenTip("Login_Cancelled");
        public void OpenIdentityFailedError() => popup.OpenTip("Identity_Failed");
        public void OpenNotInstall() => popup.OpenTip("Login_NotInstalled");
    }

    extension(UserLoginPopup popup)
    {
        // Only an exact 8, 12 or 16 shows its mark and hides the other two; another age, such as
        // 10, hides all three.
        public void SetAge(uint age) => (popup.age8.Active, popup.age12.Active, popup.age16.Active) = (age == 8, age == 12, age == 16);
    }
}

/// <summary>The ways to sign in, as the list of those that were used names them.</summary>
public enum UserLoginChannel { NotLogin, Visitor, QuarnAccount, Wechat, GameCenter, GooglePlay, AndroidChannel, Traditional, TapTap }
