/*
 * Adds calls to QuarnUserClient, each of which fills a request, names the service's path and
 * leaves sending to Http.Post. The result comes back later through one of two callbacks: response
 * gets the typed answer, error gets a text. A response may still carry a failure, so callers
 * compare its code with Response.CODE_SUCCESS. Calls for a signed-in player take the token from
 * the account given, which must therefore have signed in before. Http itself gains a plain GET and
 * a way to empty its queue.
 */
using System.Globalization;

namespace Quarn.CNUser.Net;

/// <summary>More that the account service can be asked; see <see cref="QuarnUserClient"/>.</summary>
public static class AccountRequests
{
    /// <summary>
    /// Shared by the three ways to sign in; accountType tells them apart.
    /// </summary>
    const string Login = "user/login";

    /// <summary>
    /// Counts ticks of 100 nanoseconds on TimerHelper's clock, not Unix seconds, and is read anew
    /// for each request.
    /// </summary>
    static long Now => TimerHelper.GetNowTime().Ticks;

    /// <summary>
    /// Get borrows the Timeout of Http and its Take for reading the answer. ClearHttpQueue does not
    /// drop the waiting calls: it runs them in order until the queue is empty, including any that
    /// are added meanwhile.
    /// </summary>
    extension(Http)
    {
        /// <summary>Asks somebody else, without a seal.</summary>
        public static void Get<T>(string address, Action<T> response, Action<string> error) where T : Response =>
            new HttpCall("GET", address) { Timeout = Http.Timeout }.Send(answered => Http.Take(answered, () => answered.Text, response, error));

        /// <summary>Whoever waits for his turn need not any more.</summary>
        public static void ClearHttpQueue()
        {
            while (Http.Instance._waiting.TryDequeue(out var send)) send();
        }
    }

    extension(QuarnUserClient)
    {
        public static ClientData CurrentClientInfo() => new();
        public static string getLoginType(UserAccount account) => account.LoginChannel;

        public static void LoginWechat(string? code, string? openId, Action<LoginResponse> response, Action<string> error)
        {
            // The code wins over the openId, and only one is sent: code "abc" with openId "x"
            // sends thirdpartyCode "abc" and a null socialId, while an empty code sends socialId
            // "x" and no thirdpartyCode.
            bool hasCode = !string.IsNullOrEmpty(code);
            Http.Post(Login, new LoginRequest { timestamp = Now, accountType = BuildSettings.ChatAppChannel, thirdpartyCode = hasCode ? code : null, socialId = hasCode ? null : openId }, response, error);
        }

        // The code travels as socialId here, not as thirdpartyCode as in LoginWechat.
        public static void LoginTapTap(string code, string token, Action<LoginResponse> response, Action<string> error) =>
            Http.Post(Login, new LoginRequest { accountType = UserAccount.ChannelTapTap, socialId = code, token = token }, response, error);

        public static void LoginGameCenter(string playerid, string gameId, string teamId, Action<LoginResponse> response, Action<string> error) =>
            Http.Post(Login, new LoginRequest { accountType = UserAccount.ChannelGameCenter, socialId = playerid, gcGameId = gameId, gcTeamId = teamId }, response, error);

        public static void AutoRegister(string socialId, string channelName, string token, Action<RegisterResponse> response, Action<string> error) =>
            Http.Post("user/register", new RegisterRequest { socialId = socialId, accountType = channelName, token = token }, response, error);

        // Always asks with the type for registering, whatever the caller wants the code for.
        public static void validateSmsCode(UserAccount user, string vcode, Action<ValidateSmsCodeResponse> response, Action<string> error) =>
            Http.Post("validateSmsCode", new ValidateSmsCodeRequest { timestamp = Now, token = user.AccessToken, smsCode = vcode, smsType = ValidateSmsCodeRequest.TYPE_REGISTER }, response, error);

        // Needs the game's user data as well as the account, since gameUserId comes from
        // GameDataHub. The invariant culture keeps the number's text the same on every device.
        public static void GetIAPRecords(Action<IAPRecordsResponse> response, Action<string> error, UserAccount account) =>
            Http.Post("user/payment", new IAPRecordsRequest { token = account.AccessToken, gameUserId = GameDataHub.User.Account.UserId.ToString(CultureInfo.InvariantCulture) }, response, error);

        public static void TempPurchase(UserAccount user, string orderId, string goodId, Action<Response> response, Action<string> error) =>
            Http.Post("iap/verify/receipt", new PurchaseRequest { token = user.AccessToken, transId = orderId, productId = goodId, socialId = user.UID }, response, error);

        public static void RefreshDataToken(UserAccount account, Action<OssTokenResponse> response, Action<string> error) =>
            Http.Post("osssts", new OssTokenRequest { timestamp = Now, deviceId = QuarnUserClient.DeviceId, socialId = account.UID, token = account.AccessToken }, response, error);

        public static void DataDownload(UserAccount account, Action<DataDownloadResponse> response, Action<string> error) =>
            Http.Post("user/data", new DataDownloadRequest { token = account.AccessToken }, response, error);

        public static void DataUpload(UserAccount account, string data, Action<DataUploadResponse> response, Action<string> error) =>
            Http.Post("user/sync", new DataUploadRequest { userData = data, token = account.AccessToken }, response, error);

        /// <summary>Nobody waits for the answer.</summary>
        public static void Logout(UserAccount? account)
        {
            // Without an account, or with an empty token, nothing is sent. Both callbacks are
            // empty, so a failed logout goes unnoticed and the caller need not wait.
            if (account is { AccessToken: not "" }) Http.Post<Response>("logout", new Request { token = account.AccessToken }, static _ => { }, static _ => { });
        }
    }
}
