using System.Text.Json;
using Quarn.CNUser;

namespace Quarn.WebView;

/// <summary>Asks who plays. It only translates between the page and whoever listens here.</summary>
public sealed class ChooseLoginChannelWebview : FullScreenWebView
{
    public const string
        KEY_FUNC_CLOSE = "close", KEY_FUNC_CHOOSEN_CHANNEL = "changelogintype", KEY_FUNC_LOGIN = "login", KEY_FUNC_DELETE_ACCOUNT = "deleteRecord", KEY_AGREE_CHANGE = "userAgreeChange",
        KEY_FUNC_REQ_SEND_USR_SMS = "loginPhone", KEY_FUNC_VERIFY_CODE = "loginPhoneVerify", KEY_FUNC_USRE_SEND_SMS = "ChargeMessage", KEY_FUNC_ADD_QQ_GROUP = "addQQGroup", KEY_FUNC_LOG = "jsLog";

    /// <summary>What <see cref="RefreshVerifyCodeResult"/> says to a wrong code.</summary>
    public const string WrongCode = "-3";

    const float Patience = 10;

    /// <summary>Said before the page was there.</summary>
    string? _tip;

    public Action? OnClose;

    /// <summary>There is no page; gets the reason.</summary>
    public Action<string>? OnError;

    public Action<string?>? OnChooseChannel;

    /// <summary>Gets id and channel of an account that has played here before.</summary>
    public Action<string?, string?>? OnReqLogin;

    /// <summary>Gets the phone number and how often it was asked for.</summary>
    public Action<string?, string?>? OnReqSendUserSms;

    /// <summary>Gets the phone number and the code.</summary>
    public Action<string?, string?>? OnReqVerifyCode;

    /// <summary>The player sends a text message himself; gets where to and what.</summary>
    public Action<string?, string?>? OnReqUserSendSMS;

    /// <summary>Gets number and key of a group of players.</summary>
    public Action<string?, string?>? OnReqAddQQGroup;

    /// <summary>Loads it anew if it is there.</summary>
    public void ShowChooseChannelPage()
    {
        (mIsMaskMode, tryloadUrl) = (true, WebViewConst.H5_CHOOSE);
        InitWebView();
        StartOutTimer(Patience);
    }

    /// <summary>Now, or as soon as the page stands.</summary>
    public void RefreshPopTip(string text)
    {
        if (isLoaded) Call("showPopupTip", new NotInstallApp(text));
        else _tip = text;
    }

    public void RefreshVerifyCodeResult(string result) => webView?.Call("verityLogin", result);

    /// <param name="step">As the page sent it.</param>
    public void RefreshSendUserMsgResult(SendedUserSMSResult result, string? step) => Call(step == "1" ? "loginPhoneResult" : "sendMessageResult", result);

    protected override void OnPageFinished()
    {
        base.OnPageFinished();
        Call("setConfig", Describe());
        if (_tip != null) RefreshPopTip(_tip);
        _tip = null;
    }

    protected override void OnMessageReceived(PageMessage message)
    {
        string? Value(string key) => WebControllerUtil.GetValueFromMessageByKey(message, key);
        switch (message.Path)
        {
            case KEY_FUNC_CLOSE: OnClose?.Invoke(); break;
            case KEY_FUNC_CHOOSEN_CHANNEL:
                // Nobody can choose without accepting the agreement.
                SdkRelay.IsUserAgreeUserAgreement = true;
                Note(Value("type"));
                QevGame.Sdk.Analytics?.Track_Cn_Login("CLICK", SdkAnalytics.Const_Success);
                OnChooseChannel?.Invoke(Value("type"));
                break;
            case KEY_FUNC_LOGIN:
                SdkRelay.IsUserAgreeUserAgreement = true;
                Note(Value("type"));
                OnReqLogin?.Invoke(Value("id"), Value("type"));
                break;
            case KEY_FUNC_DELETE_ACCOUNT: UserAccoutManager.Instance.Forget(Value("id") ?? "", Value("type") ?? ""); break;
            case KEY_AGREE_CHANGE:
                SdkRelay.IsUserAgreeUserAgreement = Value("value") == "1";
                QevGame.Sdk.Analytics?.Track_Cn_Login("privacy", SdkRelay.IsUserAgreeUserAgreement ? "AGREE" : "REJECT");
                break;
            case KEY_FUNC_REQ_SEND_USR_SMS: OnReqSendUserSms?.Invoke(Value("value"), Value("step")); break;
            case KEY_FUNC_VERIFY_CODE: OnReqVerifyCode?.Invoke(Value("value"), Value("verify")); break;
            case KEY_FUNC_USRE_SEND_SMS when Value("value") == "1": OnReqUserSendSMS?.Invoke(Value("phone"), Value("content")); break;
            case KEY_FUNC_ADD_QQ_GROUP: OnReqAddQQGroup?.Invoke(Value("qq"), Value("groupKey")); break;
            case KEY_FUNC_LOG: SdkRelayLog.Log("--- js Log:" + Value("log")); break;
        }
    }

    protected override void OnPageErrorReceived(string errorMessage)
    {
        base.OnPageErrorReceived(errorMessage);
        OnError?.Invoke(errorMessage);
    }

    void Call(string function, object value) => webView?.Call(function, JsonSerializer.Serialize(value, Json.Format));

    static void Note(string? channel)
    {
        if (QevGame.Sdk.Analytics is { } analytics) analytics.ChosenChannel = channel ?? "";
    }

    static ChooseData Describe()
    {
        var config = QuarnCloudConfigManager.Instance.config;
        var platform = PlatformHelper.Platform;
        return new(UserAccoutManager.Instance.AccountHistory.GetWebviewData(),
            config.IfShowWeChat ? [UserAccount.ChannelQQ, BuildSettings.ChatAppChannel, UserAccount.ChannelPhone] : [UserAccount.ChannelQQ, UserAccount.ChannelPhone],
            0, SdkRelay.HasUserAgreementData ? SdkRelay.IsUserAgreeUserAgreement : config.agreementAutoSelect,
            (int)platform.GetCurrentPlatform(), platform.GetAppVersionName(), $"{platform.GetAppVersionCode()}", platform.GetPackageName(), 2);
    }
}
