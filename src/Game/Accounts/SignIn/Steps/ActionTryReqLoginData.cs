/*
 * Sends one login request, chosen by the notes on the black-board, and turns the answer into the
 * end of the step. A known account goes by its access token; otherwise LogInAnew picks the request
 * for the channel. HandleLoginResult and HandleNetWorkFailed both ignore answers that come when
 * the step is no longer at start. On success the account is noted for the steps that follow, such
 * as ActionCheckUserIndentify.
 */
using System.Text.Json.Nodes;
using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Brimwold;

/// <summary>Logs in at the account service, with an account that has been here before or with a fresh proof. The account goes to the black-board.</summary>
public sealed class ActionTryReqLoginData : AbstrackActionProcess
{
    /// <summary>From here on a code tells of the service, not of the account.</summary>
    const int ServiceCodes = 30000;

    string _channelName = "";
    /// <summary>
    /// Set only when WithAccount is "1" and an account is noted; null means a fresh login.
    /// </summary>
    UserAccount? _known;

    public ActionTryReqLoginData() => Name = nameof(ActionTryReqLoginData);

    /// <summary>
    /// True only for a login with a phone code, not for a known phone account that returns by its
    /// token.
    /// </summary>
    bool mIsPhone => _known == null && _channelName == UserAccount.ChannelPhone;

    protected override void OnStart()
    {
        base.OnStart();
        _channelName = Note(LoginNote.Channel) ?? "";
        _known = Note(LoginNote.WithAccount) == "1" ? BlackBoard!.Get<UserAccount>(LoginNote.Account) : null;
        SdkRelayLog.Log("--- try login channel name=" + _channelName);
        if (_known != null) QuarnUserClient.LoginWithToken(_channelName, _known.AccessToken, HandleLoginResult, HandleNetWorkFailed);
        else LogInAnew();
    }

    /// <summary>
    /// Each channel reads its own notes: Apple an id, a code and the user node, QQ a token, phone a
    /// number and a code, traditional the open id. Other channels send the OAuth code alone, null
    /// if there is none.
    /// </summary>
    void LogInAnew()
    {
        string? proof = Note(LoginNote.OAuthCode);
        switch (_channelName)
        {
            case UserAccount.ChannelAppleId:
                QuarnUserClient.LoginAppleId(Note(LoginNote.AppleId) ?? "", proof ?? "", BlackBoard!.Get<JsonNode>(LoginNote.AppleUser), "", HandleLoginResult, HandleNetWorkFailed);
                break;
            case UserAccount.ChannelQQ: QuarnUserClient.LoginQQChannel(Note(LoginNote.OAuthToken) ?? "", HandleLoginResult, HandleNetWorkFailed); break;
            case UserAccount.ChannelPhone:
                QuarnUserClient.LoginPhoneChannel(Note(LoginNote.PhoneNumber) ?? "", Note(LoginNote.PhoneCode) ?? "", HandleLoginResult, HandleNetWorkFailed);
                break;
            case UserAccount.ChannelTraditional: QuarnUserClient.LoginOAuthChannel(_channelName, null, Note(LoginNote.OpenId), HandleLoginResult, HandleNetWorkFailed); break;
            default: QuarnUserClient.LoginOAuthChannel(_channelName, proof, null, HandleLoginResult, HandleNetWorkFailed); break;
        }
    }

    void HandleLoginResult(LoginResponse answer)
    {
        // The player has moved on.
        if (state != ActionState.start) return;
        SdkRelayLog.Log($"--- login get userId={answer.data.userId},code={answer.code}");
        // Before anybody hears of the end: he may begin the next step.
        Track(answer.code);
        switch (answer.code)
        {
            case Response.CODE_SUCCESS when string.IsNullOrEmpty(answer.data.token): Fail(-2, "the answer names no account"); break;
            case Response.CODE_SUCCESS:
                // The account must be on the black-board before OnComplete, since the next step
                // may start within that call.
                TakeAccount(answer);
                (code, errorMsg) = (0, "success");
                OnComplete();
                break;
            case Response.CAPTCHA_INVALID: Fail(answer.code, "PHONE_CODE_ERROR"); break;
            case Response.CODE_APP_TOKEN_EXPIRE:
                // The token is of no more use. With "0" noted, the next run on this black-board
                // logs in anew instead of sending it again.
                BlackBoard!.SetValue(LoginNote.WithAccount, "0");
                Fail(answer.code, "TOKEN_EXPIRE");
                break;
            default:
                // A code of 29999 that no case above takes drops the current account; 30000 keeps
                // it, as the fault lies with the service.
                if (answer.code < ServiceCodes) UserAccoutManager.Instance.ClearCurrent();
                Fail(answer.code, $"the account service refuses the login with code {answer.code}");
                break;
        }
    }

    void TakeAccount(LoginResponse answer)
    {
        var account = AccountDataUtil.ParseLoginAccountInfo(answer, _channelName);
        BlackBoard!.SetValue(LoginNote.Account, account);
        MessageNotice.Dismiss();
        if (answer.data.isNewUser && PlatformHelper.IsOffical())
        {
            QevGame.Sdk.Analytics?.Track_First_Active();
            RangerWarrper.Instance.NewUser(_channelName, true);
        }
        QuarnCloudConfigManager.SetGmUserId(account.UID);
        // Hands on the age as the number of its AgeLevel, such as 0 for Unknown and 4 for Adult.
        SdkRelay.VerifyingAge = (int)account.AgeRange;
    }

    void HandleNetWorkFailed(string message)
    {
        if (state != ActionState.start) return;
        SdkRelayLog.LogWarning("Login failed network error: " + message);
        // The open popup goes first, or closing it afterwards would take the network error away.
        // Fail comes last, because its listeners may clear this step or start another.
        QuarnLoginPopupManager.Instance.CloseCurrentPopup();
        QuarnLoginPopupManager.Instance.OpenNetworkError();
        if (mIsPhone) QevGame.Sdk.Analytics?.Track_Cn_Login("code_verify", "FAIL");
        Fail(-1, message);
    }

    void Track(int answer)
    {
        if (QevGame.Sdk.Analytics is not { } analytics) return;
        string result = answer switch { Response.CODE_SUCCESS => SdkAnalytics.Const_Success, Response.CODE_APP_TOKEN_EXPIRE => "TOKEN_EXPIRE", _ => "FAIL" };
        if (mIsPhone) analytics.Track_Cn_Login("code_verify", result);
        // Only a known account that was refused is reported as a failed relogin. An expired token
        // has its own result and takes the other branch.
        if (_known != null && result == "FAIL") analytics.Track_Cn_Login_Failed("FINISH", "RELOGIN_FAIL", answer, _known);
        else analytics.Track_Cn_Login("FINISH", answer == Response.CODE_SUCCESS ? "GET_DATA_SUCCESS" : result);
    }

    string? Note(string key) => BlackBoard!.Get<string>(key);
}
