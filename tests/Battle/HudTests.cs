/*
 * Sends pointer events and battle events to a running game and checks what the hero, the stick,
 * the texts and the camera show after a counted number of steps. The constructor registers the
 * templates first, then enters the battle and lets it run for 120 steps. Input is followed by a
 * step before anything is read, since the step is what takes it up.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

/// <summary>The hands on the hero, and what pops up over the battle.</summary>
[Collection("Game")]
public sealed class HudTests : BattleTest
{
    static readonly Vector2 Thumb = new(540, 480);

    public HudTests()
    {
        GameTemplates.Register();
        Enter();
        Steps(120);
    }

    static BattlePlayerState Hero => BattleManager.PlayerState!;

    [Fact]
    public void The_hero_answers_in_the_frame_of_the_touch()
    {
        // The press gets a step of its own, so that the move afterwards is a drag and its effect
        // can be told from that of the touch.
        Input.PointerDown(Input.Mouse, Thumb);
        Steps(1);
        var before = Hero.Position;
        Input.PointerMove(Input.Mouse, Thumb + new Vector2(60, 0));
        Steps(1);
        Assert.True(Hero.Position.X > before.X);

        before = Hero.Position;
        Input.PointerUp(Input.Mouse, Thumb);
        Steps(1);
        Assert.Equal(before, Hero.Position);
    }

    [Theory]
    [InlineData(0, 300, 0, 1)]
    [InlineData(300, 0, 90, 1)]
    [InlineData(0, -300, 180, 1)]
    [InlineData(-300, 0, 270, 1)]
    [InlineData(0, 0, 90, 0)]
    public void The_stick_tells_where_it_points(float x, float y, float angle, float length)
    {
        Assert.True(QevGame.UI.TryGetUI(WindowID.Joystick, out var window));
        JoyData? told = null;
        ((JoystickCtrl)window).Joy.On_JoyTouching += data => told = data;
        Input.PointerDown(Input.Mouse, Thumb);
        Steps(1);
        // The short pull to the right gives the stick a known direction. The last case then
        // returns to the start and still expects 90 with a length of 0: the angle is kept when
        // there is no pull. Angles run clockwise from the top.
        Input.PointerMove(Input.Mouse, Thumb + new Vector2(1, 0));
        Steps(1);
        Input.PointerMove(Input.Mouse, Thumb + new Vector2(x, y));
        Steps(1);
        Assert.Equal((angle, length), (told!.angle, told.length));
        Input.PointerUp(Input.Mouse, Thumb);
        Steps(1);
    }

    [Fact]
    public void Much_gold_counts_up_evenly_and_a_little_more_does_not_cut_it_short()
    {
        Assert.True(QevGame.UI.TryGetUI(WindowID.InGameBattle, out var window));
        var text = ((BattleUICtrl)window).Text_Gold;
        BattleManager.RewardState!.AddGold(5000, applyGoldRate: false, ordinary: true);
        Steps(15);
        // Half way to 5000 after 15 steps means a count of about 30 steps. One more coin starts a
        // new count from what is shown: half way from 2500 to 5001 is about 3750, and 16 further
        // steps finish it.
        Assert.InRange(int.Parse(text.Value), 2300, 2700);
        BattleManager.RewardState.AddGold(1, applyGoldRate: false, ordinary: true);
        Steps(15);
        Assert.InRange(int.Parse(text.Value), 3600, 3900);
        Steps(16);
        Assert.Equal("5001", text.Value);
    }

    [Fact]
    public void Equipment_that_is_found_pops_up_over_the_hero_for_a_moment()
    {
        var bar = Scene.All<MonoHpSlider>()[0];
        BattleManager.BattleListener.Broadcast(BattleEvent.CollectEquipmentOrScroll, 161);
        Steps(10);
        Assert.True(bar.EquipIcon!.Node.ActiveInTree);
        Steps(30);
        Assert.False(bar.EquipIcon.Node.ActiveInTree);
    }

    /// <summary>The slimmer the screen, the more is seen above and below.</summary>
    [Fact]
    public void The_view_grows_to_that_of_a_battle()
    {
        var view = new Node("Camera").Add<MainCameraCtrl>();
        Assert.Equal(5.6f, view.mCamera.HalfHeight);
        view.DOCameraHeight();
        Steps(40);
        Assert.Equal(7.6f, view.mCamera.HalfHeight);
        // The node was made by this test, so it is taken out again before other tests use the
        // scene.
        view.Node.Destroy();
    }
}
