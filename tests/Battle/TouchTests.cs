/*
 * Plays fingers, mouse and keys into a running battle and checks what answers them: the stick, a
 * button or a card. The constructor registers the templates, enters a battle and lets 120 steps
 * pass, so each test begins with a hero who can be steered. Tap and Stroke both act as pointer 1
 * and let steps pass between down, move and up. Stroke leaves the finger down, so a test that
 * wants it lifted sends PointerUp itself. What came of it is read from the open windows, from the
 * hero's MoveDirection or from his Position.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

/// <summary>Touches belong to what is seen: what a hand meant for the stick does nothing else, through the real windows.</summary>
[Collection("Game")]
public sealed class TouchTests : BattleTest
{
    static readonly Vector2 Thumb = new(540, 480);

    public TouchTests()
    {
        GameTemplates.Register();
        Enter();
        Steps(120);
    }

    static BattlePlayerState Hero => BattleManager.PlayerState!;

    [Fact]
    public void A_result_that_is_still_coming_cannot_be_sent_away()
    {
        QevGame.UI.OpenUI(WindowID.InGameGameOver, new GameOverResult { Finish = true, AllRewards = [new(2, 60)], DropRewards = [new(2, 60)] });
        // Nobody answers here.
        QevGame.UI.CloseUI(WindowID.NetDoing);
        var way = Scene.All<GameOverUIContentBase>()[0].ButtonBack.Node;
        // While this group's Alpha is 0 the result is still coming, and a tap on the place of the
        // button must open no transition. One round lasts nine steps, three in Tap and six here,
        // so the last round may run on after the fade has begun and must still open nothing.
        while (way.Parent!.Get<Group>()!.Alpha == 0)
        {
            Tap(Middle(way));
            Steps(6);
            Assert.False(QevGame.UI.TryGetUI(WindowID.TransitionUI, out _));
        }
        // Thirty steps after the group was first seen with some Alpha, the very same tap has to
        // work. Without this half the test would also pass with a dead button.
        Steps(30);
        Tap(Middle(way));
        Steps(3);
        Assert.True(QevGame.UI.TryGetUI(WindowID.TransitionUI, out _));
    }

    /// <summary>The hero falls while his player steers with short strokes, and the offer comes up under the thumb.</summary>
    [Theory]
    [InlineData(2, 0, false)]
    [InlineData(30, 0, false)]
    [InlineData(2, 90, false)]
    [InlineData(60, 90, false)]
    [InlineData(60, 8, true)]
    public void Steering_buys_no_revival(int frames, float stroke, bool buys)
    {
        EReviveType? paid = null;
        // The first callback would write the kind of revival into paid. It must stay null in every
        // case, also in the one that buys, because onClick is replaced below and only sets asked.
        QevGame.UI.OpenUI(WindowID.BuyRebornDialog, new BuyRebornDialogCtrl.BuyRebornDialogData(type => paid = type, static () => { }));
        QevGame.UI.TryGetUI(WindowID.BuyRebornDialog, out var window);
        var offer = (BuyRebornDialogCtrl)window!;
        bool asked = false;
        offer.buttonOkGameObj.Active = true;
        offer.ButtonOK.onClick = () => asked = true;
        Steps(frames);
        var place = Middle(offer.ButtonOK.Node);
        // A press has to come late enough and stay near enough. After 60 steps a finger that
        // slides 8, which is 2 a step, still presses the button; one that slides 90 does not.
        // After 2 or 30 steps even a finger that does not move is refused.
        Stroke(place, new(stroke, 0), 4);
        Input.PointerUp(1, place + new Vector2(stroke, 0));
        Steps(4);
        Assert.Equal((buys, null), (asked, paid));
    }

    /// <summary>The thumb is back on the stick before the cards are gone.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(15)]
    [InlineData(24)]
    public void The_hero_runs_on_after_a_choice(int frames)
    {
        BattleManager.AddPendingLevelUp();
        SkillLearnUICtrl? choice = null;
        // The cards come some steps after the level is announced. The limit of 300 rounds turns a
        // window that never opens into a failure instead of an endless loop.
        for (int i = 0; choice == null; i++)
        {
            Assert.True(i < 300);
            Steps(1);
            if (QevGame.UI.TryGetUI(WindowID.InGameSkillLearn, out var window)) choice = (SkillLearnUICtrl)window;
        }
        Steps(60);
        Tap(Middle(choice.SkillItemArray[0].ButtonCtrl.Node));
        // The card is chosen and the thumb comes back after 3, 15 or 24 steps. The stroke itself
        // takes seven more, and the loop after it waits until the window has gone, so the run is
        // measured only when nothing covers the stick.
        Steps(frames);
        Stroke(Thumb, new(90, 0), 6);
        while (QevGame.UI.TryGetUI(WindowID.InGameSkillLearn, out _)) Steps(1);
        Steps(2);
        var before = Hero.Position;
        Steps(10);
        Assert.True(Hero.Position.X > before.X);
        Input.PointerUp(1, Thumb);
        Steps(2);
        // With the thumb lifted he must stand exactly still; the two steps before let the release
        // take effect.
        before = Hero.Position;
        Steps(10);
        Assert.Equal(before, Hero.Position);
    }

    [Fact]
    public void A_second_finger_leaves_the_hero_alone()
    {
        Stroke(Thumb, new(90, 0), 6);
        // Pointer 2 goes down, moves and is lifted while pointer 1 holds the stick to the right.
        // None of the three may turn or stop the hero; only lifting pointer 1 does.
        Input.PointerDown(2, new(300, 700));
        Steps(2);
        Input.PointerMove(2, new(200, 700));
        Steps(2);
        Assert.Equal(Vector3.UnitX, Hero.MoveDirection);
        Input.PointerUp(2, new(200, 700));
        Steps(2);
        Assert.Equal(Vector3.UnitX, Hero.MoveDirection);
        Input.PointerUp(1, Thumb);
        Steps(1);
        Assert.Equal(default, Hero.MoveDirection);
    }

    [Fact]
    public void Keys_push_the_stick_and_a_finger_goes_first()
    {
        QevGame.UI.TryGetUI(WindowID.Joystick, out var window);
        var told = new List<string>();
        ((JoystickCtrl)window!).Joy.On_JoyTouchStart += _ => told.Add("start");
        ((JoystickCtrl)window).Joy.On_JoyTouchEnd += _ => told.Add("end");
        Input.KeyDown(Key.Right);
        Steps(2);
        Assert.Equal(Vector3.UnitX, Hero.MoveDirection);
        Stroke(Thumb, new(0, 90), 6);
        Assert.Equal(Vector3.UnitZ, Hero.MoveDirection);
        Input.PointerUp(1, Thumb);
        Steps(2);
        Assert.Equal(Vector3.UnitX, Hero.MoveDirection);
        Input.KeyUp(Key.Right);
        Steps(1);
        Assert.Equal(default, Hero.MoveDirection);
        // The key gives the first start. The finger takes over with a second start and no end
        // between them. Lifting it gives an end, and the key that is still held starts anew;
        // letting the key go gives the last end.
        Assert.Equal("start start end start end", string.Join(' ', told));
    }

    /// <summary>Whoever steers by keys clicks and holds the mouse as well.</summary>
    [Fact]
    public void Keys_steer_on_while_a_finger_only_rests_on_the_stick()
    {
        Input.KeyDown(Key.Right);
        Steps(2);
        Input.PointerDown(Input.Mouse, Thumb);
        Expect(Vector3.UnitX);
        // The finger leads only when it is far enough from where it went down. At (5, 5), about 7
        // away, the key still steers; at (0, 60) the finger does; back at (3, 0) the key has the
        // hero again. Once the key is up, the resting finger alone moves nobody.
        Point(5, 5, Vector3.UnitX);
        Point(0, 60, Vector3.UnitZ);
        Point(3, 0, Vector3.UnitX);
        Input.KeyUp(Key.Right);
        Expect(default);
        Point(-60, 0, -Vector3.UnitX);
        // A key pressed while the finger leads has to wait: the hero goes on to the left and turns
        // to UnitZ only when the finger is lifted.
        Input.KeyDown(Key.Up);
        Expect(-Vector3.UnitX);
        Input.PointerUp(Input.Mouse, Thumb);
        Expect(Vector3.UnitZ);
        Input.KeyUp(Key.Up);
        Expect(default);

        void Point(float x, float y, Vector3 way)
        {
            Input.PointerMove(Input.Mouse, Thumb + new Vector2(x, y));
            Expect(way);
        }

        void Expect(Vector3 way)
        {
            Steps(2);
            Assert.Equal(way, Hero.MoveDirection);
        }
    }

    /// <summary>Whatever comes up is touched before it is seen, and the buttons below it too.</summary>
    [Fact]
    public void Hasty_hands_break_no_battle()
    {
        // The places are gathered once, before the loop opens anything, so later taps strike them
        // even when another window lies on top.
        var places = Scene.All<ButtonCtrl>().ConvertAll(button => Middle(button.Node));
        for (int i = 0; i < 400; i++)
        {
            // In 400 rounds this makes ten levels, at 0, 40 and so on to 360, and four chests, at
            // 50, 150, 250 and 350.
            if (i % 40 == 0) BattleManager.AddPendingLevelUp();
            if (i % 100 == 50) BattleManager.EnqueueChest(151);
            Tap(Rand.Chance(.3f) ? places[Rand.Int(0, places.Count)] : new(Rand.Int(0, 1080), Rand.Int(0, 1920)));
            Steps(3);
            // Home is not there in these tests.
            if (QevGame.UI.TryGetUI(WindowID.PopCommon, out var question)) question.CloseSelf();
        }
        Assert.DoesNotContain(Errors, static error => !error.EndsWith(" ui open.", StringComparison.Ordinal) && !error.Contains("Tips == "));
        // The ids are copied into an array first, because closing changes what is open. After that
        // a window that stopped the time or blocked the battle and did not undo it shows in
        // Time.Scale or in the count of blocking panels.
        foreach (var id in QevGame.UI.GetOpenIds().Reverse().ToArray())
            if (id is not (WindowID.Joystick or WindowID.InGameBattle or WindowID.InGameExpBar or WindowID.InGameBossHp)) QevGame.UI.CloseUI(id);
        Assert.Equal((1f, 0), (Time.Scale, WindowNavigator.BattleWindows.BlockingPanelCount));
    }

    static Vector2 Middle(Node node) => GameUtils.GetWorldRect(node.Box!).Center;

    static void Tap(Vector2 place)
    {
        Input.PointerDown(1, place);
        Steps(2);
        Input.PointerUp(1, place);
        Steps(1);
    }

    /// <summary>
    /// Moves in equal parts, one a step: (90, 0) in 6 frames is 15 a step. A way of zero still
    /// sends the moves, all to the same place.
    /// </summary>
    static void Stroke(Vector2 from, Vector2 way, int frames)
    {
        Input.PointerDown(1, from);
        for (int i = 1; i <= frames; i++)
        {
            Steps(1);
            Input.PointerMove(1, from + way * i / frames);
        }
        Steps(1);
    }
}
