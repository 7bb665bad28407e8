/*
 * Builds the battle page from its real template under a bare screen node and checks its start
 * button and its texts. The constructor sets the chapter progress before Init and Show, and the
 * tests then change stamina or chapter and read the parts by name.
 */
namespace Brimwold.Game.Tests;

public sealed class BattlePageTests : RewardTest
{
    readonly MainUIPageBattle _page;

    public BattlePageTests()
    {
        var screen = new Node("screen");
        screen.Add<Box>();
        screen.Add<Canvas>();
        // The 75 seconds come back in the panel as 1分15秒.
        User.Chapter.SetFromUserMission(new() { MissionId = 2, SurvivalSeconds = 75, BoxLog = 1 });
        _page = Assets.Load<Template>("UI/MainUI/PageBattle")!.Create(screen).Get<MainUIPageBattle>()!;
        _page.Init(null);
        _page.Show();
    }

    [Theory]
    [InlineData(5, .9f, 0, WindowID.TransitionUI)]
    [InlineData(4, .9f, 4, WindowID.PowerBuyPanel)]
    [InlineData(30, .5f, 30, null)]
    public void Start_needs_five_stamina_and_a_page_that_is_there_for_a_moment(int stamina, float shown, int left, WindowID? opens)
    {
        Currency.SetPower(stamina);
        Wait(shown);
        // The second press must change nothing. A start at 5 leaves 0, so another one would find
        // too little and open the buying window too, and SingleOrDefault below would throw on two
        // open windows.
        for (int i = 0; i < 2; i++) Part<ButtonCtrl>("ButtonStart").onClick!();
        Assert.Equal(left, Currency.GetVitality());
        Assert.Equal(opens, new WindowID?[] { WindowID.TransitionUI, WindowID.PowerBuyPanel }.SingleOrDefault(id => Windows.TryGetUI(id!.Value, out _)));
    }

    [Fact]
    public void The_panel_follows_the_chapter_and_the_stamina()
    {
        Currency.SetPower(5);
        Assert.Equal(("2.拖鞋集市", "最久撑了1分15秒", "x 5"), Shown());
        Currency.SetPower(4);
        ChapterRules.SetSelectedMission(1);
        QevGame.Event.PushEvent(EventType.UIMainRefresh);
        Assert.Equal(("1.灯笼巷", "已通关", "x <color=red>5</color>"), Shown());
        Assert.Equal(2, Part<UI.RedNodeCtrl>("m_redNode").Value);
        Assert.Empty(Errors);
    }

    (string, string, string) Shown() => (Part<Text>("TextChapterName").Value, Part<Text>("TextBestStage").Value, Part<Text>("PriceText").Value);

    T Part<T>(string name) where T : class => _page.Node.FindBelow(name)!.Get<T>()!;
}
