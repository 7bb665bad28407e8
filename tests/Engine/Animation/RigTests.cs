/*
 * Plays a figure of three bones from a drawing and a movement text and checks where the hand ends
 * up and what is told. Each test begins with a started engine and a rig playing Idle; Play returns
 * an entry, Listen records its events and ends, and Steps moves time on, sixty to the second. Wave
 * holds the arm at 90 degrees and Nod at 0, so the place of the hand shows which clip has its way.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class RigTests : EngineTest
{
    /// <summary>
    /// Joints are given in the picture's own coordinates, not from the parent: the hand rests 20 to
    /// the right and 60 up. It is listed before its parents, so they have to be found by id.
    /// </summary>
    const string Picture = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="-50 -100 100 100">
          <defs><g id="unused"/></defs>
          <g id="hand" transform="translate(20,-60)" data-parent="arm"><path data-skin="Red Blue"/></g>
          <g id="arm" transform="translate(0,-60)" data-parent="body"/>
          <g id="body" transform="translate(0,-20)"/>
        </svg>
        """;

    const string Movements = """
        Idle 1 loop
          event 0.5 Breathe
        Wave 0.2
          arm r 0 90
          event 0.1 Hello
        Nod 0.2
          arm r 0 0
          body y 0 -10
        Shake 0.2 adds
          arm r 0 0, 0.1 90, 0.2 0
        """;

    readonly MemoryFiles _files = new() { ["rigs/Man.svg"] = Picture, ["rigs/Man.anim"] = Movements, ["paths.csv"] = "prefix,folder\nGame/Rig/,rigs/" };
    readonly Rig _rig;
    readonly List<string> _told = [];

    public RigTests()
    {
        App.Start(new AppOptions { Content = _files });
        _rig = Make();
    }

    static Rig Make(Node? parent = null)
    {
        var node = Node.Asleep();
        var rig = node.Add<Rig>();
        (rig.Figure, rig.Animation) = ("Man", "Idle");
        node.Release(parent);
        return rig;
    }

    /// <summary>
    /// Hears this entry alone; a clip played later on the same rig is not recorded unless it is
    /// listened to as well.
    /// </summary>
    RigEntry Listen(RigEntry? entry)
    {
        entry!.Happened += name => _told.Add(name);
        entry.Ended += () => _told.Add($"{entry.Name} ended");
        return entry;
    }

    [Fact]
    public void Bones_turn_about_their_joints_and_take_along_what_follows_them()
    {
        // In the interface a figure is as large as it was drawn, in the battle its units are small; there the screen's height is z.
        var shown = Make(new Node().Add<Canvas>().Node);
        // The arm turns by 90 about 0, 60, so the hand, 20 to its right, comes to hang 20 below
        // it, at 40. Nod turns nothing and lifts the body by 10: 60 becomes 70.
        shown.Play("Wave");
        Near(new(0, 40, 0), shown.PlaceOf("hand"));
        _rig.Play("Nod");
        Near(new Vector3(20, 0, 70) / Rig.WorldUnit, _rig.PlaceOf("hand"));
        // Turned half round, it faces left.
        _rig.Node.LocalTurn = 180;
        Near(new Vector3(-20, 0, 70) / Rig.WorldUnit, _rig.PlaceOf("hand"));

        static void Near(Vector3 expected, Vector3 found) => Assert.True(Vector3.Distance(expected, found) < .001f, $"{found}");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_hangs_on_a_bone_moves_and_turns_with_it(bool inBattle)
    {
        var rig = inBattle ? _rig : Make(new Node().Add<Canvas>().Node);
        var gun = new Node("Gun", rig.Node);
        gun.Add<BoneFollower>().Bone = "hand";
        rig.Play("Wave");
        Steps(1);
        Assert.Equal(rig.PlaceOf("hand"), gun.Position);
        // The arm turns to the right by a quarter: the muzzle points down the screen.
        var muzzle = gun.ToWorld(Vector3.UnitX) - gun.Position;
        Assert.Equal(-1, inBattle ? muzzle.Z : muzzle.Y, .001f);
    }

    [Fact]
    public void Tells_events_and_each_end_of_an_animation()
    {
        // A round of Idle is 60 steps: Breathe at 30 and 90, and an end at 60 and 120, for a loop
        // tells one with each round.
        Listen(_rig.Play("Idle"));
        Steps(121);
        Assert.Equal(["Breathe", "Idle ended", "Breathe", "Idle ended"], _told);
    }

    [Fact]
    public void A_replaced_animation_tells_nothing_more()
    {
        Listen(_rig.Play("Wave"));
        // Hello comes at step 6, and the end due at 12 is cut off. Nod has itself run out after 20
        // steps but still counts as playing, also after an unknown name has given null.
        Steps(8);
        _rig.Play("Nod");
        Steps(20);
        Assert.Equal(["Hello"], _told);
        Assert.Null(_rig.Play("Fly"));
        Assert.Equal("Nod", _rig.Playing()!.Name);
    }

    [Theory]
    [InlineData(0, 12)]
    [InlineData(.5f, 30)]
    [InlineData(.1f, 6)]
    public void What_is_queued_follows_at_the_end_or_after_its_delay(float delay, int steps)
    {
        // Wave lasts 12 steps. With a delay of 0.5 it still counts as playing until Nod comes at
        // 30; with 0.1 Nod cuts in at 6.
        _rig.Play("Wave");
        _rig.Queue("Nod", delay: delay);
        Steps(steps - 1);
        Assert.Equal("Wave", _rig.Playing()!.Name);
        Steps(2);
        Assert.Equal("Nod", _rig.Playing()!.Name);
    }

    [Fact]
    public void Tracks_play_together_each_at_its_own_speed()
    {
        // Speeds multiply: Wave runs at 1 and ends at step 12, Nod at 2 and ends at step 6, told
        // after the Hello of the lower track. Nod, on the higher track, then keeps the arm at 0
        // until it is cleared.
        _rig.Speed = 2;
        Listen(_rig.Play("Wave", track: 1)).Speed = .5f;
        Listen(_rig.Play("Nod", track: 2));
        Steps(13);
        Assert.Equal(["Hello", "Nod ended", "Wave ended"], _told);
        // Both move the arm.
        Assert.Equal(20 / Rig.WorldUnit, _rig.PlaceOf("hand").X, .001f);
        _rig.Clear(2);
        _rig.Play("Wave", track: 1);
        Assert.Equal(0, _rig.PlaceOf("hand").X, .001f);
    }

    [Fact]
    public void A_clip_that_adds_moves_on_from_the_others_and_leaves_them_alone_at_its_end()
    {
        _rig.Play("Wave");
        // Shake is at its peak of 90 after 6 steps, which with Wave's 90 makes 180. At step 12 it
        // ends and leaves its track empty, so Wave's 90 remains.
        _rig.Play("Shake", track: 1);
        Steps(6);
        // A quarter and another one: the hand points to the left.
        Assert.Equal(-20 / Rig.WorldUnit, _rig.PlaceOf("hand").X, .001f);
        Steps(7);
        Assert.Null(_rig.Playing(1));
        Assert.Equal(0, _rig.PlaceOf("hand").X, .001f);
    }

    [Fact]
    public void A_hidden_figure_stands_still()
    {
        // The 60 hidden steps are not made up for: once shown, Wave still needs its full 12.
        Listen(_rig.Play("Wave"));
        _rig.Node.Active = false;
        Steps(60);
        Assert.Empty(_told);
        _rig.Node.Active = true;
        Steps(13);
        Assert.Equal(["Hello", "Wave ended"], _told);
    }

    [Fact]
    public void An_animator_without_states_plays_those_of_the_figure()
    {
        var animator = _rig.Node.Add<Animator>();
        animator.Happened += _told.Add;
        Assert.Equal(20 / Rig.WorldUnit, _rig.PlaceOf("hand").X, .001f);
        animator.Play("Wave");
        Steps(13);
        Assert.Equal(0, _rig.PlaceOf("hand").X, .001f);
        Assert.Equal(["Hello"], _told);
    }

    [Fact]
    public void Time_stands_still_in_the_battle_but_not_in_the_interface()
    {
        Time.Scale = 0;
        // Both would tell the same two things, so a single pair means that one of the rigs stood
        // still.
        Listen(_rig.Play("Wave"));
        Listen(Make(new Node().Add<Canvas>().Node).Play("Wave"));
        Steps(20);
        Assert.Equal(["Hello", "Wave ended"], _told);
    }

    [Fact]
    public void An_edited_movement_is_seen_at_once()
    {
        _rig.Play("Nod");
        _files["rigs/Man.anim"] = "Nod 1\n  body y 0 -40";
        Steps(1);
        // 60 at rest and 40 from the edited clip, one step after the text changed.
        Assert.Equal(100 / Rig.WorldUnit, _rig.PlaceOf("hand").Z, .001f);
    }

    [Fact]
    public void A_damaged_figure_is_told_with_its_line()
    {
        App.Start(new AppOptions { Content = new MemoryFiles { ["Man.svg"] = Picture.Replace("\"body\" transform=\"translate(0,-20)\"", "\"body\" transform=\"rotate(3)\"") } });
        Assert.Null(Assets.Load<Skeleton>("Man"));
        Assert.StartsWith("Man.svg:5: ", Assert.Single(Logged).Text);
    }
}
