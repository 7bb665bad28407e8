/*
 * Sends logins and play time to the account service. The public methods build a request and leave
 * the rest to Post, which adds the device's data and a timestamp, encodes the JSON and sends it.
 * Read decodes the answer, and then one of the two callbacks runs. A refusal by the service is
 * still an answer, so the response callback must look at its code.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Brimwold;

namespace Quarn.CNUser.Net;

/// <summary>Asks the account service. What is said on the way is sealed.</summary>
public static class QuarnUserClient
{
    const float Timeout = 30;

    /// <summary>
    /// Unused ways of signing in vanish from the JSON: with a code, LoginOAuthChannel sets socialId
    /// to null, and the field is not sent at all.
    /// </summary>
    static readonly JsonSerializerOptions WithoutNulls = new(Json.Format) { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    /// <summary>Goes on with a proof from an earlier login.</summary>
    public static void LoginWithToken(string channelName, string token, Action<LoginResponse> response, Action<string> error) =>
        Post("user/login", new LoginRequest(channelName) { token = token }, response, error);

    /// <param name="code">The proof of another service, or null.</param>
    /// <param name="openId">The player's id there.</param>
    public static void LoginOAuthChannel(string channelName, string? code, string? openId, Action<LoginResponse> response, Action<string> error) =>
        Post("user/login", new LoginRequest(channelName) { thirdpartyCode = code, socialId = code == null ? openId : null, openid = openId }, response, error);

    /// <summary>
    /// A failure is only logged and response is not called, so AntiAddictionTimeChecker keeps its
    /// segments and sends them again.
    /// </summary>
    public static void UpdateUserOnlineData(UserAccount account, List<UserOnlieSegment> segments, Action<Response> response) =>
        Post("user/heartbeat", new { token = account.AccessToken, activeTimeSegments = segments }, response, error => SdkRelayLog.LogWarning($"the time of play is told later: {error}"));

    /// <param name="error">There was no answer, or it cannot be read.</param>
    static void Post<T>(string path, object request, Action<T> response, Action<string> error) where T : Response
    {
        SdkRelayLog.Log("--- Post=" + path);
        // The request is declared as object, so the serializer goes by its runtime type. It
        // becomes a node first, so that the fields which all requests share can be added without
        // being in each type.
        var json = JsonSerializer.SerializeToNode(request, WithoutNulls)!.AsObject();
        json["clientData"] = Describe();
        json["timestamp"] = TimerHelper.GetNowTime().Ticks;
        new HttpCall("POST", $"{BuildSettings.AccountServerUrl}/api/v1/{path}")
        {
            Body = NetEnc.encContent(json.ToJsonString(Json.Format)),
            Headers = { ["Content-Type"] = "application/octet-stream" },
            Timeout = Timeout,
        }.Send(call =>
        {
            // The body is decoded only after a successful call; otherwise the error of the call
            // itself is passed on.
            if (call.Result != HttpResult.Success) error(call.Error);
            else if (Read<T>(call.Bytes) is { } answer) response(answer);
            else error("the answer cannot be read");
        });
    }

    static T? Read<T>(byte[] body) where T : Response
    {
        // A body that cannot be decrypted or parsed gives null, as does the JSON word null, and
        // Post turns that into an error. Exceptions of other kinds go through to the caller.
        try { return JsonSerializer.Deserialize<T>(NetEnc.decContent(body), Json.Format); }
        catch (Exception e) when (e is JsonException or System.Security.Cryptography.CryptographicException) { return null; }
    }

    /// <summary>
    /// Built anew for each request, so a language changed during play is in the next one.
    /// </summary>
    static JsonObject Describe() => new()
    {
        ["deviceId"] = SdkRelay.Instance.PlatformBridge.GetDeviceId(),
        ["appVersion"] = PlatformHelper.GetAppVersionName(),
        ["osVersion"] = PlatformHelper.GetOperationSystem(),
        ["appLanguage"] = LanguageManager.Instance.GetLanguageCode(),
        ["deviceModel"] = PlatformHelper.GetDeviceModel(),
        ["channelId"] = (int)PlatformHelper.GetPlatformType(),
        ["os"] = 2,
    };
}
