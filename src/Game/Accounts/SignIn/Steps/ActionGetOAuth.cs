/*
 * Gets the proof for the channel noted on the black-board and writes it back there for
 * ActionTryReqLoginData. The traditional channel takes the device id as its open id and ends at
 * once. For the others TryOAuth is asked, and TakeAnswer turns its answer into notes and a good
 * end, or into a failure with a message.
 */
using System.Text.Json.Nodes;
using Quarn.CNUser;

namespace Brimwold;

/// <summary>Asks another service who the player is. Its proofs go to the black-board.</summary>
public sealed class ActionGetOAuth : AbstrackActionProcess
{
    public const string KEY_OAUTH_ACC_CODE = "accessCode", KEY_OAUTH_TOKEN = "accessToken", KEY_OAUTH_OPEN_ID = "openid",
        KEY_OAUTH_AUTHORIZATION = "authorizationCode", KEY_OAUTH_APPLE_UID = "appleuid", KEY_OAUTH_APPLE_USER = "user";

    /// <summary>
    /// Pairs each key of the answer with the note that a later step reads.
    /// </summary>
    static readonly (string Key, string Note)[] Proofs =
    [
        (KEY_OAUTH_ACC_CODE, LoginNote.OAuthCode), (KEY_OAUTH_TOKEN, LoginNote.OAuthToken), (KEY_OAUTH_OPEN_ID, LoginNote.OpenId),
        (KEY_OAUTH_AUTHORIZATION, LoginNote.Authorization), (KEY_OAUTH_APPLE_UID, LoginNote.AppleId), (KEY_OAUTH_APPLE_USER, LoginNote.AppleUser),
    ];

    string _channel = "";

    public ActionGetOAuth() => Name = nameof(ActionGetOAuth);

    protected override void OnStart()
    {
        base.OnStart();
        _channel = BlackBoard!.Get<string>(LoginNote.Channel) ?? "";
        SdkRelayLog.Log("--- ActionGetOAuth start channelName= " + _channel);
        if (QevGame.Sdk.Analytics is { } analytics)
        {
            analytics.ChosenChannel = _channel;
            analytics.Track_Cn_Login("Authorized");
        }
        // The account of this computer needs nobody to vouch for it.
        if (_channel == UserAccount.ChannelTraditional)
        {
            BlackBoard.SetValue(LoginNote.OpenId, SdkRelay.Instance.PlatformBridge.GetDeviceId());
            OnComplete();
            return;
        }
        int begun = SdkRelay.Instance.TryOAuth(_channel, TakeAnswer, "");
        // A start that did not succeed gets no further wait: its code is handled like an answer
        // without proofs.
        if (begun != SdkRelayDefine.Done) TakeAnswer(begun, "");
    }

    void TakeAnswer(int answer, string msg)
    {
        // Only the first answer counts. One that comes after the end, or after the step was
        // cleared, changes nothing.
        if (state != ActionState.start) return;
        // Closed before the refusal is shown below, or this would close that dialog instead.
        QuarnLoginPopupManager.Instance.CloseCurrentPopup();
        SdkRelayLog.Log($"--- oauth code = {answer},channelName={_channel}");
        code = answer;
        if (answer == SdkRelayDefine.Done)
        {
            if (TakeProofs(msg)) OnComplete();
            else Fail(SdkRelayDefine.Failed, "the proof of another service cannot be read, channel=" + _channel);
            return;
        }
        if (answer == SdkRelayDefine.Refused) QuarnLoginPopupManager.Instance.OpenUserRejectAuthError();
        Fail(answer, answer switch
        {
            SdkRelayDefine.NeedsCloud => "need open icloud" + _channel,
            SdkRelayDefine.NotInstalled => "do not install app channel=" + _channel,
            SdkRelayDefine.Refused => "user reject oauth",
            SdkRelayDefine.Cancelled => "user cancle oauth",
            SdkRelayDefine.Failed => "user oauth failed:" + _channel,
            _ => $"get oauth failed channelName={_channel},code={answer}",
        });
    }

    /// <summary>False when there is none.</summary>
    bool TakeProofs(string msg)
    {
        var proofs = Utils.DeserializeObject<Dictionary<string, JsonNode?>>(msg);
        // An access code or an access token must be among the keys; an open id alone is not
        // enough.
        if (proofs == null || !proofs.ContainsKey(KEY_OAUTH_ACC_CODE) && !proofs.ContainsKey(KEY_OAUTH_TOKEN)) return false;
        // A code from an earlier try must not be sent with this answer. With only accessToken
        // "abc" in the message, OAuthToken becomes "abc" and OAuthCode stays null.
        BlackBoard!.SetValue(LoginNote.OAuthCode, null);
        // The Apple user stays a JSON node and the rest become strings, because Get gives null
        // when the kind differs from what the reader asks for.
        foreach (var (key, note) in Proofs)
            if (proofs.GetValueOrDefault(key) is { } proof) BlackBoard.SetValue(note, key == KEY_OAUTH_APPLE_USER ? (object)proof : $"{proof}");
        return true;
    }
}
