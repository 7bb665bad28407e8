using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Brimwold;

/// <summary>How old the player is, and whether he may play now. Tells the sign-in how that ended.</summary>
public sealed class GameLoginManager : MonoGlobalSingleton<GameLoginManager>
{
    /// <summary>The dialog for somebody's age has done its part.</summary>
    public event Action? OnIdentitySuccess;

    /// <summary>The account service does not believe what the player has entered; gets its code.</summary>
    public event Action<int>? OnIdentityFailed;

    /// <summary>Hears whether he is signed in now.</summary>
    public event Action<bool>? OnAntiAddictionResultLogin;

    public event Action? OnShowLoginScene;

    static UserAccoutManager Accounts => UserAccoutManager.Instance;
    static QuarnAntiAddictionPopupManager Limits => QuarnAntiAddictionPopupManager.Instance;

    public void ShowLoginScene() => Guard.Tell(OnShowLoginScene);

    /// <summary>Somebody should be signed in.</summary>
    public void CheckUser()
    {
        if (Accounts.CurrentAccount is not { LoginState: UserAccount.UserLoginState.Logedin }) ShowLoginScene();
    }

    /// <summary>Has the account service check name and number that stand in the account.</summary>
    public void ValidateIdentity(UserAccount account)
    {
        Limits.OpenIndicator();
        QevGame.Sdk.Analytics?.Track_Cn_Verify("SUBMIT", SdkAnalytics.Const_Success);
        QuarnUserClient.ValidateIdentity(account, answer =>
        {
            Limits.CloseIndicator();
            bool isReal = answer.code == Response.CODE_SUCCESS;
            QevGame.Sdk.Analytics?.Track_Cn_Verify("FINISH", isReal ? SdkAnalytics.Const_Success : "FAIL");
            if (!isReal)
            {
                Guard.Tell(OnIdentityFailed, answer.code);
                return;
            }
            account.AgeRange = (UserAccount.AgeLevel)answer.data.addictLevel;
            SdkRelayLog.Log($"--- ValidateIdentity result AgeRange={account.AgeRange}");
            SdkRelay.VerifyingAge = (int)account.AgeRange;
            TellIdentified();
            Guard.Tell(OnAntiAddictionResultLogin, LogInIfAllowed(account));
        }, error =>
        {
            AccountDataUtil.onLoginNetworkError(error);
            GiveUpIdentity();
        });
    }

    internal void TellIdentified() => Guard.Tell(OnIdentitySuccess);

    /// <summary>The player's age stays unknown, so he cannot come in.</summary>
    public void GiveUpIdentity() => Guard.Tell(OnAntiAddictionResultLogin, false);

    /// <summary>Whoever is young reads by which rules he plays. Whoever may not play now is told why.</summary>
    public bool LogInIfAllowed(UserAccount account)
    {
        if (!AccountDataUtil.CanPassAntiddictionTime(account)) return false;
        if (account.AgeRange != UserAccount.AgeLevel.Adult) Limits.OpenNoticeTeenager();
        Accounts.Login(account);
        return true;
    }
}
