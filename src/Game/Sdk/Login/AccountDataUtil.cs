/*
 * Builds the account that ProcessLogin checks against the playing hours and then logs in. It also
 * corrects the game's clock, unless the server sent no time.
 */
using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Brimwold;

/// <summary>Makes accounts of what the account service tells.</summary>
public static class AccountDataUtil
{
    /// <summary>
    /// An age level counts only when validateIdentity is 1. Otherwise it is Unknown, and
    /// ProcessLogin shows the rules for minors before it completes.
    /// </summary>
    public static UserAccount ParseLoginAccountInfo(LoginResponse answer, string channel)
    {
        var data = answer.data;
        if (data.serverTime != "") TimerHelper.CorrectSysTime(data.serverTime);
        var account = new UserAccount
        {
            UID = data.userId,
            AccessToken = data.token,
            LoginChannel = channel,
            NickName = data.nickname,
            UnionId = data.unionId,
            PhoneNumber = data.phone,
            AgeRange = data.validateIdentity == 1 ? (UserAccount.AgeLevel)data.addictLevel : UserAccount.AgeLevel.Unknown,
        };
        account.ResetOnline(data.totalOnlineTime, data.todayOnlineTime);
        account.ResetExpense(data.totalPaymentAmount, data.monthlyPaymentAmount, data.todayPaymentAmount);
        return account;
    }
}
