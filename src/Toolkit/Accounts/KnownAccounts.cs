using Quarn.CNUser;

namespace Brimwold;

/// <summary>Who has signed in on this device, how, and how he is forgotten.</summary>
public static class KnownAccounts
{
    const string ChannelsKey = "UsuallyLoginChannel";

    static EncryptedIntPref GameCenterLogins => new("gamecenter_login_count");

    extension(UserAccount account)
    {
        public static UserAccount.AgeLevel ParseAgeLevel(int age) => age switch
        {
            < 8 => UserAccount.AgeLevel.Under8,
            < 16 => UserAccount.AgeLevel.Under16,
            < 18 => UserAccount.AgeLevel.Under18,
            _ => UserAccount.AgeLevel.Adult,
        };
    }

    extension(UserAccountHistory history)
    {
        public void Delete(UserAccount account) => history.DeleteById(account.UID, account.LoginChannel);

        public Dictionary<string, UserAccount> GetChannelHistory(string channelName) => history.channelList.GetValueOrDefault(channelName) ?? [];

        public void DeleteHistory()
        {
            history.channelList.Clear();
            history.Save();
        }
    }

    extension(FileSaveLoad)
    {
        public static void DeleteHistory() => FileSaveLoad.SaveHistory(null);
    }

    extension(UserAccoutManager accout)
    {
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

        public void RefreshUsuallyLoginChannel(UserLoginChannel channel)
        {
            string known = accout.GetUsuallyLoginChannel();
            if (!known.Split(';').Contains($"{channel}")) Prefs.SetText(ChannelsKey, $"{known};{channel}");
        }

        /// <summary>Each way that was ever taken, with a semicolon before it.</summary>
        public string GetUsuallyLoginChannel() => Prefs.GetText(ChannelsKey);
    }

    extension(SdkManager)
    {
        // How often the device's own game service was asked who the player is.
        public static void GameCenter_add_login_count() => GameCenterLogins.SetValue(SdkManager.GameCenter_get_login_count() + 1).Save();
        public static int GameCenter_get_login_count() => GameCenterLogins.Value;
        public static void GameCenter_clear_login_count() => GameCenterLogins.SetValue(0).Save();

        /// <summary>Who he is there; nothing is forgotten when it does not tell.</summary>
        public static void channel_login_set_userid2(string value)
        {
            if (value != "") PlayerPrefsManager.Instance.ChannelLoginId2.SetValue(value).Save();
        }
    }

    extension(UserAccount)
    {
        public static string ChannelGameCenter => "gc";
    }
}

/// <summary>The ways to sign in, as the list of those that were used names them.</summary>
public enum UserLoginChannel { NotLogin, Visitor, QuarnAccount, Wechat, GameCenter, GooglePlay, AndroidChannel, Traditional, TapTap }
