/*
 * Checks when the guide shows a step, what ends it, what it keeps the player from touching and how
 * its pointers and bubbles are placed. What a player has learned is a bit mask with one bit for
 * each group, kept by the server and by the local settings, and the two are joined at login. Lack
 * builds a player who misses one group, then a test opens the main screen or the stick and steps
 * until the guide begins. A step can be under way before its overlay is visible, which is why the
 * tests look at IsGuiding and Overlay separately.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

/// <summary>Somebody whom the guide has yet to tell something, on the real main screen and at the real stick.</summary>
[Collection("Game")]
public sealed class GuideTests : NetTest
{
    /// <summary>
    /// These are group numbers and at the same time the places of their bits in the mask: group 3
    /// is 1 &lt;&lt; 3 = 8.
    /// </summary>
    const int Walking = 1, Start = 3, Talents = 5, Patrol = 7, StreetChest = 9;

    public GuideTests() => Begin();

    static void Begin()
    {
        GameTemplates.Register();
        App.Update += static () => QevGame.UI.LateUpdate(Time.Delta);
        Guide.Init(2);
        SystemUnlockStateManager.Instance.InitUnlockEntries();
        Guide.InitGuideData();
    }

    static GuideManager Guide => GuideManager.Instance;
    /// <summary>
    /// Null both when the main screen is closed and when it is open without an overlay.
    /// </summary>
    static Node? Overlay => QevGame.UI.TryGetUI(WindowID.MainUIPanel, out var screen) ? screen.Node.Parent!.FindBelow("Guide_Additional") : null;

    [Fact]
    public void What_the_server_or_this_computer_knows_to_be_done_is_done()
    {
        LogIn();
        // The server's 5 has bits 0 and 2, the local 6 has bits 1 and 2. Joined they give 7, that
        // is groups 0, 1 and 2, and the server gets to know it as well.
        Change(player => player.GuideMask = 5);
        PlayerPrefsEncrypt.SetULong($"LocalGuideMask{User.Account.UserId}", 6);
        LogIn();
        StepUntil(() => User.Info.GuideMask == 7);
        Assert.Equal("0 1 2", string.Join(' ', Enumerable.Range(0, 61).Where(Guide.IsGuideOver)));
    }

    /// <summary>Somebody new may stand still in his first battle, and still has to be shown the rest.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_who_fought_before_there_was_a_guide_needs_none(bool isNew)
    {
        LogIn();
        Change(player => player.GuideMask = 0);
        PlayerPrefsEncrypt.SetULong($"LocalGuideMask{User.Account.UserId}", 0);
        Guide.InitGuideData();
        // This login, while no battle has been fought, is the whole difference between the cases.
        // Who was seen without battle time gets just bit 0 from the 90 seconds that follow; who
        // first appears with them gets the full mask.
        if (isNew) LogIn();
        Change(player => player.Mission.SurvivalSeconds = 90);
        LogIn();
        StepUntil(() => User.Info.GuideMask == (isNew ? 1 : GuideDataModule.KnowsAll));
        Assert.Equal(!isNew, Guide.IsGuideOver(Talents));
    }

    [Fact]
    public void A_step_ends_with_the_click_that_it_asks_for()
    {
        Lack(Start);
        OpenMainScreen();
        StepUntil(() => Overlay != null);
        Assert.True(Guide.IsGuiding);
        var start = Guide.GetTarget("MainUI_ButtonStart")!.Get<ButtonCtrl>()!;
        // The window goes with the click.
        start.onClick = static () => QevGame.UI.CloseUI(WindowID.MainUIPanel);
        start.Click();
        Steps(5);
        Assert.Equal((true, false), (Guide.IsGuideOver(Start), Guide.IsGuiding));
        // Start was the one group missing, so the mask is full as soon as the server has heard of
        // it.
        StepUntil(() => User.Info.GuideMask == GuideDataModule.KnowsAll);
    }

    [Fact]
    public void A_step_without_its_target_waits_for_another_time()
    {
        Lack(Start);
        OpenMainScreen();
        StepUntil(() => Guide.IsGuiding);
        var start = Guide.GetTarget("MainUI_ButtonStart")!;
        // The target is taken away after the step has begun but before it is shown. The guide
        // gives up, logs the name and does not try again in the 300 steps below.
        Guide.UnregisterTarget("MainUI_ButtonStart");
        StepUntil(() => !Guide.IsGuiding);
        Assert.Contains(Logged, entry => entry.Kind == LogKind.Error && entry.Text.Contains("MainUI_ButtonStart"));
        Steps(300);
        Assert.Equal((false, false), (Guide.IsGuiding, QevGame.UI.TryGetUI(WindowID.GuideUIPanel, out _)));

        Guide.RegisterTarget("MainUI_ButtonStart", start);
        // Registering the target again is not enough. The guide looks for something to show when
        // the main screen is in front again, which closing this window brings about.
        QevGame.UI.OpenUI(WindowID.SettingUIPanel);
        Steps(5);
        QevGame.UI.CloseUI(WindowID.SettingUIPanel);
        StepUntil(() => Overlay != null);
        // Its target goes while it is shown.
        start.Active = false;
        Steps(5);
        Assert.Equal((null, false, false), (Overlay, Guide.IsGuiding, Guide.IsGuideOver(Start)));
    }

    [Fact]
    public void A_step_whose_window_is_closed_before_it_is_shown_holds_nobody_up()
    {
        Lack(Start);
        OpenMainScreen();
        StepUntil(() => Guide.IsGuiding);
        var start = Guide.GetTarget("MainUI_ButtonStart")!;
        QevGame.UI.CloseUI(WindowID.MainUIPanel);
        // Some windows leave their buttons known.
        Guide.RegisterTarget("MainUI_ButtonStart", start);
        // The target is known again but its window is gone, so finding the name must not be enough
        // to keep the step going.
        Steps(60);
        Assert.False(Guide.IsGuiding);
    }

    [Fact]
    public void It_keeps_nobody_from_the_screen_for_more_than_ten_seconds()
    {
        Lack(Talents);
        // The gold matters: without it the guide does not lead to the talents, as
        // Nobody_is_led_to_what_he_cannot_pay shows.
        User.Info.SetGold(1000);
        User.SetSystemUnlockMask(SystemUnlockManager.Instance.GetMaskWithFunction((int)FunctionId.Page_Talent));
        OpenMainScreen();
        StepUntil(() => Overlay != null);
        Steps(2);
        var elsewhere = new Vector2(540, 1000);
        var bar = new Vector2(300, 1870);
        // The mask catches a touch in the middle of the screen and one on the bar beside the
        // target; the target's own tab lies open.
        Assert.Equal(("AreaMask", "AreaMask"), (Canvases.Touched(elsewhere)?.Name, Canvases.Touched(bar)?.Name));
        var tab = Guide.GetTarget("Main_Down_Button4")!;
        Assert.Equal(tab, Canvases.Touched(new(tab.Position.X, tab.Position.Y)));
        // What comes by itself waits as long, and no longer: news first, and one at a time.
        QevGame.UI.TryOpenPopDelay(UILayerMode.eMain, WindowID.PiggyUnlockPanel);
        QevGame.UI.TryOpenPopDelay(UILayerMode.eMain, WindowID.ChapterUnlockUIPanel);
        // Seconds are turned into steps by dividing by Time.Step. After nine nothing may have come
        // up, and one more makes the ten.
        Steps((int)(9 / Time.Step));
        Assert.False(QevGame.UI.ShowsPop);
        Steps((int)(1 / Time.Step));
        // The chapter window was queued second and still comes first. Each has to be closed before
        // the next one can appear.
        foreach (var id in new[] { WindowID.ChapterUnlockUIPanel, WindowID.PiggyUnlockPanel })
        {
            Assert.Equal(id, QevGame.UI.GetOpenIds()[^1]);
            QevGame.UI.CloseUI(id);
            Steps(2);
        }
        Assert.NotEqual("AreaMask", Canvases.Touched(elsewhere)?.Name);
        // The mask is gone after ten seconds, but the step goes on and is not counted as learned.
        Assert.Equal((true, false), (Guide.IsGuiding, Guide.IsGuideOver(Talents)));
        // He wants nothing of it.
        Overlay!.Get<GuideAdditionalUI>()!.ButtonClose.Click();
        Steps(5);
        // Closing the overlay by its button counts as learned, unlike losing the target.
        Assert.Equal((null, false, true), (Overlay, Guide.IsGuiding, Guide.IsGuideOver(Talents)));
    }

    [Fact]
    public void Nobody_is_led_to_what_he_cannot_pay()
    {
        Lack(Talents);
        // The shift sets the low 63 bits, so the talents are unlocked and a lock cannot be the
        // reason why nothing is shown.
        Prepare(player => player.SystemMask = ulong.MaxValue >> 1);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Steps(300);
        Assert.Equal((null, false), (Overlay, Guide.IsGuiding));
    }

    [Theory]
    [InlineData("key")]
    [InlineData("finger")]
    [InlineData("nothing")]
    [InlineData("leaves")]
    public void The_first_battle_waits_for_a_touch_or_a_key_however_long(string what)
    {
        Lack(Walking);
        QevGame.UI.OpenUI(WindowID.Joystick);
        StepUntil(() => GameModules.IsPaused);
        // Faster than the hint: it counts as soon as that is there.
        if (what == "key") Input.KeyDown(Key.W);
        Steps((int)(1 / Time.Step));
        if (what == "finger") Input.PointerDown(1, new(540, 400));
        if (what == "leaves") QevGame.Event.PushEvent(EventType.Guide_HangGuideUI, 0, 0);
        if (what == "nothing") Steps((int)(60 / Time.Step));
        Steps(2);
        // The game stays paused only for "nothing", and the group is learned only by key or
        // finger. "leaves" gives false twice: the pause ends but nothing was learned.
        Assert.Equal((what == "nothing", what is "key" or "finger"), (GameModules.IsPaused, Guide.IsGuideOver(Walking)));
        if (what != "leaves") return;
        // The next battle tries again.
        QevGame.UI.CloseUI(WindowID.Joystick);
        QevGame.UI.OpenUI(WindowID.Joystick);
        StepUntil(() => GameModules.IsPaused);
    }

    /// <summary>
    /// Entries with 1 or 2 add their offset to the target's centre: 300 + 540 = 840 and 400 - 960 =
    /// -560. Those with 6 ignore the target and put 50 on the height: -300 becomes -250. A part
    /// that is no number counts as 0, and without a known direction the turn of 7 stays.
    /// </summary>
    [Theory]
    [InlineData("1:2", -180, 300, 400)]
    [InlineData("2:3:540:-960", 90, 840, -560)]
    [InlineData("2:1:abc:20", 0, 300, 420)]
    [InlineData("2:5", 7, 300, 400)]
    [InlineData("6:120:-300", 7, 120, -250)]
    [InlineData("6:x:", 7, 0, 50)]
    public void An_entry_tells_how_a_pointer_stands(string entry, float turn, float x, float y)
    {
        var pointer = new Node("pointer") { LocalTurn = 7 };
        var box = pointer.Add<Box>();
        string[] parts = entry.Split(':');
        var style = entry.StartsWith('6') ? new GuideTipsStyleAnimated() : new GuideTipsStyleBase();
        style.Init(new(default, parts), pointer).UpdatePosition(Rect.Around(new(300, 400), new(80, 60)));
        Assert.Equal((turn, new Vector2(x, y)), (MathF.Round(pointer.LocalTurn), box.AnchoredPosition));
    }

    /// <summary>
    /// The entry's height of 120 becomes 170 with the same 50 on top. A target around 700 leaves
    /// the bubble there, one around 1130 would lie under it and moves it to 348.
    /// </summary>
    [Theory]
    [InlineData(700, 170)]
    [InlineData(1130, 348)]
    public void A_bubble_keeps_its_place_unless_it_would_lie_on_the_target(float target, float y)
    {
        var bubble = UIResourceCreator.CreateFromTemplate("UI/Common/BattleBubble", new Node("place"))!;
        new GuideTipsStyleTips().Init(new(default, ["7", "30007", "-50", "120"]), bubble).UpdatePosition(Rect.Around(new(540, target), new(280, 140)));
        Assert.Equal(new Vector2(0, y), bubble.Box!.AnchoredPosition);
    }

    [Theory]
    [InlineData(Patrol, false)]
    [InlineData(Patrol, true)]
    [InlineData(StreetChest, false)]
    [InlineData(StreetChest, true)]
    public void Only_who_has_never_opened_such_a_chest_is_led_to_it(int group, bool hasOpened)
    {
        Lack(group);
        Prepare(player =>
        {
            player.SystemMask = ulong.MaxValue >> 1;
            player.Mission.MissionId = 2;
            // Both traces are set together so that one case serves either group: an idle time that
            // starts after the registration, and a chest log that is not empty.
            if (hasOpened) (player.RegisterTime, player.Mission.BoxLog) = (player.Idle.Start - 1, 1);
        });
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Steps(300);
        Assert.Equal(!hasOpened, Guide.IsGuiding);
    }

    /// <summary>He knows all but this group.</summary>
    void Lack(int group)
    {
        LogIn();
        Change(player => player.GuideMask = GuideDataModule.KnowsAll & ~(1UL << group));
        // The local mask has to be emptied too, as the login joins both and would bring the group
        // back. For group 3 the server's mask is KnowsAll without 8.
        PlayerPrefsEncrypt.SetULong($"LocalGuideMask{User.Account.UserId}", 0);
        Guide.InitGuideData();
        LogIn();
        Assert.False(Guide.IsGuideOver(group));
    }

    static void OpenMainScreen()
    {
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        QevGame.UI.ShowCurrency();
        // What the main screen tells first.
        StepUntil(() =>
        {
            QevGame.UI.CloseUI(WindowID.SystemUnlockUIPanel);
            QevGame.UI.CloseUI(WindowID.LoginActivityPanel);
            return QevGame.UI.TryGetUI(WindowID.GuideUIPanel, out _);
        });
    }
}
