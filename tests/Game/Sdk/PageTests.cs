/*
 * Checks the web pages shown inside the game: feedback, agreement, sign-in, and how a page loads,
 * fails, hides and closes. A test opens a page through the class the game uses, steps until its
 * controls are in the scene, and then presses buttons by name or the back key. What the page
 * reports comes back through callbacks, which most tests collect in a local variable or list. The
 * nested Page records the calls made to a web view, in their order.
 */
using Quarn.CNUser;
using Quarn.WebView;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class PageTests : NetTest
{
    public PageTests() => GameTemplates.Register();

    /// <summary>
    /// Null when no window is open. A closed window is gone from the scene only after a step, so
    /// tests step once before they expect null.
    /// </summary>
    static QuarnWebviewWindowUI? Window => Scene.All<QuarnWebviewWindowUI>().FirstOrDefault();

    [Fact]
    public void What_the_player_writes_is_kept_and_the_page_reports_its_end()
    {
        bool? closed = null;
        GameUtils.UI.OpenFeedBackWebView(BuildSettings.FeedbackUrl, done => closed = done);
        FeedbackPage? page = null;
        StepUntil(() => (page = Scene.All<FeedbackPage>().FirstOrDefault()) != null);
        // Sending stays disabled while the message is empty.
        Assert.False(page!.unregister.Node.Active || page.keep.bEnable);
        page.Message.Value = "More socks!";
        page.keep.Click();
        StepUntil(() => closed == true);
        App.Step();
        Assert.Null(Window);
        Assert.Contains("More socks!", File.ReadAllText(FileUtils.GetFullPath("feedback.txt")));
    }

    [Fact]
    public void The_back_key_closes_a_page_before_anything_else()
    {
        bool? closed = null;
        GameUtils.UI.OpenFeedBackWebView(BuildSettings.FeedbackUrl, done => closed = done);
        Assert.True(BackKey.Press());
        App.Step();
        Assert.Equal((true, null), (closed, Window));
        // With the page gone nothing is left to close, so the key is not taken.
        Assert.False(BackKey.Press());
    }

    [Fact]
    public void A_page_hears_of_the_player_and_closes_when_it_asks_for_it()
    {
        var page = new Page("/agreement/index.html?page=1");
        page.InitWebView();
        StepUntil(() => page.Calls != "");
        Assert.Equal("finished", page.Calls);
        Press("close");
        // The button's message arrives under its path, here "close", after the page has finished
        // loading.
        Assert.Equal("finished close", page.Calls);
    }

    /// <summary>
    /// The empty name stands for leaving with the back key, which must count as a refusal and still
    /// give an answer.
    /// </summary>
    [Theory]
    [InlineData("agree", true)]
    [InlineData("disagree", false)]
    [InlineData("", false)]
    public void Only_who_says_so_accepts_the_agreement(string button, bool expected)
    {
        bool? accepted = null;
        new AndroidOtherChannelUserTip { OnUserChoose = answer => accepted = answer }.ShowAgreePage();
        StepUntil(() => Scene.All<AgreementPage>().Count > 0);
        if (button == "") BackKey.Press();
        else Press(button);
        Assert.Equal(expected, accepted);
        App.Step();
        Assert.Null(Window);
    }

    [Fact]
    public void The_sign_in_page_offers_who_has_played_here_and_the_ways_that_are_open()
    {
        var history = UserAccoutManager.Instance.AccountHistory;
        history.SaveAccount(new() { UID = "7", NickName = "Owl", LoginChannel = UserAccount.ChannelQQ, LoginTime = 2 });
        history.SaveAccount(new() { UID = "8", NickName = "Bat", LoginChannel = UserAccount.ChannelPhone, LoginTime = 3 });
        var told = new List<string>();
        var chooser = new ChooseLoginChannelWebview { OnChooseChannel = channel => told.Add($"{channel}"), OnReqLogin = (id, channel) => told.Add($"{id} {channel}"), OnClose = () => told.Add("closed") };
        var page = Show(chooser);
        // The latest login comes first: Bat with time 3, then Owl with 2.
        Assert.Equal(["Bat", "Owl"], Scene.All<LoginPageAccount>().Select(row => row.Name.Value));
        Assert.False(page.chat.Node.Active);

        // Nobody gets in without accepting the agreement.
        Press("qq");
        Press("login");
        Assert.Empty(told);
        Press("agreement");
        StepUntil(() => Scene.All<AgreementPage>().Count > 0);
        Press("agree");
        Press("qq");
        // The last row is Owl's, so this reports "7 qq". The delete button pressed next is the
        // first one found, which is in Bat's row.
        Scene.All<LoginPageAccount>().Last().login.Click();
        Steps(ButtonCtrl.ClickDelay);
        Press("deleteRecord");
        Assert.Equal(["Owl"], Scene.All<LoginPageAccount>().Select(row => row.Name.Value));
        Assert.Null(history.GetUserAccount(UserAccount.ChannelPhone, "8"));

        // The back key leaves the form first, then the page.
        Press("phone");
        // Choosing the phone is reported at once and also opens the form, so going back to the
        // ways adds nothing to the list.
        Assert.True(page.Phone.Active && BackKey.Press() && page.Ways.Active);
        BackKey.Press();
        Assert.Equal(["qq", "7 qq", "phone", "closed"], told);

        Assert.True(SdkRelay.IsUserAgreeUserAgreement);
        // The box is cleared on the old page, and a page shown afterwards has to open with it
        // cleared.
        page.userAgreeChange.Value = false;
        Assert.False(Show(chooser).userAgreeChange.Value);
    }

    [Fact]
    public void The_form_for_the_phone_gets_a_code_or_has_the_player_send_one()
    {
        var told = new List<string>();
        var chooser = new ChooseLoginChannelWebview
        {
            OnReqSendUserSms = (phone, step) => told.Add($"code for {phone} {step}"),
            OnReqVerifyCode = (phone, code) => told.Add($"{phone} {code}"),
            OnReqUserSendSMS = (phone, text) => told.Add($"{text} to {phone}"),
        };
        var page = Show(chooser);
        page.userAgreeChange.Value = true;
        Press("phone");
        // Neither button works before a number is written.
        Assert.False(page.loginPhone.bEnable || page.loginPhoneVerify.bEnable);
        page.Number.Value = "13800002046";
        Press("loginPhone");
        // Asking for a code locks the button until the result comes, so it cannot be asked for
        // twice meanwhile.
        Assert.False(page.loginPhone.bEnable);
        // With no free codes left the player must send 4711 to 1069 himself. That text is also the
        // code, so it can be verified below without being typed in.
        chooser.RefreshSendUserMsgResult(new(SendedUserSMSResult.NoFreeCodes, "13800002046", 0, "1069", "4711"), "1");
        Assert.True(page.loginPhone.bEnable && page.SendSelf.Active);
        Press("ChargeMessage");
        Press("loginPhoneVerify");
        Assert.Equal(["code for 13800002046 1", "4711 to 1069", "13800002046 4711"], told);
        chooser.RefreshVerifyCodeResult(ChooseLoginChannelWebview.WrongCode);
        Assert.Equal("Login_WrongCode", page.Message.Key);
        // Neither the number nor the code may reach the log.
        Assert.DoesNotContain(Logged, line => line.Text.Contains("13800002046") || line.Text.Contains("4711"));
    }

    /// <summary>
    /// The first page does not exist and fails well within its 10 seconds; the second is given 0
    /// seconds, so the timer reports it.
    /// </summary>
    [Theory]
    [InlineData("/nowhere.html", 10, "there is no page")]
    [InlineData("/server.html", 0, "has not come in 0 seconds")]
    public void A_page_that_does_not_come_is_an_error_and_can_be_shown_again(string path, float patience, string error)
    {
        var page = new Page(path);
        page.InitWebView();
        page.StartOutTimer(patience);
        StepUntil(() => page.Calls != "");
        Assert.Contains(error, page.Calls);
        page.Clean();
        // Cleaning twice must do no harm, and the same object must be able to load another page
        // afterwards.
        page.Clean();
        page.Go("/children.html");
        // Calls still begins with the error, so only its end is compared.
        StepUntil(() => page.Calls.EndsWith("finished"));
        var window = Window!;
        // Hiding keeps the window, and showing brings the same one back instead of opening
        // another.
        page.HideWebView();
        Assert.False(window.Node.Active);
        page.ShowWebView();
        Assert.True(window.customWebviewObjFullScreen.ActiveInTree);
    }

    /// <summary>
    /// A missing key gives null, while the text "undefined", which a script sends for a value it
    /// does not have, gives an empty text.
    /// </summary>
    [Theory]
    [InlineData(null, null)]
    [InlineData("undefined", "")]
    [InlineData("abc", "abc")]
    public void Values_that_a_page_leaves_out_do_no_harm(string? sent, string? text)
    {
        var message = sent == null ? PageMessage.Of("login") : PageMessage.Of("login", ("id", sent));
        Assert.Equal(text, WebControllerUtil.GetValueFromMessageByKey(message, "id"));
    }

    static LoginPage Show(ChooseLoginChannelWebview chooser)
    {
        chooser.ShowChooseChannelPage();
        // The address alone is not enough: the controls must be in the scene before a test can use
        // them.
        StepUntil(() => chooser.loadedWebUrl != "" && Scene.All<LoginPage>().Count > 0);
        return Scene.All<LoginPage>().First();
    }

    static void Press(string button)
    {
        // Several rows may hold a button of the same name, and the first that is on is taken. If
        // there is none, First throws and the test fails here.
        var shown = Scene.All<ButtonCtrl>().First(shown => shown.Node.Name == button && shown.IsOn);
        shown.IfSkipClickValid = true;
        shown.Click();
        // The delay after a click has to pass before the next one.
        Steps(ButtonCtrl.ClickDelay);
    }

    sealed class Page : FullScreenWebView
    {
        public Page(string path) => tryloadUrl = BuildSettings.PagesUrl + path;

        public string Calls { get; private set; } = "";

        public void Go(string path)
        {
            tryloadUrl = BuildSettings.PagesUrl + path;
            ShowWebView();
        }

        protected override void OnPageFinished()
        {
            base.OnPageFinished();
            Note("finished");
        }

        /// <summary>
        /// The base is not called here, unlike in the other two overrides, so a message is noted
        /// and nothing else happens.
        /// </summary>
        protected override void OnMessageReceived(PageMessage message) => Note(message.Path);

        protected override void OnPageErrorReceived(string errorMessage)
        {
            base.OnPageErrorReceived(errorMessage);
            Note(errorMessage);
        }

        void Note(string call) => Calls = $"{Calls} {call}".Trim();
    }
}
