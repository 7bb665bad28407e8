/*
 * Turns a login answer into a signed-in account, asks whether that account may play now, and
 * clears the screen when a login request got no answer. ParseLoginAccountInfo fills a new account
 * with names and token and leaves age and counts to TakeOver, which works just as well on an
 * account that exists already. CanPassAntiddictionTime should come after that, when age and counts
 * are current. Nothing is stored here: the state is in the account and the two managers.
 */
using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Brimwold;

/// <summary>Makes accounts of what the account service tells, and asks whether their owners may play now.</summary>
public static class AccountDataUtil
{
    static UserAccoutManager Accounts => UserAccoutManager.Instance;
    static QuarnAntiAddictionPopupManager Limits => QuarnAntiAddictionPopupManager.Instance;

    public static UserAccount ParseLoginAccountInfo(LoginResponse answer, string channel)
    {
        var data = answer.data;
        // Without a server time the clock stays as it is.
        if (!string.IsNullOrEmpty(data.serverTime)) TimerHelper.CorrectSysTime(data.serverTime);
        var account = new UserAccount
        {
            UID = data.userId ?? "",
            AccessToken = data.token ?? "",
            LoginChannel = channel,
            NickName = data.nickname ?? "",
            UnionId = data.unionId ?? "",
            PhoneNumber = data.phone ?? "",
        };
        TakeOver(data, account);
        SdkRelayLog.Log($"--- AgeRange:{account.AgeRange},age={data.age},validateIdentity={data.validateIdentity}");
        SdkRelayLog.Log($"--- totalPaymentAmount:{data.totalPaymentAmount},monthlyPaymentAmount={data.monthlyPaymentAmount},todayPaymentAmoun={data.todayPaymentAmount}");
        return account;
    }

    /// <summary>He is signed in. His age and his counts are what the service tells, whatever the account said.</summary>
    internal static void TakeOver(LoginRespData data, UserAccount account)
    {
        account.LoginState = UserAccount.UserLoginState.Logedin;
        // The level counts only together with validateIdentity 1: with 0 and an addictLevel of 3
        // the age is still Unknown.
        account.AgeRange = data.validateIdentity == 1 ? (UserAccount.AgeLevel)data.addictLevel : UserAccount.AgeLevel.Unknown;
        account.ResetOnline(data.totalOnlineTime, data.todayOnlineTime);
        account.ResetExpense(data.totalPaymentAmount, data.monthlyPaymentAmount, data.todayPaymentAmount);
    }

    /// <summary>When he may not, he is told why.</summary>
    public static bool CanPassAntiddictionTime(UserAccount account)
    {
        // The forbidden hour is asked first, so a player who also has no time left sees one
        // notice, not two.
        if (Accounts.IsRestrictedTime(account)) Limits.OpenNotGameTime();
        else if (Accounts.HasTimeLeft(account)) return true;
        else Limits.OpenNoTimeLeftPopup(account.AgeRange);
        return false;
    }

    public static void onLoginNetworkError(string message)
    {
        SdkRelayLog.LogWarning("Login failed network error " + message);
        Limits.CloseIndicator();
        // Must come before the error opens, or it could close that one instead.
        QuarnLoginPopupManager.Instance.CloseCurrentPopup();
        QuarnLoginPopupManager.Instance.OpenNetworkError();
    }
}
