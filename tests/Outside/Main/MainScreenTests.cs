/*
 * Tests the main screen from its tabs and pages to the order in which news, offers and questions
 * come up over it. Much of it turns on MainUIPopSequence, which takes the waiting news one at a
 * time and is quiet when none is left and nothing covers the screen. A test sets what is to be
 * told, usually before it opens the screen, and then steps until the window appears or makes sure
 * that it does not. The constructor logs in, loads the unlock entries and marks the greeting as
 * shown; tests that want the greeting take the mark back.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>The main screen with its real template, tables and server.</summary>
[Collection("Game")]
public sealed class MainScreenTests : NetTest
{
    /// <summary>
    /// The same numbers serve as indexes for the pages, the tabs and the jump events.
    /// </summary>
    const int Challenges = (int)MainPageType.eChallenge, Battle = (int)MainPageType.eBattle, Talents = (int)MainPageType.eTalent;

    protected override TimeProvider Clock { get; } = HandClock.Monday;

    public MainScreenTests()
    {
        GameTemplates.Register();
        App.Update += static () => QevGame.UI.LateUpdate(Time.Delta);
        LogIn();
        SystemUnlockStateManager.Instance.InitUnlockEntries();
        User.Chapter.SetCurrentChapterId(4);
        // Nothing greets him.
        LoginActivityManager.Instance.IsShown = true;
    }

    /// <summary>
    /// Throws when the screen is closed, so a test that closed it too early fails with a clear
    /// reason.
    /// </summary>
    static MainUIPanel Panel => QevGame.UI.TryGetUI(WindowID.MainUIPanel, out var window) ? (MainUIPanel)window : throw new InvalidOperationException("it is closed");
    static float LightX => Panel.mButtonFront.Box!.AnchoredPosition.X;

    /// <summary>
    /// Lists the active pages rather than the chosen one, so two pages shown at once would read "2
    /// 3" and fail.
    /// </summary>
    static string Shown => string.Join(' ', Enumerable.Range(0, 5).Where(page => Panel.GetUIMainBase(page)!.Node.Active));
    static string Widths => string.Join(' ', Panel.mDownCtrl.m_itemList.Select(tab => tab.Button.Node.Box!.Width));

    [Fact]
    public void Exactly_one_page_is_shown_and_its_tab_is_the_wide_one()
    {
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Steps(3);
        // Page 2 lies in the middle: its tab is the 360 wide one and the light stands at 0.
        Assert.Equal(("2", 0, "225 225 360 225 225"), (Shown, LightX, Widths));
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, Challenges);
        Steps(30);
        Assert.Equal(("3", 184, "225 225 225 360 225"), (Shown, LightX, Widths));
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, -1);
        // No step runs after this event, so page and chapter have to be switched by the time it
        // returns.
        QevGame.Event.PushEvent(EventType.UIMain_DeepLinkJumpToIndex, Battle, 2);
        Assert.Equal(("2", 2), (Shown, User.Chapter.GetSelectedMission()));
        QevGame.UI.CloseUI(WindowID.MainUIPanel);
    }

    /// <summary>Nobody can have seen the page yet that comes with the tab; the other tabs were there all the time.</summary>
    [Fact]
    public void Whoever_leafs_through_the_tabs_is_heard_each_time()
    {
        User.SetSystemUnlockMask(long.MaxValue);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        StepUntil(static () => MainUIPopSequence.IsQuiet);
        Steps(30);
        // The centres are measured once, while the battle tab is the wide one. The chosen tab is
        // wider than the rest, so the others can shift a little afterwards, and the touch must hit
        // them even so.
        var places = Panel.mDownCtrl.m_itemList.ConvertAll(static tab => GameUtils.GetWorldRect(tab.Button.Node.Box!).Center);
        foreach (int page in new[] { Challenges, Talents })
        {
            Input.PointerDown(1, places[page]);
            Steps(3);
            Input.PointerUp(1, places[page]);
            Steps(6);
            Assert.Equal($"{page}", Shown);
            // Six steps after the release the new page is active but must not yet take a touch in
            // the middle of the screen, while the next tab already has to react.
            Assert.Null(Canvases.Touched(new(540, 960)));
        }
    }

    [Fact]
    public void It_opens_on_the_page_that_the_player_comes_from()
    {
        // The mode of the last run decides the page. One step is enough, so the light must stand
        // there at once and not travel from the middle.
        GameDataHub.Mode.SetMode(GameMode.Challenge, 11, false);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Steps(1);
        Assert.Equal(("3", 184), (Shown, LightX));
        // The animation that leads there is over.
        Assert.Equal(Panel.mButtonFront.Position.X, Panel.mDownCtrl.m_itemList[Challenges].Button.Node.Position.X, .1);
        GameDataHub.Mode.SetMode(GameMode.MainMission, 1, false);
        QevGame.UI.CloseUI(WindowID.MainUIPanel);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        // The mode is a main mission again, and the page is right even before a step has run.
        Assert.Equal("2", Shown);
    }

    [Fact]
    public void A_run_that_was_cut_off_is_asked_for_before_anything_else()
    {
        User.Info.SetLevel(3);
        // Level 2 to 3 is waiting to be told as well, so the question about the run has a rival
        // that it must go ahead of.
        User.Info.SetLevelUpStartLevel(2);
        GameDataHub.Battle.SetInBattle(true);
        (GameDataHub.Battle.PlayerRecord.Hp, GameDataHub.Battle.PlayerRecord.Level) = (10, 2);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Steps(25);
        // The question does not come at once. After 25 steps it is still missing, and the wait
        // below gives it time.
        Assert.False(QevGame.UI.TryGetUI(WindowID.PopListCommonUIPanel, out var question));
        StepUntil(() => QevGame.UI.TryGetUI(WindowID.PopListCommonUIPanel, out question));
        Assert.False(QevGame.UI.TryGetUI(WindowID.ExpLevelUpUIPanel, out _));
        // The back button must not answer the question, as the run would be lost by it.
        QevGame.UI.HandleBackButton();
        Assert.True(QevGame.UI.TryGetUI(WindowID.PopListCommonUIPanel, out question));
        ((PopCommonUIPanelCtrl)question).Button_Cancel.onClick!();
        Steps(5);
        // Cancelling drops the run, and this makes way for the level that waited.
        Assert.False(GameDataHub.Battle.InBattle);
        Assert.True(QevGame.UI.TryGetUI(WindowID.ExpLevelUpUIPanel, out _));
    }

    [Fact]
    public void It_is_quiet_when_all_that_was_to_be_told_is_closed()
    {
        User.SetSystemUnlockMask(long.MaxValue);
        User.Info.SetLevel(3);
        User.Info.SetLevelUpStartLevel(2);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        // For 50 steps the sequence must not be quiet for a moment, neither before the level
        // window opens nor while it is there.
        for (int i = 0; i < 50; i++)
        {
            Assert.False(MainUIPopSequence.IsQuiet);
            Steps(1);
        }
        QevGame.UI.CloseUI(WindowID.ExpLevelUpUIPanel);
        StepUntil(() => MainUIPopSequence.IsQuiet);
        // Any further window on top ends the quiet, even one that the player opens himself.
        QevGame.UI.OpenUI(WindowID.SettingUIPanel);
        Assert.False(MainUIPopSequence.IsQuiet);
    }

    /// <param name="isByBar">The bar opens the window when it has reached the level.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_battle_begins_when_news_comes_under_the_finger(bool isByBar)
    {
        User.SetSystemUnlockMask(long.MaxValue);
        User.Info.SetLevel(3);
        // Without this start level the sequence has nothing to tell, so in the other case the
        // window comes from the direct call below.
        if (!isByBar) User.Info.SetLevelUpStartLevel(2);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        if (isByBar)
        {
            Steps(60);
            QevGame.UI.OpenUI(WindowID.ExpLevelUpUIPanel, 3);
        }
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.ExpLevelUpUIPanel, out _));
        var start = Panel.Node.GetBelow<MainUIGameModeMainMission>()!.ButtonStart;
        // The handler is called directly, since a finger that was already on its way would get
        // past the window in the same manner. TransitionUI open would mean that the battle begins.
        start.onClick?.Invoke();
        Assert.False(QevGame.UI.TryGetUI(WindowID.TransitionUI, out _));
        QevGame.UI.CloseUI(WindowID.ExpLevelUpUIPanel);
        // The button works again after a while, which shows that it was held back and not switched
        // off.
        Steps(60);
        start.onClick?.Invoke();
        Assert.True(QevGame.UI.TryGetUI(WindowID.TransitionUI, out _));
    }

    [Fact]
    public void Levels_that_a_battle_cut_off_are_told_after_it()
    {
        User.SetSystemUnlockMask(long.MaxValue);
        // The answer raises the level to 3 while the main screen is closed, so levels 2 and 3 are
        // both left to tell.
        GameUtils.HandelResponse.HandleResponse_CommonDataInternal(new() { UpdateUserLevel = new() { IsChange = true, UserLevel = new() { Level = 3 } } });
        var told = new List<string>();
        for (int visit = 0; visit < 2; visit++)
        {
            QevGame.UI.OpenUI(WindowID.MainUIPanel);
            UIBase? window = null;
            StepUntil(() => QevGame.UI.TryGetUI(WindowID.ExpLevelUpUIPanel, out window));
            told.Add(((ExpLevelUpUIPanelCtrl)window!).TextLevel.Value);
            // What was queued is thrown away before the screen closes, so the second visit has to
            // work out from the start level that 3 is still missing. At the end that level is 0:
            // nothing is left to tell.
            QevGame.UI.ClearPopQueue();
            QevGame.UI.CloseUI(WindowID.MainUIPanel);
        }
        Assert.Equal("2 3 0", $"{string.Join(' ', told)} {User.Info.LevelUpStartLevel}");
    }

    [Fact]
    public void A_new_chapter_is_told_when_the_server_has_heard_of_the_victory()
    {
        User.SetSystemUnlockMask(long.MaxValue);
        // The victory alone tells nothing, and the sequence becomes quiet. Only the higher chapter
        // that arrives afterwards opens the window.
        User.Chapter.SetChapterCleared(true);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        StepUntil(static () => MainUIPopSequence.IsQuiet);
        User.Chapter.SetCurrentChapterId(5);
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.ChapterUnlockUIPanel, out _));
        Assert.Equal(5, ChapterRules.GetSelectedMission());
    }

    /// <summary>Until then it is that of somebody who has nothing yet.</summary>
    [Fact]
    public void Whoever_signs_in_while_the_server_is_out_of_reach_finds_his_town_when_it_answers()
    {
        // 1,048,572 is 2^20 - 4, so bits 2 to 19 are set. The server keeps this player while the
        // client forgets him in the next line.
        Prepare(static player => (player.SystemMask, player.Mission.MissionId) = (1_048_572, 5));
        AccountSteps.ForgetPlayer();
        BrimwoldOutside.mainMenuEntered = true;
        GameLogicManager.Instance.ChangeStrategy(GameLogicState.Outside, immediate: true);
        // The screen opens with a player who has nothing, and the shop is locked.
        Assert.True(Panel.mDownCtrl.GetLock((int)MainPageType.eShop));
        LogIn();
        Assert.False(Panel.mDownCtrl.GetLock((int)MainPageType.eShop));
        // Login has to refresh the screen that is already open: the lock and the chapter's title
        // change without a new visit.
        Assert.Equal(ChapterText.GetTitle(5), Panel.Node.GetBelow<MainUIGameModeMainMission>()!.TextChapterName.Value);
    }

    /// <summary>He closes the game when he sees his new level.</summary>
    [Fact]
    public void A_new_chapter_is_chosen_before_its_turn_comes_to_be_told()
    {
        User.SetSystemUnlockMask(long.MaxValue);
        User.Chapter.SetChapterCleared(true);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        StepUntil(static () => MainUIPopSequence.IsQuiet);
        // The level arrives first and its window takes the first turn. The chapter window is still
        // waiting when the choice is checked, so the choice cannot depend on it.
        GameUtils.HandelResponse.HandleResponse_UserLevel(new() { Level = 2 });
        User.Chapter.SetCurrentChapterId(5);
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.ExpLevelUpUIPanel, out _));
        Assert.Equal(5, ChapterRules.GetSelectedMission());
    }

    /// <summary>He would play the old one again.</summary>
    [Fact]
    public void Nobody_goes_to_battle_before_he_has_heard_of_the_new_chapter()
    {
        User.SetSystemUnlockMask(long.MaxValue);
        // The old chapter is still chosen while 5 is already open, which is the state in which a
        // quick start would go wrong.
        User.Chapter.SetSelectedMission(4);
        User.Chapter.SetChapterCleared(true);
        User.Chapter.SetCurrentChapterId(5);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        // As long as he touches the screen, news waits.
        Input.PointerDown(1, new(5, 1000));
        Steps(60);
        var start = Panel.Node.GetBelow<MainUIGameModeMainMission>()!.ButtonStart;
        // No window covers the button here, so the start has to be refused because of the news
        // that is still waiting.
        start.onClick?.Invoke();
        Assert.False(QevGame.UI.TryGetUI(WindowID.TransitionUI, out _));
        Input.PointerUp(1, new(5, 1000));
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.ChapterUnlockUIPanel, out _));
        QevGame.UI.CloseUI(WindowID.ChapterUnlockUIPanel);
        // With the news closed the same button begins the battle at once.
        start.onClick?.Invoke();
        Assert.True(QevGame.UI.TryGetUI(WindowID.TransitionUI, out _));
    }

    [Fact]
    public void Levels_are_told_when_the_server_has_heard_of_the_battle()
    {
        LogIn();
        User.SetSystemUnlockMask(long.MaxValue);
        // With each request failing the victory stays on this side, and the screen becomes quiet
        // without telling a level.
        Way = static _ => throw new HttpRequestException("no network");
        Fight(win: true);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        QevGame.UI.ShowCurrency();
        StepUntil(static () => MainUIPopSequence.IsQuiet);
        // Null lets the requests through to the server again, and the sync sends what was kept in
        // the meantime.
        Way = static _ => null;
        HttpNetManager.Instance.TrySyncAllCache();
        UIBase? window = null;
        StepUntil(() => QevGame.UI.TryGetUI(WindowID.ExpLevelUpUIPanel, out window));
        Assert.Equal("2", ((ExpLevelUpUIPanelCtrl)window!).TextLevel.Value);
        var page = Panel.Node.GetBelow<MainUIPageBattle>()!;
        // The page was open before the server answered, so its chest mark of 3 and the text of the
        // cleared mission show that it was refreshed in place.
        Assert.Equal((3, MultiLanguageAssistant.GetLanguage("Mission_Clear")), (page.m_missionBoxCtrl.m_redNode.Value, page.Node.GetBelow<MainUIGameModeMainMission>()!.TextBestStage.Value));
    }

    /// <summary>The bar has yet to show it.</summary>
    void ReachLevelOnMainScreen()
    {
        User.SetSystemUnlockMask(long.MaxValue);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        // The bar has to be shown, because it is what the new level is left to. The level comes
        // when the sequence is already quiet.
        QevGame.UI.ShowCurrency();
        StepUntil(static () => MainUIPopSequence.IsQuiet);
        GameUtils.HandelResponse.HandleResponse_UserLevel(new() { Level = 2 });
    }

    /// <summary>Experience is still on its way there.</summary>
    [Fact]
    public void Levels_that_the_bar_has_yet_to_reach_are_left_to_it()
    {
        ReachLevelOnMainScreen();
        // The bar gets no experience here, so it stays below the level and nothing may be
        // announced.
        Steps(60);
        Assert.True(MainUIPopSequence.IsQuiet);
    }

    /// <summary>He goes to battle while his experience still flies.</summary>
    [Fact]
    public void A_level_that_the_bar_reaches_behind_closed_lids_is_told_when_they_open()
    {
        ReachLevelOnMainScreen();
        // Null opens no window behind the transition; the lids just close and stay so until
        // HideTransition.
        WindowNavigator.OpenWithTransition(null);
        // The event gives the bar the full experience, and it rises to level 2 out of sight.
        QevGame.Event.PushEvent(EventType.Main_Currency_SetExp, User.Info.GetTotalExp(), false);
        QevGame.UI.TryGetUI(WindowID.Currency, out var bar);
        // Waiting for IsRising to end matters: the bar has then done its part, and only the closed
        // lids hold the window back.
        StepUntil(() => ((UICurrency)bar!).mLevelCtrl is { CurrentLevel: 2, IsRising: false });
        Assert.False(QevGame.UI.TryGetUI(WindowID.ExpLevelUpUIPanel, out _));
        WindowNavigator.HideTransition();
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.ExpLevelUpUIPanel, out _));
    }

    [Fact]
    public void Windows_that_stay_open_over_midnight_show_the_new_day()
    {
        LogIn();
        NetworkManager.Init();
        Steps(2);
        // Both counters are used up in part, so that a new day makes a visible difference in both
        // windows.
        User.Info.SetBuyLifeValueCount(2);
        HangUpManager.Instance.UpdateHangUpData(new() { QuickCount = 1, ResetTimestamp = (ulong)HangUpManager.Instance.ResetTimestamp, NowTimestamp = (ulong)GameUtils.TimeMgr.FakeServeUTC }, true);
        QevGame.UI.OpenUI(WindowID.QuickEarningsUIPanel);
        QevGame.UI.OpenUI(WindowID.PowerBuyPanel, new PowerBuyUICtrl.PowerBuyParam(PowerBuyState.eBuy));
        QevGame.UI.TryGetUI(WindowID.QuickEarningsUIPanel, out var patrol);
        QevGame.UI.TryGetUI(WindowID.PowerBuyPanel, out var stamina);
        (string, string) Tell() => (((QuickEarningsUIPanelCtrl)patrol!).Text_BuyCount.Value, ((PowerBuyUICtrl)stamina!).TextBtnOKCost.Text.Value);
        var before = Tell();
        // 86,400 seconds are one day. The server's clock and the game's own are moved by the same
        // amount so that they go on agreeing.
        Server.Switches.ClockShift = 86_400;
        GameUtils.TimeMgr.SynTimestamp(GameUtils.TimeMgr.FakeServeUTC + 86_400);
        // The wait ends with the first change of either text, so the check below also demands that
        // both windows change in the same step.
        StepUntil(() => Tell() != before);
        Assert.Equal((MultiLanguageAssistant.GetLanguage("QuickEarningsPanel_BuyCountTitle", Constant.quick_idel_cost_power.Length), "x100"), Tell());
    }

    [Fact]
    public void Offers_let_all_news_go_first()
    {
        User.SetSystemUnlockMask(long.MaxValue);
        User.Info.SetLevel(4);
        User.Info.SetLevelUpStartLevel(2);
        // Takes back the mark from the constructor, so that the greeting has its turn between the
        // levels and the offer.
        LoginActivityManager.Instance.IsShown = false;
        var opened = new List<WindowID>();
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        // The offer is queued right after the screen opens and still has to come last.
        QevGame.UI.TryOpenPopDelay(UILayerMode.eMain, WindowID.PiggyUnlockPanel);
        for (int i = 0; i < 100 && !MainUIPopSequence.IsQuiet; i++)
        {
            Steps(1);
            // Whatever lies on top of the main screen is noted and closed at once, so the list
            // gives the order of appearance. From level 2 to 4 the level window comes twice, for 3
            // and for 4.
            if (QevGame.UI.GetOpenIds()[^1] is not WindowID.MainUIPanel and var id)
            {
                opened.Add(id);
                QevGame.UI.CloseUI(id);
            }
        }
        Assert.Equal([WindowID.ExpLevelUpUIPanel, WindowID.ExpLevelUpUIPanel, WindowID.LoginActivityPanel, WindowID.PiggyUnlockPanel], opened);
        Assert.True(MainUIPopSequence.IsQuiet);
    }

    [Fact]
    public void Nobody_is_greeted_by_the_shop_on_the_evening_it_opens()
    {
        const long shop = 1L << (int)FunctionId.Page_Shop;
        LoginActivityManager.Instance.IsShown = false;
        // Everything is unlocked except the shop, whose opening is then announced by its own
        // window.
        User.SetSystemUnlockMask(long.MaxValue & ~shop);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.SystemUnlockUIPanel, out _));
        QevGame.UI.CloseUI(WindowID.SystemUnlockUIPanel);
        StepUntil(static () => MainUIPopSequence.IsQuiet);
        // The greeting was passed over without being marked as shown, and so it is still free for
        // the next visit.
        Assert.False(LoginActivityManager.Instance.IsShown);
        User.SetSystemUnlockMask(long.MaxValue);
        QevGame.UI.CloseUI(WindowID.MainUIPanel);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.LoginActivityPanel, out _));
    }

    [Fact]
    public void An_offer_never_covers_what_the_player_has_opened()
    {
        User.SetSystemUnlockMask(long.MaxValue);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        StepUntil(static () => MainUIPopSequence.IsQuiet);
        QevGame.UI.OpenUI(WindowID.SettingUIPanel);
        QevGame.UI.TryOpenPopDelay(UILayerMode.eMain, WindowID.PiggyUnlockPanel);
        // The offer has to wait without being dropped: two steps after the settings close it is
        // there.
        Steps(5);
        Assert.False(QevGame.UI.TryGetUI(WindowID.PiggyUnlockPanel, out _));
        QevGame.UI.CloseUI(WindowID.SettingUIPanel);
        Steps(2);
        Assert.True(QevGame.UI.TryGetUI(WindowID.PiggyUnlockPanel, out _));
    }

    [Fact]
    public void No_news_covers_what_the_player_has_just_opened()
    {
        User.SetSystemUnlockMask(long.MaxValue);
        User.Info.SetLevel(3);
        User.Info.SetLevelUpStartLevel(2);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        // The settings open before a step has run, so the level is waiting when they come to lie
        // over the screen.
        QevGame.UI.OpenUI(WindowID.SettingUIPanel);
        Steps(60);
        Assert.False(QevGame.UI.TryGetUI(WindowID.ExpLevelUpUIPanel, out _));
        QevGame.UI.CloseUI(WindowID.SettingUIPanel);
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.ExpLevelUpUIPanel, out _));
    }

    [Fact]
    public void A_locked_tab_tells_why()
    {
        var tips = new List<string?>();
        QevGame.Event.AddReceiver(EventType.Tips_ShowString, tip => tips.Add(tip.GetString(0)));
        User.Chapter.SetCurrentChapterId(1);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        // In chapter 1 the talents are locked. The tap has to give one tip with the reason and
        // leave the page as it is.
        Panel.mDownCtrl.m_itemList[Talents].Button.onClick!();
        Assert.Equal([SystemUnlockManager.Instance.GetPageLockTip(Talents)], tips);
        Assert.Equal("2", Shown);
        User.Chapter.SetCurrentChapterId(6);
        // The tabs keep their locks until they are updated, so the higher chapter alone would not
        // open the challenges.
        Panel.mDownCtrl.UpdateUI();
        Panel.mDownCtrl.m_itemList[Challenges].Button.onClick!();
        Assert.Equal("3", Shown);
    }

    [Fact]
    public void Each_feature_that_is_announced_has_its_button_here()
    {
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Steps(3);
        var announced = CsvAssistant.GetFunctionCfgCsv().GetTable().Where(row => row.unlock_show == 1).Select(row => (FunctionId)row.id);
        // A feature without a button has the default place, and the failure names the ids that
        // were left out.
        Assert.DoesNotContain(announced, id => Features.PlaceOf(id) == default);
    }

    [Fact]
    public void The_challenges_open_at_the_chest_that_was_won()
    {
        // 1 << 1 sets a single bit in the record of chapter 7, so one chest is won and not yet
        // taken, two chapters below the player's 9.
        Change(static player => (player.SystemMask, player.Mission) = (ulong.MaxValue, new() { MissionId = 9, ChallengeRecords = { [7] = 1 << 1 } }));
        LogIn();
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, Challenges);
        // Most of the chapters above are still to be won.
        var cell = Scene.All<MainChallengeItemCtrl>().Single(static cell => cell.boxNodeNormal.Active);
        cell.Button_Click.onClick!();
        StepUntil(() => !cell.boxNodeNormal.Active);
    }

    [Fact]
    public void What_follows_from_a_new_tab_is_not_lost_when_the_screen_closes()
    {
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        var tab = Panel.mDownCtrl.m_itemList[Challenges].Button.Node;
        int followed = 0;
        Panel.mDownCtrl.PlaySystemUnlockAni(FunctionId.Page_Challenge, .2f, () => followed++);
        Steps(3);
        // After three steps the animation is still running. Closing the screen has to finish it:
        // the callback runs exactly once and the tab is back at its full size.
        Assert.Equal(0, followed);
        QevGame.UI.CloseUI(WindowID.MainUIPanel);
        Assert.Equal((1, 1f), (followed, tab.LocalScale.X));
    }

    [Fact]
    public void After_a_victory_he_is_asked_once_how_he_likes_it()
    {
        // Nothing new is to be announced.
        User.SetSystemUnlockMask(long.MaxValue);
        QuarnCloudConfigManager.Instance.config.IfShowRate = true;
        // The question needs both the switch in the config and this flag.
        PlayerPrefsManager.Instance.ScoreIsOpen.SetValue(true);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        ScoreUIPanelCtrl? question = null;
        // The condition also stores the window it finds, so that the buttons can be used below.
        StepUntil(() => QevGame.UI.TryGetUI(WindowID.ScoreUIPanel, out var window) && (question = window as ScoreUIPanelCtrl) != null);
        Assert.False(question!.Button_Sure.bEnable);
        // The hearts count from 0: a tap on 4 lights five of them, and the later tap on 2 leaves
        // 0, 1 and 2 lit.
        question.heartItemList[4].OnHeartClick!(4);
        question.heartItemList[2].OnHeartClick!(2);
        Assert.Equal(3, question.heartItemList.Count(heart => heart.Heart_Icon.Node.Active));
        question.Button_Sure.onClick!();
        Assert.False(MainUIPopSequence.IsPopPending(MainUIPopSequence.RateKind));

        // The flag is raised again, but an answer was given and so the second visit must not ask.
        PlayerPrefsManager.Instance.ScoreIsOpen.SetValue(true);
        QevGame.UI.CloseUI(WindowID.MainUIPanel);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Steps(50);
        Assert.False(QevGame.UI.TryGetUI(WindowID.ScoreUIPanel, out _));
    }

    [Fact]
    public void Activities_come_one_after_the_other_until_he_follows_one()
    {
        var sections = new List<string?>();
        QevGame.Event.AddReceiver(EventType.GotoShop, jump => sections.Add(jump.GetString(0)));
        var activities = LoginActivityManager.Instance;
        // Both stamps are noon in UTC, so the text shows the same days on computers less than
        // twelve hours away from it.
        activities.UpdateSuperEquipActivity([new() { ActivityId = 7, StartTimestamp = 1709294400, EndTimestamp = 4102488000 }]);
        // A copy under another id gives a second activity, so that closing the first has something
        // to lead on to.
        activities.Add(activities.Entries[0] with { ActivityId = 8 });
        QevGame.UI.OpenUI(WindowID.LoginActivityPanel);
        var box = Scene.All<LoginActivity_TimeLimitSEquipUpBox>().Single(item => item.Node.Active);
        Assert.Equal("2024.03.01-2100.01.01", box.timestampCountText.Value);
        box.maskBtn.OnClose!();
        // Closing moves on to the second activity and keeps the window. Following it closes the
        // window and sends the player to the shop once.
        Assert.True(QevGame.UI.TryGetUI(WindowID.LoginActivityPanel, out _));
        Assert.Empty(sections);
        box.gotoBtn.onClick!();
        Assert.False(QevGame.UI.TryGetUI(WindowID.LoginActivityPanel, out _));
        Assert.Single(sections);
    }
}
