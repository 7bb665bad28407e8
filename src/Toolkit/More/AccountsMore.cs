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
        public static int GachaLeft(UserAccount account, string gacha) => PurchaseChecker.DAILY_GACHA_LIMIT - (account.Gacha?.Get(gacha) ?? 0);
        public static bool CanGacha(UserAccount account, string gacha) => PurchaseChecker.GachaLeft(account, gacha) > 0;
    }

    extension(UserAccount account)
    {
        public void AddGacha(string gacha, int count) => (account.Gacha ??= new()).Add(gacha, count);
    }

    extension(UserAccountHistory history)
    {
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
        public bool CanGacha(string gacha) => accout.CurrentAccount == null || PurchaseChecker.CanGacha(accout.CurrentAccount, gacha);
        public void Gacha(string gacha, int amount) => accout.CurrentAccount?.AddGacha(gacha, amount);
        // He has read that he may not play now.
        public void FireCloseNoTimeLeft() => accout.Logout(dispatch: true, removeUserAccount: false);
        public void FireTenMinutesLeftAndLogout() => accout.Logout(dispatch: true, removeUserAccount: false);
        public void FireForbidenLogin() => accout.Logout(dispatch: true, removeUserAccount: false);

        public bool HasAccount => accout.CurrentAccount != null;

        /// <summary>Forgets him for now; the disk still knows him.</summary>
        public void ClearAccountInfo()
        {
            if (accout.CurrentAccount is { } account) accout.timeManager.StopTimeCounter(account);
            accout.CurrentAccount = null;
        }

        /// <summary>Somebody who is to sign in at the next start.</summary>
        public void SaveAccountInfo(UserAccount account)
        {
            account.LoginState = UserAccount.UserLoginState.Logout;
            accout.CurrentAccount = account;
            FileSaveLoad.SaveAccount(account);
        }

        public void RefreshUsuallyLoginChannel(UserAccount.UserLoginChannel channel)
        {
            string known = accout.GetUsuallyLoginChannel();
            if (!known.Split(';').Contains($"{channel}")) Prefs.SetText(ChannelsKey, $"{known};{channel}");
        }

        /// <summary>Each way that was ever taken, with a semicolon before it.</summary>
        public string GetUsuallyLoginChannel() => Prefs.GetText(ChannelsKey);
    }

    extension(QuarnAntiAddictionPopupManager popup)
    {
        public void OpenPurchaseNoticeTeenager() => popup.Push(popup.underAgePurchaseNotice);
        public void OpenNetworkError() => popup.OpenErrorPopup(ErrPopupType.Usually, "Start_NetworkFailure");
        public void OpenGame() => popup.OpenNetworkError();
    }

    extension(QuarnLoginPopupManager popup)
    {
        public void OpenAutoRegister(UserAccount account) => popup.Push(popup.autoRegister, () => (popup.autoRegister.Account, popup.autoRegister.Password) = (account.UID, account.Password));
        public void OpenUserCancelAuthError() => popup.OpenTip("Login_Cancelled");
        public void OpenIdentityFailedError() => popup.OpenTip("Identity_Failed");
        public void OpenNotInstall() => popup.OpenTip("Login_NotInstalled");
    }

    extension(UserLoginPopup popup)
    {
        public void SetAge(uint age) => (popup.age8.Active, popup.age12.Active, popup.age16.Active) = (age == 8, age == 12, age == 16);
    }
}
