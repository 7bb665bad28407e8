using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Brimwold;

/// <summary>Ways into the game that its own sign-in does not take.</summary>
public static class GameLoginManagerWays
{
    static UserAccoutManager Accounts => UserAccoutManager.Instance;

    extension(GameLoginManager manager)
    {
        /// <summary>With name and password.</summary>
        public static void LoginNative() => QuarnLoginPopupManager.Instance.OpenLogin();

        /// <summary>Forgets all sign-ins of this computer.</summary>
        public static void onClearUserCache()
        {
            SdkRelayLog.LogWarning("--- onClearUserCache");
            Accounts.AccountHistory.DeleteHistory();
            Accounts.ClearCurrent();
        }

        /// <summary>Takes the player's age from the number in his account, without asking anybody.</summary>
        public void LocalValidateIdentity(UserAccount account)
        {
            manager.TellIdentified();
            LocalIdentityUtil.LocalValidateIdentity(account);
            if (account.AgeRange != UserAccount.AgeLevel.Unknown) manager.LogInIfAllowed(account);
        }

        /// <summary>Signs the account in, or asks for what is missing.</summary>
        public void LoginOrIdentify(UserAccount account)
        {
            if (account.LoginChannel == "") manager.ShowLoginScene();
            else if (account.AgeRange == UserAccount.AgeLevel.Unknown) QuarnLoginPopupManager.Instance.OpenUserIdentify(account);
            else manager.LogInIfAllowed(account);
        }

        /// <summary>An account that is known already has signed in anew.</summary>
        public static void onLoginServerResponedSuccess(UserAccount account, LoginResponse response) => AccountDataUtil.TakeOver(response.data, account);

        /// <summary>A store's channel knows how old its customer is.</summary>
        public static void OnUserAuthorized(bool authorized, int age)
        {
            if (Accounts.CurrentAccount is not { } account) return;
            account.AgeRange = authorized ? UserAccount.ParseAgeLevel(age) : UserAccount.AgeLevel.Unknown;
            if (authorized) Accounts.Login(account);
        }
    }
}
