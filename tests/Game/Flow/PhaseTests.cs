/*
 * Plays the game from the start through sign-in, main screen and battle, and checks the moves
 * between these phases. The tests set what the servers answer before Start, then act as a player
 * would with buttons, the back key or a sign-out, and step the frames until a state is reached.
 * Much of it concerns interruptions: a lost network, a sign-out while loading, or keys pressed
 * behind the curtain. Fight, Back and LogsInAfterBreak hold the recurring steps.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class PhaseTests : StartTest
{
    readonly List<string?> _tips = [];

    static bool IsOpen(WindowID id) => QevGame.UI.TryGetUI(id, out _);

    [Fact]
    public void Whoever_cannot_sign_in_is_told_so_and_tries_again()
    {
        // Down names the server that does not answer. Clearing it below lets the second attempt
        // through.
        Down = BuildSettings.AccountServerUrl;
        Start();
        VideoPanel.IsSeen = true;
        SignIn();
        var error = QuarnLoginPopupManager.Instance.errorPopup;
        StepUntil(() => error.Node.Active);
        Assert.Equal("网络异常，请稍后重试。", error.Detail.Value);
        Assert.False(QuarnLoginPopupManager.Instance.indicator.Node.Active);
        error.btn_sure.Click();
        // A click takes effect after this delay, so the dialog would still be open without the
        // wait.
        Steps(ButtonCtrl.ClickDelay);
        Assert.False(error.Node.Active);

        Down = "";
        Panel.buttonEnter.Click();
        StepUntil(IsOutside);
    }

    [Fact]
    public void Without_the_game_server_the_player_hears_of_it_on_the_main_screen()
    {
        Down = BuildSettings.GameServerUrl;
        Start();
        Enter();
        // Entering works without the game server; the failure shows as a tip and does not keep the
        // player out.
        Assert.Contains(Scene.All<TipsUICtrl>(), tip => tip.text1.Value == MultiLanguageAssistant.GetLanguage("Tips_NetError"));
    }

    [Fact]
    public void Packs_are_on_sale_again_when_the_network_is_back()
    {
        NewPlayer = """{"systemMask": 1048575, "mission": {"missionId": 5}}""";
        Start();
        Enter();
        var button = Scene.All<MainUIMonthGiftCtrl>()[0].Node;
        // The button has to be seen once before the network goes, or its absence afterwards would
        // prove nothing.
        StepUntil(() => button.ActiveInTree);
        Device.SimulateOffline = true;
        StepUntil(() => !button.ActiveInTree);
        Device.SimulateOffline = false;
        StepUntil(() => button.ActiveInTree);
    }

    [Fact]
    public void After_logging_out_the_player_signs_in_again_on_a_fresh_panel()
    {
        Start();
        Enter();
        // Leaves a trace of the first player, which must not decide the page that the next one
        // sees.
        GameDataHub.Mode.SetMode(GameMode.Challenge, 11, isResume: false);
        PlatformHelper.Platform.OnLoginOut();
        StepUntil(() => Phase == GameLogicState.Login);
        Assert.False(IsOpen(WindowID.MainUIPanel));
        // Whoever signs in next has yet to accept the agreement.
        StepUntil(() => Panel.background.Active);
        Assert.False(Panel.mToggle.Value || SdkRelay.IsUserAgreeUserAgreement);
        // A new day that begins now lets nobody in.
        int days = 0;
        // Listens before the clock moves on by 86,400 seconds, one day, so an event during the
        // wait or the sign-in is counted too.
        QevGame.Event.AddReceiver(EventType.NewDay, _ => days++);
        GameUtils.TimeMgr.SynTimestamp(GameUtils.TimeMgr.FakeServeUTC + 86_400);
        Steps(60);
        Enter();
        Assert.Equal(0, days);
        // Wherever the last one came home.
        Assert.Equal((int)MainPageType.eBattle, MainUIPanel.PageInSight);
        StepUntil(() => ApplicationLifecycleLoadingPanel_CN.Instance == null);
    }

    /// <summary>
    /// The numbers of frames end the loading at different points, since each step of it may leave
    /// something running that carries on after the sign-out.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(30)]
    public void Whoever_signs_out_while_the_game_loads_is_let_in_once_by_his_next_sign_in(int frames)
    {
        Start();
        Enter(isNew: true);
        VideoPanel.IsSeen = true;
        Step(frames);
        PlatformHelper.Platform.OnLoginOut();
        StepUntil(() => Phase == GameLogicState.Login);
        // Gives leftovers of the interrupted loading time to act. If one of them still led to the
        // main screen, the phase would no longer be Login.
        Step(60);
        Assert.Equal(GameLogicState.Login, Phase);
        // Clears the answers of the first sign-in, so that the single response counted below
        // belongs to the second.
        Logged = [];
        Enter();
        Steps(60);
        Assert.True(IsOpen(WindowID.MainUIPanel));
        Assert.Single(Logged, static entry => entry.Text.Contains("[Login] response"));
    }

    [Fact]
    public void The_back_key_closes_windows_first_and_then_asks_before_it_quits()
    {
        Start();
        Enter();
        QevGame.Event.AddReceiver(EventType.Tips_ShowString, tip => _tips.Add(tip.GetString(0)));
        QevGame.UI.OpenUI(WindowID.PopCommon, UIManager.CreatePopCommonData("a", "b", null));
        // The first press closes the dialog and must not count towards quitting. The second gives
        // the tip, and the third quits.
        Back();
        Assert.False(IsOpen(WindowID.PopCommon));
        Assert.Empty(_tips);
        Back();
        Assert.Single(_tips);
        Assert.False(App.QuitAsked);
        Back();
        Assert.True(App.QuitAsked);
    }

    [Fact]
    public void Coming_back_to_the_main_screen_logs_in_again_but_not_to_a_battle()
    {
        Start();
        Enter();
        Assert.True(LogsInAfterBreak());
        // The same pause during a battle must not start a login.
        GameLogicManager.Instance.ChangeStrategy(GameLogicState.InGame, true);
        Assert.False(LogsInAfterBreak());
    }

    [Fact]
    public void Limited_offers_come_one_after_the_other_but_never_over_the_shop()
    {
        NewPlayer = KnowsEquipment;
        Start();
        Enter();
        GameDataHub.User.SetLevel(10);
        QevGame.Event.PushEvent(EventType.UIMain_DeepLinkJumpToIndex, (int)MainPageType.eShop, 0);
        // Three defeats in a row make one offer. The level set above makes the other, since the
        // loop below expects exactly these two.
        for (int i = 0; i < 3; i++) LimitGiftManager.Instance.OnTrigger(LimitGiftTrigger.eBattleLose, new LoseTriggerArgs((int)GameMode.MainMission));
        QevGame.Event.PushEvent(EventType.MainLimitGiftCheck);
        // Long enough for an offer to open if the shop did not hold it back.
        Steps(300);
        Assert.False(IsOpen(WindowID.LimitGiftPackagePanel));
        QevGame.Event.PushEvent(EventType.UIMain_DeepLinkJumpToIndex, (int)MainPageType.eBattle, 0);
        // The offer for the defeat comes first although the level rose earlier. The next opens
        // once the one before it is closed.
        foreach (var kind in new[] { LimitGiftTrigger.eBattleLose, LimitGiftTrigger.eUserLevel })
        {
            StepUntil(() => QevGame.UI.TryGetUI(WindowID.LimitGiftPackagePanel, out var window) && ((LimitGiftPack)window.TransferData!).Trigger == kind);
            QevGame.UI.CloseUI(WindowID.LimitGiftPackagePanel);
        }
        Steps(60);
        Assert.False(IsOpen(WindowID.LimitGiftPackagePanel));
    }

    [Fact]
    public void Whoever_enters_a_battle_can_pause_it_and_go_home()
    {
        Start();
        Enter();
        Fight();
        // He looks at another window.
        App.ReportFocused(false);
        StepUntil(static () => GameModules.IsPaused);
        QevGame.UI.CloseUI(WindowID.InGamePause);
        StepUntil(static () => !GameModules.IsPaused);
        Back();
        Assert.True(GameModules.IsPaused);
        App.ReportPaused(true);
        // The pause window stays open on this press; a question comes up over it, and its cancel
        // button is the one that leads home.
        Back();
        Assert.True(IsOpen(WindowID.InGamePause));
        Scene.All<PopCommonUIPanelCtrl>()[0].Button_Cancel.Click();
        StepUntil(IsOutside);
        // The town counts as reached while the curtain is still up, so the windows are checked
        // after it has gone.
        StepUntil(() => !IsOpen(WindowID.TransitionUI));
        Assert.True(IsOpen(WindowID.MainUIPanel) && IsOpen(WindowID.Currency) && !GameModules.IsPaused && !GameModules.IsInBattle);
    }

    [Fact]
    public void Nobody_quits_behind_the_curtain()
    {
        Start();
        Enter();
        StepUntil(() => !IsOpen(WindowID.TransitionUI));
        // Closes the curtain with nothing to do behind it, so it stays until HideTransition.
        WindowNavigator.OpenWithTransition(null);
        Back();
        Back();
        Assert.False(App.QuitAsked);
        WindowNavigator.HideTransition();
        StepUntil(() => !IsOpen(WindowID.TransitionUI));
        // The presses behind the curtain were not counted, so it takes two again.
        Back();
        Back();
        Assert.True(App.QuitAsked);
    }

    [Fact]
    public void Whoever_leaves_a_battle_while_the_curtain_rises_has_left_it()
    {
        Start();
        Enter();
        // Stops at EnterGame, before the battle has fully begun, to leave it at its earliest.
        Fight(BattleState.EnterGame);
        // The cover is gone but the transition is not over yet. The back key has to reach the
        // battle in just this span.
        StepUntil(() => !Scene.All<TransitionUICtrl>()[0].Cover.Active);
        Back();
        Back();
        Logged = [];
        Scene.All<PopCommonUIPanelCtrl>()[0].Button_Cancel.Click();
        StepUntil(IsOutside);
        Assert.DoesNotContain(Logged, entry => entry.Kind >= LogKind.Error);
        // Leaving by choice ends the run, so there is nothing to resume. A sign-out, by contrast,
        // keeps it.
        Assert.False(GameDataHub.Battle.InBattle || GameDataHub.Battle.CanResumeBattle);
    }

    [Fact]
    public void Whoever_is_signed_out_in_a_battle_finds_the_sign_in_and_later_his_run()
    {
        Start();
        Enter();
        // A dialog holds the battle, whether it comes before or while he fights.
        QuarnLoginPopupManager.Instance.OpenNetworkError();
        Fight();
        // The dialog was opened before the battle began, so the pause has to be taken over at the
        // start as well.
        Assert.True(GameModules.IsPaused);
        Back();
        Assert.False(GameModules.IsPaused);
        QuarnLoginPopupManager.Instance.OpenNetworkError();
        Assert.True(GameModules.IsPaused);
        Back();
        Assert.False(GameModules.IsPaused);
        PlatformHelper.Platform.OnLoginOut();
        StepUntil(() => Phase == GameLogicState.Login);
        // The battle and its windows are gone at the sign-in, while the record of the run stays
        // and is found again after entering.
        Assert.False(GameModules.IsInBattle || IsOpen(WindowID.Joystick) || IsOpen(WindowID.InGameBattle));
        Enter();
        Assert.True(IsOpen(WindowID.MainUIPanel) && GameDataHub.Battle.InBattle);
    }

    [Fact]
    public void Whoever_has_lost_his_login_in_a_battle_can_still_ask_the_server()
    {
        Start();
        Enter();
        Fight();
        // Afterwards the login counts as lost, so the request below has to sign in again before it
        // can be answered.
        NetworkManager.LogInFirst();
        bool isAnswered = false;
        NetworkManager.RequestGiftPackGetInfo(_ => isAnswered = true, error => Assert.Fail($"{error}"), force: false);
        StepUntil(() =>
        {
            // It would take the stick from him.
            Assert.False(IsOpen(WindowID.NetDoing));
            return isAnswered;
        });
        Assert.True(NetworkManager.IsLogin && GameModules.IsInBattle);
    }

    [Theory]
    [InlineData(GameMode.MainMission)]
    [InlineData(GameMode.Challenge)]
    [InlineData(GameMode.None)]
    public void A_battle_that_cannot_begin_leaves_the_player_in_the_town(GameMode mode)
    {
        Start();
        Enter();
        StepUntil(() => !IsOpen(WindowID.TransitionUI));
        // Until the music has come in.
        Steps(70);
        WindowNavigator.OpenWithTransition(() =>
        {
            var modes = GameDataHub.Mode;
            // There is no such challenge.
            modes.SetMode(mode, mode == GameMode.Challenge ? -1 : 1, isResume: false);
            // Has to follow SetMode. A mission 0 spoils the main mission, as the -1 does the
            // challenge.
            modes.RunRecord.MissionId = 0;
            modes.EnterGame();
        });
        StepUntil(() => !IsOpen(WindowID.TransitionUI));
        Assert.True(IsOutside() && IsOpen(WindowID.MainUIPanel) && !GameModules.IsInBattle);
        // The music that faded for the battle must be playing again, looped and audible.
        Assert.Contains(Scene.All<AudioSource>(), static music => music is { IsPlaying: true, Loop: true, Volume: > 0 });
    }

    [Fact]
    public void Dialogs_and_tips_of_the_sign_in_also_come_over_the_main_screen()
    {
        Start();
        Enter();
        // The loading panel has to be gone, so that what shows the dialogs is not a remnant of the
        // sign-in.
        StepUntil(() => ApplicationLifecycleLoadingPanel_CN.Instance == null);
        QevGame.UI.OpenUI(WindowID.PopCommon, UIManager.CreatePopCommonData("a", "b", null));
        QuarnTextTipManager.Instance.ShowTip("boo", 1);
        App.Step();
        Assert.Contains(Scene.All<Text>(), text => text.Value == "boo" && text.IsOn);
        var popups = QuarnLoginPopupManager.Instance;
        popups.OpenNetworkError();
        // The newest dialog gets the key first, and the window under it stays until the next
        // press.
        Back();
        Assert.False(popups.isPopupOn || popups.errorPopup.Node.Active);
        Assert.True(IsOpen(WindowID.PopCommon));
        Back();
        Assert.False(IsOpen(WindowID.PopCommon));
    }

    /// <summary>
    /// Enters the first mission behind the curtain and steps until the battle has the given state;
    /// by default that is when the fight is running.
    /// </summary>
    static void Fight(BattleState until = BattleState.InGame)
    {
        WindowNavigator.OpenWithTransition(() =>
        {
            GameDataHub.Mode.SetMode(GameMode.MainMission, 1, isResume: false);
            GameDataHub.Mode.EnterGame();
        });
        StepUntil(() => BattleManager.State == until);
    }

    bool LogsInAfterBreak()
    {
        Logged = [];
        App.ReportPaused(true);
        App.ReportPaused(false);
        // No frame is stepped in between, so the login has to start while the return is being
        // reported.
        return Logged.Exists(entry => entry.Text.Contains("[Login] -----------Start"));
    }

    /// <summary>
    /// Press and release get a frame each, so that the next call counts as a new press and not as a
    /// key held down.
    /// </summary>
    static void Back()
    {
        Input.KeyDown(Key.Escape);
        App.Step();
        Input.KeyUp(Key.Escape);
        App.Step();
    }
}
