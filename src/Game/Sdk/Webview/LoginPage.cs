/*
 * Runs the sign-in page: it tells the game what the player chose and shows what the game answers.
 * Open wires the controls and sends "ready"; the game's replies arrive through Call, which passes
 * them to Show, ShowSent or Tell. Choosing a way to sign in, or a known account, needs the
 * agreement ticked first. The phone form goes in two steps, asking for a code and then sending
 * number and code together, and ShowReady decides which of the two buttons can be pressed.
 */
using System.Text.Json;
using Brimwold.UI;
using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Quarn.WebView;

/// <summary>Who plays: somebody who has played here before, or one of the ways to sign in. The phone has a form of its own.</summary>
public sealed class LoginPage : PageScript
{
    const int CodeLength = 4, ShortestNumber = 5;

    public Node Ways = null!, Phone = null!, Known = null!, SendSelf = null!, Reading = null!;
    public RowList AccountList = null!;
    public ButtonCtrl phone = null!, chat = null!, qq = null!, agreement = null!, loginPhone = null!, loginPhoneVerify = null!, ChargeMessage = null!, Back = null!;
    public Toggle userAgreeChange = null!;
    public QevInput Number = null!, Code = null!;
    public Text Message = null!, SendSelfText = null!;
    public PageView Agreement = null!;

    List<WebviewUserData> _accounts = [];
    /// <summary>
    /// The last answer that told the player to send the code himself; null until one has come.
    /// </summary>
    SendedUserSMSResult? _toSend;
    int _asked;

    public override void Open(IReadOnlyDictionary<string, string> query)
    {
        phone.onClick = () => Choose(UserAccount.ChannelPhone);
        chat.onClick = () => Choose(BuildSettings.ChatAppChannel);
        qq.onClick = () => Choose(UserAccount.ChannelQQ);
        agreement.onClick = Read;
        Agreement.Message += TakeAnswer;
        Agreement.ShouldClose += () => Reading.Active = false;
        loginPhone.onClick = AskForCode;
        loginPhoneVerify.onClick = () =>
        {
            Message.Node.Active = false;
            Send("loginPhoneVerify", ("value", Number.Value), ("verify", Code.Value));
        };
        ChargeMessage.onClick = SendMessage;
        Back.onClick = () => ShowPhone(false);
        Number.onChange = Code.onChange = _ => ShowReady();
        // Enter acts like the button, so it does nothing while the button is disabled.
        Code.Submitted += _ => { if (loginPhoneVerify.bEnable) loginPhoneVerify.Click(); };
        Number.Submitted += _ => { if (loginPhone.bEnable) loginPhone.Click(); };
        ShowReady();
        ShowPhone(query.GetValueOrDefault("page") == "phone");
        // Sent last, so that an answer finds the handlers and the right form in place.
        Send("ready");
    }

    /// <summary>
    /// JSON that reads "null" matches no case and is ignored. The argument of "verityLogin" is not
    /// parsed but compared as plain text with WrongCode; anything else counts as a network failure.
    /// </summary>
    public override void Call(string function, string json)
    {
        switch (function)
        {
            case "setConfig" when JsonSerializer.Deserialize<ChooseData>(json, Json.Format) is { } config: Show(config); break;
            case "showPopupTip" when JsonSerializer.Deserialize<NotInstallApp>(json, Json.Format) is { } tip: QuarnTextTipManager.Instance.ShowTip(tip.msg, 2); break;
            case "loginPhoneResult" or "sendMessageResult" when JsonSerializer.Deserialize<SendedUserSMSResult>(json, Json.Format) is { } result: ShowSent(result); break;
            case "verityLogin":
                Code.Value = "";
                Code.Focus();
                Tell(json == ChooseLoginChannelWebview.WrongCode ? "Login_WrongCode" : Http.Explain("Start_NetworkFailure"));
                break;
        }
    }

    void Show(ChooseData config)
    {
        // Set before the handler is added, so the first value from the game is not sent back to it
        // as a player's choice.
        userAgreeChange.Value = config.isAgree;
        userAgreeChange.Changed += on => Send("userAgreeChange", ("value", on ? "1" : "0"));
        phone.Node.Active = config.showChannels.Contains(UserAccount.ChannelPhone);
        chat.Node.Active = config.showChannels.Contains(BuildSettings.ChatAppChannel);
        qq.Node.Active = config.showChannels.Contains(UserAccount.ChannelQQ);
        // Merges the accounts of all channels, latest login first. Row 0 is therefore the newest,
        // which ShowAccounts relies on.
        _accounts = [.. config.loginSelect.Values.SelectMany(channel => channel).OrderByDescending(account => account.logintime)];
        ShowAccounts();
    }

    void ShowAccounts()
    {
        Known.Active = _accounts.Count > 0;
        if (_accounts.Count == 0) return;
        AccountList.Show(_accounts.Count, (row, node) => node.Get<LoginPageAccount>()!.Show(_accounts[row], isNewest: row == 0, LogIn, Forget));
    }

    void LogIn(WebviewUserData account)
    {
        if (IsAgreed()) Send("login", ("id", account.id), ("type", account.type));
    }

    /// <summary>
    /// Tells the game and also drops the account from the page's own list, so the rows are redrawn
    /// without a new "setConfig". If the newest goes, the next one moves to row 0 and takes its
    /// look.
    /// </summary>
    void Forget(WebviewUserData account)
    {
        Send("deleteRecord", ("type", account.type), ("id", account.id));
        _accounts.Remove(account);
        ShowAccounts();
    }

    void Choose(string channel)
    {
        if (!IsAgreed()) return;
        Send("changelogintype", ("type", channel));
        // The other channels end here for the page; the phone goes on to its own form, where the
        // back key leads back to the ways to sign in.
        if (channel != UserAccount.ChannelPhone) return;
        ShowPhone(true);
        BackKey.Take(Number, () =>
        {
            ShowPhone(false);
            return true;
        });
    }

    bool IsAgreed()
    {
        if (!userAgreeChange.Value) QuarnTextTipManager.ShowText("Start_Accept");
        return userAgreeChange.Value;
    }

    void Read()
    {
        Reading.Active = true;
        Agreement.Load(WebViewConst.PrivacyPolicy_CN);
    }

    /// <summary>Whoever says yes or no below the agreement need not tick it as well.</summary>
    void TakeAnswer(PageMessage message)
    {
        // Any message from the agreement closes it. An "attitude" other than "true", or none at
        // all, unticks the box, whereas the back key closes the agreement and leaves the tick as
        // it was.
        Reading.Active = false;
        userAgreeChange.Value = WebControllerUtil.GetValueFromMessageByKey(message, "attitude") == "true";
    }

    void ShowPhone(bool on)
    {
        Ways.Active = !on;
        Phone.Active = on;
        if (on) Number.Focus();
    }

    /// <summary>
    /// A number of 5 characters is enough to ask for a code; signing in also needs a code of
    /// exactly 4. With "12345" and "678", loginPhone is on and loginPhoneVerify is off.
    /// </summary>
    void ShowReady()
    {
        bool hasNumber = Number.Value.Length >= ShortestNumber;
        loginPhone.SetEnable(hasNumber);
        loginPhoneVerify.SetEnable(hasNumber && Code.Value.Length == CodeLength);
    }

    void AskForCode()
    {
        // Off against repeated requests, until an answer arrives or a field is edited, as both run
        // ShowReady.
        loginPhone.SetEnable(false);
        Message.Node.Active = SendSelf.Active = false;
        // Counts the requests made on this page: the first sends step 1, the next step 2.
        Send("loginPhone", ("value", Number.Value), ("step", $"{++_asked}"));
    }

    /// <summary>
    /// Turns the request button on again, then follows the code: -2 shows the number and code for
    /// the player's own message, 0 moves to the code field, and anything else, such as -1, shows
    /// the network text.
    /// </summary>
    void ShowSent(SendedUserSMSResult result)
    {
        ShowReady();
        SendSelf.Active = result.code == SendedUserSMSResult.NoFreeCodes;
        if (SendSelf.Active)
        {
            _toSend = result;
            SendSelfText.Key = $"Login_SendSelf({result.targetPhone},{result.targetCode})";
        }
        else if (result.code == SendedUserSMSResult.Sent) Code.Focus();
        else Tell(Http.Explain("Start_NetworkFailure"));
    }

    /// <summary>The text that comes from his phone is his code.</summary>
    void SendMessage()
    {
        if (_toSend == null) return;
        Send("ChargeMessage", ("value", "1"), ("phone", _toSend.targetPhone ?? ""), ("content", _toSend.targetCode ?? ""));
        // Fills in the code that the player is about to send, so he need not type it.
        Code.Value = _toSend.targetCode ?? "";
        SendSelf.Active = false;
    }

    void Tell(string key)
    {
        Message.Node.Active = true;
        Message.Key = key;
    }
}
