/*
 * Runs the sign-in as a chain of steps with one action each: authorization, login request, age
 * check. RunNext starts a step and notes its name; OnTaskComplete and OnTaskError read that name
 * to decide what follows. While the web page has the player the name is WAITING, and the page's
 * callbacks start the next step. What was chosen goes onto the blackboard before a step begins.
 * OnClear drops the task, the page and the event subscription.
 */
using System.Text.Json;
using Quarn.CNUser;
using Quarn.CNUser.Net;
using Quarn.WebView;

namespace Brimwold;

/// <summary>
/// Signs the player in: with the account that played last, or with the one that he chooses on the sign-in page. Afterwards he is the current
/// account of <see cref="UserAccoutManager"/>. Every step that fails leads back to the page, or ends the sign-in.
/// </summary>
public sealed class ProcessLogin : ActionSqenceTask
{
    /// <summary>
    /// START is only the value before the first step; WAITING means that no action runs and the
    /// player is at the page.
    /// </summary>
    public enum ETaskName { START, GET_OAUTH, REQ_LOGIN_DATA, ANTI_IDENTIFY, WAITING }

    /// <summary>The player himself gave up, and needs no explanation.</summary>
    public const int ClosedByPlayer = -99, NotIdentified = -100;

    /// <summary>
    /// Null until the player has to choose. Between steps it is hidden, not dropped, so that it can
    /// come back as he left it.
    /// </summary>
    ChooseLoginChannelWebview? _webview;
    /// <summary>
    /// The number last asked for, then receiver and text of the message the player sends himself;
    /// those two are filled only when no free code is left.
    /// </summary>
    string _userPhone = "", _userSendPhone = "", _userSendContent = "";

    public ProcessLogin() => (Name, BlackBoard) = (nameof(ProcessLogin), new());

    public ETaskName mRuningTaskName { get; private set; }

    static UserAccoutManager Accounts => UserAccoutManager.Instance;
    static QuarnLoginPopupManager Popups => QuarnLoginPopupManager.Instance;

    protected override void OnStart()
    {
        SdkRelayLog.Log("--- ProcessLogin start");
        base.OnStart();
        Accounts.Reload();
        // Both channel and token are needed to go on without asking; if either is empty, the page
        // opens.
        if (Accounts.CurrentAccount is { LoginChannel: not "", AccessToken: not "" } account) LogIn(account);
        else ShowWebview();
    }

    protected override void OnClear()
    {
        SdkRelayLog.Log("--- ProcessLogin OnClear");
        ClearTask();
        // The sign-in can end before the rules are read; the manager would otherwise still call
        // this object.
        Accounts.OnReadedUnderAgeTip -= OnRuleReaded;
        _webview?.Clean();
        _webview = null;
    }

    protected override void OnTaskComplete(IActionProcess? process)
    {
        SdkRelayLog.Log("--- OnTaskComplete task=" + mRuningTaskName);
        switch (mRuningTaskName)
        {
            case ETaskName.GET_OAUTH:
                _webview?.HideWebView();
                RunNext(ETaskName.REQ_LOGIN_DATA);
                break;
            case ETaskName.REQ_LOGIN_DATA:
                _webview?.HideWebView();
                RunNext(ETaskName.ANTI_IDENTIFY);
                break;
            case ETaskName.ANTI_IDENTIFY when Accounts.CurrentAccount?.AgeRange == UserAccount.AgeLevel.Adult: Finish(); break;
            // Everybody else, Unknown included, waits here: the sign-in finishes only when the
            // event reaches OnRuleReaded.
            case ETaskName.ANTI_IDENTIFY: Accounts.OnReadedUnderAgeTip += OnRuleReaded; break;
        }
    }

    /// <summary>
    /// Without a process the code is -1 and there is no message.
    /// </summary>
    protected override void OnTaskError(IActionProcess? process)
    {
        (code, errorMsg) = (process?.code ?? -1, process?.errorMsg);
        SdkRelayLog.LogWarning($"--- OnTaskError task={mRuningTaskName},code={code},msg={errorMsg}");
        // Cleared on every failure, so that the next try does not begin with the proof or id of
        // this one.
        BlackBoard!.SetValue(LoginNote.OpenId, null);
        BlackBoard.SetValue(LoginNote.OAuthCode, null);
        switch (mRuningTaskName)
        {
            case ETaskName.GET_OAUTH:
                // After an expired token there may be no page yet; then this creates one, and the
                // message below appears on it.
                ShowWebview(reload: false);
                TellWhyNotAuthorized();
                break;
            case ETaskName.ANTI_IDENTIFY:
                // Somebody else may sit here: the next time the page asks who plays.
                Accounts.ClearCurrent();
                Fail(NotIdentified, "anti identify failed");
                break;
            case ETaskName.REQ_LOGIN_DATA when code == Response.CODE_APP_TOKEN_EXPIRE:
                // Other channels can be authorized anew at once. A phone needs a new code, and the
                // player gets that through the page.
                if (BlackBoard.Get<string>(LoginNote.Channel) != UserAccount.ChannelPhone)
                {
                    RunNext(ETaskName.GET_OAUTH);
                    break;
                }
                ShowWebview();
                Tell("Identity_Expired");
                break;
            // The page stays at the point where he left it, so he only has to correct the code.
            // Without a page the default ends the sign-in.
            case ETaskName.REQ_LOGIN_DATA when code == Response.CAPTCHA_INVALID && _webview != null:
                ShowWebview(reload: false);
                _webview.RefreshVerifyCodeResult(ChooseLoginChannelWebview.WrongCode);
                break;
            default: OnError(); break;
        }
    }

    void RunNext(ETaskName task)
    {
        ClearTask();
        mTask = new();
        // Set before StartTask: an action that ends at once would otherwise be judged by the name
        // of the step before.
        mRuningTaskName = task;
        SdkRelayLog.Log("--- RunNext task=" + task);
        // It lies over the page, but not over what others ask.
        if (task == ETaskName.REQ_LOGIN_DATA) Popups.OpenLoadingIndicator();
        else Popups.CloseLoadingIndicator();
        // The last arm takes any other name, so pass only the three steps that have an action.
        AddTaskAction(task switch
        {
            ETaskName.GET_OAUTH => new ActionGetOAuth(),
            ETaskName.REQ_LOGIN_DATA => new ActionTryReqLoginData(),
            _ => new ActionCheckUserIndentify(),
        });
        try { StartTask(); }
        catch (Exception e)
        {
            Log.Exception(e);
            // Once the sign-in has left the start state the exception is only logged, so that it
            // does not fail after its end.
            if (state == ActionState.start) Fail(-1, e.Message);
        }
    }

    /// <summary>
    /// Skips GET_OAUTH for an account kept from before. If its token has expired, OnTaskError sends
    /// him to a new authorization or to the page.
    /// </summary>
    void LogIn(UserAccount account)
    {
        BlackBoard!.SetValue(LoginNote.Account, account);
        Choose(account.LoginChannel, isKnown: true);
        SdkRelay.VerifyingAge = (int)account.AgeRange;
        if (QevGame.Sdk.Analytics is { } analytics) analytics.ChosenChannel = account.LoginChannel;
        RunNext(ETaskName.REQ_LOGIN_DATA);
    }

    /// <summary>
    /// Sets both notes together, so that the flag of an earlier choice cannot stay with a new
    /// channel.
    /// </summary>
    void Choose(string? channel, bool isKnown)
    {
        BlackBoard!.SetValue(LoginNote.Channel, channel);
        BlackBoard.SetValue(LoginNote.WithAccount, isKnown ? "1" : "0");
    }

    void OnRuleReaded(UserAccount? account)
    {
        // Removed before finishing, so that a second event cannot finish again.
        Accounts.OnReadedUnderAgeTip -= OnRuleReaded;
        Finish();
    }

    void Finish()
    {
        // A step that failed on the way leaves its code, such as 20008 before a new authorization;
        // a good end must not report it.
        code = 0;
        OnComplete();
    }

    /// <summary>The player chooses.</summary>
    /// <param name="reload">Begin anew if the page is there; otherwise it is shown as it was left.</param>
    void ShowWebview(bool reload = true)
    {
        mRuningTaskName = ETaskName.WAITING;
        Popups.CloseLoadingIndicator();
        if (_webview != null && !reload)
        {
            _webview.ShowWebView();
            return;
        }
        _webview ??= CreatePage();
        _webview.ShowChooseChannelPage();
    }

    ChooseLoginChannelWebview CreatePage()
    {
        // A new page must not inherit the number or message of the one before.
        _userPhone = _userSendPhone = _userSendContent = "";
        return new()
        {
            OnError = OnPageError,
            OnClose = () => Fail(ClosedByPlayer, "user close"),
            OnChooseChannel = OnChooseChannel,
            OnReqLogin = OnReqLogin,
            OnReqSendUserSms = OnReqSendUserSms,
            OnReqVerifyCode = OnReqVerifyCode,
            OnReqUserSendSMS = (_, _) => SdkRelay.Instance.SendSMS(static (_, _) => { }, JsonSerializer.Serialize(new { phone = _userSendPhone, content = _userSendContent }, Json.Format)),
            OnReqAddQQGroup = OnReqAddQQGroup,
        };
    }

    void OnPageError(string reason)
    {
        SdkRelayLog.Log("--- load webview failed! errorMsg=" + reason);
        // A tip of the game, because the page itself is what failed.
        Popups.OpenTip("Login_PageFailed");
        OnError();
    }

    /// <summary>For a phone the page goes on by itself.</summary>
    void OnChooseChannel(string? channel)
    {
        Choose(channel, isKnown: false);
        if (channel != UserAccount.ChannelPhone) RunNext(ETaskName.GET_OAUTH);
    }

    void OnReqLogin(string? uid, string? channel)
    {
        // The page may leave out either value; null is looked up as an empty text.
        if (Accounts.AccountHistory.GetUserAccount(channel ?? "", uid ?? "") is { } account)
        {
            LogIn(account);
            QevGame.Sdk.Analytics?.Track_Cn_Login("ChooseHistory", SdkAnalytics.Const_Success);
            return;
        }
        SdkRelay.VerifyingAge = -1;
        SdkRelayLog.LogWarning($"--- req relogin failed! account not found! uid={uid}, channelName={channel}");
        ShowWebview();
    }

    void OnReqSendUserSms(string? phone, string? step)
    {
        // The local keeps the number of this request, so a late answer names the right one even if
        // _userPhone has changed since.
        string number = _userPhone = WebControllerUtil.GetNewValueIfNotEmpty(_userPhone, phone);
        // The code before is worth nothing any more.
        MessageNotice.Dismiss();
        void Answer(string result, SendedUserSMSResult sent)
        {
            QevGame.Sdk.Analytics?.Track_Cn_Login("code_send", result);
            // The answer can arrive after OnClear has dropped the page; then it is only tracked.
            _webview?.RefreshSendUserMsgResult(sent, step);
        }
        QuarnUserClient.RequestSmsCode(number, answer =>
        {
            var data = answer.data;
            switch (answer.code)
            {
                case Response.CODE_SUCCESS: Answer(SdkAnalytics.Const_Success, new(SendedUserSMSResult.Sent, number, data.remaining, null, null)); break;
                // Receiver and text are kept as well as shown, because OnReqUserSendSMS reads them
                // later, when the page asks for the message to be sent.
                case Response.CAPTCHA_NO_FREE_TIME:
                    (_userSendPhone, _userSendContent) = (data.uplinkSMS ?? "", data.captcha ?? "");
                    Answer("NO_FREE", new(SendedUserSMSResult.NoFreeCodes, number, 0, data.uplinkSMS, data.captcha));
                    break;
                default: Answer("FAIL", new(SendedUserSMSResult.Failed, number, 0, null, null)); break;
            }
        }, _ => Answer("FAIL", new(SendedUserSMSResult.Failed, number, 1, null, null)));
    }

    void OnReqVerifyCode(string? phone, string? verify)
    {
        // All notes are written before RunNext, since the step may start at once.
        BlackBoard!.SetValue(LoginNote.PhoneNumber, WebControllerUtil.GetNewValueIfNotEmpty(_userPhone, phone));
        BlackBoard.SetValue(LoginNote.PhoneCode, verify);
        Choose(UserAccount.ChannelPhone, isKnown: false);
        RunNext(ETaskName.REQ_LOGIN_DATA);
    }

    /// <summary>
    /// Runs beside the sign-in and leaves its step alone. Only a negative answer is told.
    /// </summary>
    void OnReqAddQQGroup(string? group, string? key) => SdkRelay.Instance.CallFunctionWithEventName(SdkRelayDefine.EVENT_QQ_ADDGROUP, SdkRelayDefine.EVENT_QQ_ADDGROUP_RESULT, (answer, _) =>
    {
        if (answer < 0) Tell(answer == SdkRelayDefine.NotInstalled ? "Login_NotInstalled" : "Login_GroupFailed");
    }, JsonSerializer.Serialize(new { qqValue = group, groupKey = key, other = (string?)null }, Json.Format));

    /// <summary>A player who refused or gave up knows it.</summary>
    void TellWhyNotAuthorized()
    {
        switch (code)
        {
            case SdkRelayDefine.NotInstalled: Tell("Login_NotInstalled"); break;
            case SdkRelayDefine.NeedsCloud: Tell("Login_CloudNeeded"); break;
            case SdkRelayDefine.Failed or SdkRelayDefine.Unknown: Tell("Login_Unauthorized"); break;
        }
    }

    void Tell(string key)
    {
        // The page gets the finished text, the tip gets the key.
        if (_webview != null) _webview.RefreshPopTip(MultiLanguageAssistant.GetLanguage(key));
        else Popups.OpenTip(key);
    }
}
