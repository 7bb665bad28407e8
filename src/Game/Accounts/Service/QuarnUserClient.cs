using System.Text.Json.Nodes;

namespace Quarn.CNUser.Net;

/// <summary>
/// What the account service can be asked. Each request calls one of its two receivers: the first one gets the answer, which may be a refusal,
/// the second one hears that there was none.
/// </summary>
public static class QuarnUserClient
{
    const string Login = "user/login";

    /// <summary>Of this device; stays the same when its system gives it another one.</summary>
    public static string DeviceId => SdkRelay.Instance.PlatformBridge.GetDeviceId();

    static long Now => TimerHelper.GetNowTime().Ticks;

    /// <param name="phoneCode">The player has it from a text message.</param>
    public static void LoginPhoneChannel(string phone, string phoneCode, Action<LoginResponse> response, Action<string> error) =>
        Http.Post(Login, new LoginRequest { timestamp = Now, accountType = UserAccount.ChannelPhone, phone = phone, captcha = phoneCode }, response, error);

    /// <param name="userInfo">Names and address, as far as the player has given them.</param>
    /// <param name="unitId">Of somebody who is known already; he needs no other proof.</param>
    public static void LoginAppleId(string? appleUid, string? token, JsonNode? userInfo, string? unitId, Action<LoginResponse> response, Action<string> error)
    {
        string? Text(string key) => (userInfo as JsonObject)?[key] is JsonValue value && value.TryGetValue(out string? text) ? text : null;
        var request = new LoginRequest
        {
            timestamp = Now, accountType = UserAccount.ChannelAppleId,
            user = new()
            {
                email = Text("email"), namePrefix = Text("namePrefix"), givenName = Text("givenName"), middleName = Text("middleName"),
                familyName = Text("familyName"), nameSuffix = Text("nameSuffix"), nickname = Text("nickname"),
            },
        };
        if (string.IsNullOrEmpty(unitId)) (request.appleUserId, request.identityToken) = (appleUid, token);
        else request.socialId = unitId;
        Http.Post(Login, request, response, error);
    }

    public static void LoginQQChannel(string? token, Action<LoginResponse> response, Action<string> error) =>
        Http.Post(Login, new LoginRequest { timestamp = Now, accountType = UserAccount.ChannelQQ, accessToken = token }, response, error);

    /// <summary>Goes on with a proof from an earlier login.</summary>
    public static void LoginWithToken(string channelName, string token, Action<LoginResponse> response, Action<string> error) =>
        Http.Post(Login, new LoginRequest { timestamp = Now, accountType = channelName, token = token }, response, error);

    /// <param name="code">The proof of another service, or null.</param>
    /// <param name="openId">The player's id there; alone it has to do.</param>
    public static void LoginOAuthChannel(string? channelName, string? code, string? openId, Action<LoginResponse> response, Action<string> error)
    {
        bool hasCode = !string.IsNullOrEmpty(code), hasId = !string.IsNullOrEmpty(openId);
        if (string.IsNullOrEmpty(channelName)) error("channelName is null!");
        else if (!hasCode && !hasId) error("--- not implementException channel=" + channelName);
        else Http.Post(Login, new LoginRequest
        {
            timestamp = Now, accountType = channelName, thirdpartyCode = hasCode ? code : null, socialId = hasCode ? null : openId, openid = hasId ? openId : null,
        }, response, error);
    }

    /// <summary>Shows how old the player is, by the name and number that stand in his account.</summary>
    public static void ValidateIdentity(UserAccount account, Action<IdentityResponse> response, Action<string> error) =>
        Http.Post("user/idcard/validate", new IdentityRequest { token = account.AccessToken, idCardName = account.RealName, idCardNumber = account.IdCard }, response, error);

    public static void RequestSmsCode(string phoneNumber, Action<SendUserSmsCodeResponse> response, Action<string> error) =>
        Http.Post("user/captcha", new SendUserSmsCodeRequest { timestamp = Now, phone = phoneNumber, accountType = UserAccount.ChannelPhone }, response, error);

    public static void UpdateUserOnlineData(UserAccount account, List<UserOnlieSegment> segments, Action<SyncOnlineDataResponse> response, Action<string> error) =>
        Http.Post("user/heartbeat", new SyncOnlineDataRequest { timestamp = Now, token = account.AccessToken, activeTimeSegments = segments }, response, error);

    /// <summary>Removes an account with all that belongs to it.</summary>
    public static void RequestUnregistAccount(string tokenValue, string accountName, string? codeValue, Action<UnregistAccountResponse> response, Action<string> error) =>
        Http.Post("user/clear", new UnregistAccountRequest { timestamp = Now, token = tokenValue, code = codeValue, accountType = accountName }, response, error);
}
