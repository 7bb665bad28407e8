/*
 * Plays the whole start of the game, from launch through login to the first battle or the main
 * screen. Each test calls Start with the answer the mail service shall give, then steps until a
 * panel or state appears; Enter takes it through the login. Calling Start a second time stands for
 * a restart, which shows what is kept between runs. Ask repeats the request for the cloud
 * configuration and waits for its answer.
 */
using System.Net;

namespace Brimwold.Game.Tests;

/// <summary>The real start, and a mail service that answers as it is told.</summary>
[Collection("Game")]
public sealed class StartTests : StartTest
{
    /// <summary>
    /// jsonStr is itself JSON inside a string, hence the escaped quotes.
    /// </summary>
    const string MonthGift = """{"code":0,"data":{"jsonStr":"{\"month_gift\":true}"}}""";

    bool? _answered;

    [Fact]
    public void The_game_starts_in_its_order_and_waits_for_the_sign_in()
    {
        Start(MonthGift);
        App.Step();
        StepUntil(() => Panel.background.Active);
        Assert.DoesNotContain(Logged, entry => entry.Kind >= LogKind.Warning);
        string[] order =
        [
            "AppLifecycle ====== ApplicationInit", "QualityManager.SetResolution:", "AppLifecycle ====== InitPlugins", "MailManager.UserServerUrl=",
            "AppLifecycle ====== InitSystem", "GLog.Awake", "ChangeStrategy id : 2", "curStratgy : 2 type : GameLogicLogin",
        ];
        var places = order.Select(text => Logged.FindIndex(entry => entry.Text.Contains(text))).ToArray();
        // A missing text gives -1, which would pass the order check if it came first, so it is
        // ruled out before.
        Assert.DoesNotContain(-1, places);
        Assert.Equal(places.Order(), places);
        Assert.True(Main.isCn);
    }

    [Fact]
    public void Nobody_enters_without_the_agreement_and_then_the_bar_runs_to_its_end()
    {
        Start(MonthGift);
        App.Step();
        StepUntil(() => Panel.background.Active);
        Panel.buttonEnter.Click();
        Assert.True(Panel.m_buttonAudio.IsPlaying);
        Steps(ButtonCtrl.ClickDelay);
        Assert.Equal(GameLogicState.Login, GameLogicManager.Instance.GetCurrentStrategyType());
        // Held because the panel is read again after Enter has left the login.
        var panel = Panel;
        Enter();
        Assert.Equal("100 %", panel.TextProgress.Value);
        Assert.Equal("正在进入游戏", panel.Text_Step.Value);
    }

    [Fact]
    public void The_first_start_tells_the_story_and_begins_a_battle_and_the_next_one_goes_to_the_main_screen()
    {
        Start(MonthGift);
        Enter(isNew: true);
        StepUntil(() => QevGame.UI.TryGetUI(WindowID.VideoPanel, out _));
        var story = Scene.All<VideoPanel>()[0];
        string captions = "";
        StepUntil(() =>
        {
            // The same caption is seen on many steps, so it is added only when it is not already
            // at the end. Joined, the captions must give the whole text 301.
            if (!captions.EndsWith(story.Text_Info.Value)) captions += story.Text_Info.Value;
            return story.Button_Close.Node.Active;
        });
        Assert.Equal(MultiLanguageAssistant.GetLanguage(301), captions);
        QuarnLoginPopupManager.Instance.OpenNetworkError();
        Steps(2);
        // Taken once the popup is open; 60 steps later the video must stand at the same time, and
        // after closing it must run on.
        float moment = story.m_videoPlayer.Time;
        Steps(60);
        Assert.Equal((moment, false), (story.m_videoPlayer.Time, story.m_audio.IsPlaying));
        QuarnLoginPopupManager.Instance.CloseCurrentPopup();
        Steps(60);
        Assert.True(story.m_videoPlayer.Time > moment);
        story.Button_Close.Click();
        StepUntil(() => BattleManager.State == BattleState.InGame);
        Assert.False(QevGame.UI.TryGetUI(WindowID.VideoPanel, out _));
        StepUntil(() => !QevGame.UI.TryGetUI(WindowID.TransitionUI, out _));
        Assert.Null(ApplicationLifecycleLoadingPanel_CN.Instance);

        // isNew is true again, yet the story does not come back, because it was seen in the run
        // before.
        Start(MonthGift);
        Enter(isNew: true);
        StepUntil(IsOutside);
    }

    [Fact]
    public void After_logging_out_only_the_login_comes_again()
    {
        Start(MonthGift);
        Enter();
        var records = QevGame.User;
        GameLogicManager.Instance.ChangeStrategy(GameLogicState.Login, true);
        Enter();
        // The same object, so logging in again does not load the player anew.
        Assert.Same(records, QevGame.User);
    }

    [Fact]
    public void What_the_player_has_is_there_after_a_restart_also_without_the_server()
    {
        // The game server stays unreachable in both runs, so the 77 gold can only come from what
        // was kept locally.
        Down = BuildSettings.GameServerUrl;
        Start(MonthGift);
        Assert.Null(QevGame.User);
        Enter();
        QevGame.User!.SetGold(77);
        Start(MonthGift);
        Enter();
        Assert.Equal(77, QevGame.User!.Info.Gold);
    }

    [Theory]
    [InlineData(1.4f, true)]
    [InlineData(1.6f, false)]
    public void The_back_key_quits_when_it_comes_twice_within_a_moment(float pause, bool quits)
    {
        Start(MonthGift);
        // With the scale at 0 game time stands still, so the moment between two presses is
        // measured in real time.
        Time.Scale = 0;
        var tips = new List<string?>();
        QevGame.Event.AddReceiver(EventType.Tips_ShowString, tip => tips.Add(tip.GetString(0)));
        var lifecycle = ApplicationLifecycle.Instance!;
        lifecycle.AndroidBackClickQuitCall();
        Steps((int)(pause / Time.Step));
        Assert.False(App.QuitAsked);
        lifecycle.AndroidBackClickQuitCall();
        Assert.Equal(quits, App.QuitAsked);
        // A second press that comes too late counts as a first one and shows the tip again.
        Assert.Equal(Enumerable.Repeat("再次点击将退出游戏", quits ? 1 : 2), tips);
    }

    [Theory]
    [InlineData(MonthGift, true, true, "")]
    [InlineData("""{"code":0,"data":{"jsonStr":"{\"month_gift\":fal"}}""", true, false, "QuarnCloudConfigInfo == Error : {\"month_gift\":fal")]
    [InlineData("""{"code":5,"data":{"jsonStr":"{}"}}""", false, true, "RequestCloudConfig == Error 5:")]
    [InlineData("""{"code":0}""", false, true, "RequestCloudConfig == Error 0:")]
    [InlineData("not found", false, true, "RequestCloudConfig == Error 404:404 Not Found")]
    public void The_last_answer_of_the_makers_counts_until_the_next_one_comes(string answer, bool answered, bool monthGift, string error)
    {
        Start(MonthGift);
        Assert.False(QuarnCloudConfigManager.Instance.config.month_gift);
        Ask();
        Assert.True(QuarnCloudConfigManager.Instance.config.month_gift);

        Start(answer);
        // Before the new answer arrives, the one from the last run still counts.
        Assert.True(QuarnCloudConfigManager.Instance.config.month_gift);
        Logged = [];
        Ask();
        Assert.Equal(answered, _answered);
        // Broken JSON inside a good answer is reported as answered and resets month_gift to false.
        // An error code, missing data or a 404 is not, and leaves the kept true.
        Assert.Equal(monthGift, QuarnCloudConfigManager.Instance.config.month_gift);
        // When nothing was logged as an error, Find gives an empty entry whose Text is null.
        Assert.EndsWith(error, Logged.Find(entry => entry.Kind == LogKind.Error).Text ?? "");
    }

    void Start(string answer)
    {
        Start();
        HttpHosts.Serve(new Uri(QuarnMailManager.GetMailUrl()).Host, new Service(answer));
    }

    void Ask()
    {
        // The start has asked already, and may have asked somebody else.
        HttpHosts.FinishAnswers();
        // Cleared so that the wait below ends only with the answer to this request.
        _answered = null;
        QuarnCloudConfigManager.RequestCloudConfig(answered => _answered = answered);
        StepUntil(() => _answered != null);
    }

    sealed class Service(string answer) : HttpMessageHandler
    {
        /// <summary>
        /// The first character decides the status, so the answer must not be empty: "{" gives 200,
        /// "not found" gives 404.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Task.FromResult(new HttpResponseMessage(answer[0] == '{' ? HttpStatusCode.OK : HttpStatusCode.NotFound) { Content = new StringContent(answer) });
    }
}
