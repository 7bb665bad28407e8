/*
 * Pairs each call of the account client with the request it should send, written as a path and
 * then its parameters in alphabetical order. Ask takes the whole table, and each row hands the
 * callbacks it is given to the client. One-letter arguments make it visible which value ends up
 * under which name.
 */
using Quarn.CNUser.Net;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class AccountRequestTests : AccountTest
{
    [Fact]
    public void EachRequestSaysWhatTheServiceWants() => Ask(
    [
        ((done, error) => QuarnUserClient.LoginWechat("C", "O", done, error), "user/login time accountType=chat thirdpartyCode=C user={}"),
        ((done, error) => QuarnUserClient.LoginTapTap("C", "T", done, error), "user/login accountType=taptap socialId=C token=T user={}"),
        ((done, error) => QuarnUserClient.LoginGameCenter("P", "G", "M", done, error), "user/login accountType=gc gcGameId=G gcTeamId=M socialId=P user={}"),
        ((done, error) => QuarnUserClient.AutoRegister("S", "qq", "T", done, error), "user/register accountType=qq socialId=S token=T"),
        ((done, error) => QuarnUserClient.validateSmsCode(Player, "1234", done, error), "validateSmsCode time smsCode=1234 smsType=1 token=T"),
        ((done, error) => QuarnUserClient.GetIAPRecords(done, error, Player), "user/payment gameUserId=0 token=T"),
        ((done, error) => QuarnUserClient.TempPurchase(Player, "O", "G", done, error), "iap/verify/receipt productId=G socialId=7 token=T transId=O"),
        ((done, error) => QuarnUserClient.RefreshDataToken(Player, done, error), $"osssts time deviceId={QuarnUserClient.DeviceId} socialId=7 token=T"),
        ((done, error) => QuarnUserClient.DataDownload(Player, done, error), "user/data token=T"),
        ((done, error) => QuarnUserClient.DataUpload(Player, "D", done, error), "user/sync token=T userData=D"),
        ((done, _) =>
        {
            // Three logouts but one expected request: without a player, or with a blank one,
            // nothing should be sent. Logout takes no callback here, so the row calls done by
            // itself.
            QuarnUserClient.Logout(null);
            QuarnUserClient.Logout(new());
            QuarnUserClient.Logout(Player);
            done(new());
        }, "logout token=T"),
    ]);
}
