/*
 * Plays small states written as text on two nodes and checks their places, alpha and told events.
 * Make builds a sleeping root with the nodes and an Animator, fills in the clips and releases it
 * under the window, which starts the first state. Steps then moves time on, sixty to the second.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class AnimatorTests : EngineTest
{
    readonly Node _window;

    public AnimatorTests() => _window = new Node("Window").Add<Canvas>().Node;

    /// <summary>A window with two nodes to move, put together as a template is.</summary>
    Animator Make(string states)
    {
        // Asleep until the clips are in and Door stands in its place, because activation applies
        // the first state at once and offsets count from that place.
        var root = Node.Asleep("Root");
        _ = new Node("Door", root) { LocalPosition = new(100, 50, 0), LocalScale = new(2, 2, 1), LocalTurn = 10 };
        _ = new Node("Lamp", root);
        var animator = root.Add<Animator>();
        animator.Clips = Clips.Read(states, "test");
        root.Release(_window);
        return animator;
    }

    static Node Door(Animator animator) => animator.Node.Find("Door")!;
    static float Alpha(Animator animator, string name) => animator.Node.Find(name)!.Get<Group>()?.Alpha ?? 1;

    [Fact]
    public void Moves_nodes_relative_to_their_own_place()
    {
        // Seen without a single step: x and turn are added (100 + 30, 10 + 20), scale is
        // multiplied (2 * 0.5).
        var door = Door(Make("Show 1\n  Door x 0 30\n  Door r 0 20\n  Door sx 0 0.5\n  Door a 0 0.25"));

        Assert.Equal(new Vector3(130, 50, 0), door.LocalPosition);
        Assert.Equal(new Vector3(1, 2, 1), door.LocalScale);
        Assert.Equal(30, door.LocalTurn, .001f);
        Assert.Equal(.25f, door.Get<Group>()!.Alpha);
    }

    [Fact]
    public void The_first_state_begins_with_each_activation_until_code_plays_another()
    {
        var animator = Make("Rest 1\n  Door a 0 0.5, 1 1\nOpen 1\n  Door a 0 0, 1 0.75\n  event 1 Late");
        animator.Happened += name => Assert.Fail(name);
        Steps(30);
        _window.Active = false;
        _window.Active = true;
        Assert.Equal(.5f, Alpha(animator, "Door"));

        // Starting at 1 passes over the event at 1, else the handler would fail the test. Showing
        // the window again keeps Open at its end and does not go back to Rest.
        animator.PlayFrom("Open", 1);
        Assert.Equal(.75f, Alpha(animator, "Door"));
        _window.Active = false;
        _window.Active = true;
        Steps(2);
        Assert.Equal(.75f, Alpha(animator, "Door"));
    }

    [Fact]
    public void States_without_a_common_node_play_side_by_side()
    {
        var animator = Make("Rest 0\n  Door a 0 0\nOpen 1\n  Door a 0 0, 1 1\nLight 1\n  Lamp a 0 0, 1 1");
        animator.Play("Open");
        animator.Play("Light");
        Assert.True(animator.IsPlaying("Open") && animator.IsPlaying("Light"));

        // Rest shares Door with Open and replaces it; otherwise Door would reach 1 within the 61
        // steps. Light moves only Lamp and runs on.
        animator.Play("Rest");
        Steps(61);
        Assert.Equal((0, 1), (Alpha(animator, "Door"), Alpha(animator, "Lamp")));
    }

    [Fact]
    public void What_a_state_does_not_move_returns_to_its_place()
    {
        var animator = Make("Hop 1 loop\n  Door x 0 20\n  Door a 0 0.5\nStand 1\n  Door a 0 1");
        Assert.Equal(120, Door(animator).LocalPosition.X);
        animator.Play("Stand");
        Assert.Equal(100, Door(animator).LocalPosition.X);
    }

    [Fact]
    public void Tells_events_once_each_round_and_also_when_the_game_is_paused()
    {
        // A round is 30 steps with events at 0 and 24, so 59 steps hold two rounds and stop just
        // before a third Start.
        var animator = Make("Ring 0.5 loop\n  Door r 0 0, 0.5 90\n  event 0 Start\n  event 0.4 Ding");
        var told = new List<string>();
        animator.Happened += told.Add;
        Time.Scale = 0;
        Steps(59);
        Assert.Equal(["Start", "Ding", "Start", "Ding"], told);

        animator.Unscaled = false;
        Steps(60);
        Assert.Equal(4, told.Count);
    }

    [Fact]
    public void An_event_may_play_another_state_or_hide_the_node()
    {
        var animator = Make("Show 0.1\n  Door a 0 0\n  event 0 Again\n  event 0.05 Late\nNext 1\n  Door a 0 1");
        var told = new List<string>();
        // Next replaces Show during its event at 0, so Late at 0.05 is not told.
        animator.Happened += name => { told.Add(name); animator.Play(name == "Again" ? "Next" : "Show"); };
        Steps(20);
        Assert.Equal(["Again"], told);
        Assert.True(animator.IsPlaying("Next"));
    }

    [Fact]
    public void A_copy_made_in_mid_motion_knows_its_true_place()
    {
        var animator = Make("Show 1\n  Door x 0 -50, 1 0\n  Door sx 0 0, 1 1\n  Door a 0 0, 1 1");
        // At this moment Door stands at x 50 with a scale of 0. Had the copy taken that for its
        // place, it would end there instead of at 100 and 2.
        var copy = animator.Node.Copy(_window).Get<Animator>()!;
        Steps(61);
        Assert.Equal((new Vector3(100, 50, 0), new Vector3(2, 2, 1), 1f), (Door(copy).LocalPosition, Door(copy).LocalScale, Alpha(copy, "Door")));
    }

    [Fact]
    public void At_the_end_of_a_state_code_may_move_the_nodes()
    {
        var animator = Make("Show 0.1\n  Door sx 0 0, 0.1 1\n  Door sy 0 0, 0.1 1");
        // Show lasts 6 steps; after 10 the animator no longer writes the scale.
        Steps(10);
        Door(animator).LocalScale = Vector3.One;
        Steps(10);
        Assert.Equal(Vector3.One, Door(animator).LocalScale);
    }
}
