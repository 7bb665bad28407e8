using Quarn.WebView;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class PageTests : NetTest
{
    public PageTests() => GameTemplates.Register();

    static QuarnWebviewWindowUI? Window => Scene.All<QuarnWebviewWindowUI>().FirstOrDefault();

    [Fact]
    public void What_the_player_writes_is_kept_and_the_page_reports_its_end()
    {
        bool? closed = null;
        GameUtils.UI.OpenFeedBackWebView(BuildSettings.FeedbackUrl, done => closed = done);
        FeedbackPage? page = null;
        StepUntil(() => (page = Scene.All<FeedbackPage>().FirstOrDefault()) != null);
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
        Assert.False(BackKey.Press());
    }

    [Fact]
    public void A_page_hears_of_the_player_and_closes_when_it_asks_for_it()
    {
        var page = new Page("/agreement/index.html?page=1");
        page.InitWebView();
        StepUntil(() => page.Calls != "");
        Assert.Equal("finished", page.Calls);
        Scene.All<ButtonCtrl>().First(button => button.Node.Name == "close").Click();
        Steps(ButtonCtrl.ClickDelay);
        Assert.Equal("finished close", page.Calls);
    }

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
        page.Clean();
        page.Go("/children.html");
        StepUntil(() => page.Calls.EndsWith("finished"));
        var window = Window!;
        page.HideWebView();
        Assert.False(window.Node.Active);
        page.ShowWebView();
        Assert.True(window.customWebviewObjFullScreen.ActiveInTree);
    }

    [Fact]
    public void A_component_shows_its_page_only_when_it_has_an_address()
    {
        var screen = new Node("Screen").Add<Screenful>();
        screen.ShowWebView();
        Assert.Equal(0, screen.Node.ChildCount);
        screen.InitWebView(WebViewConst.H5_PHONE);
        StepUntil(() => screen.IsThere);
        Assert.True(BackKey.Press());
        Assert.False(screen.Node.Child(0).Active);
        screen.ShowWebView();
        Assert.True(screen.Node.Child(0).Active);
    }

    [Theory]
    [InlineData(null, null, 0)]
    [InlineData("undefined", "", 0)]
    [InlineData("abc", "abc", 0)]
    [InlineData("42", "42", 42)]
    public void Values_that_a_page_leaves_out_do_no_harm(string? sent, string? text, int number)
    {
        var message = sent == null ? PageMessage.Of("login") : PageMessage.Of("login", ("id", sent));
        Assert.Equal((text, number), (WebControllerUtil.GetValueFromMessageByKey(message, "id"), WebControllerUtil.GetIntFromMessageByKey(message, "id")));
    }

    sealed class Screenful : WebController
    {
        public bool IsThere { get; private set; }

        protected override void OnPageFinished() => IsThere = true;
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

        protected override void OnMessageReceived(PageMessage message) => Note(message.Path);

        protected override void OnPageErrorReceived(string errorMessage)
        {
            base.OnPageErrorReceived(errorMessage);
            Note(errorMessage);
        }

        void Note(string call) => Calls = $"{Calls} {call}".Trim();
    }
}
