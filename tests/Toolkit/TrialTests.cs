/*
 * Checks a debug panel that opens on the right three numbers, the helpers that scatter random
 * places, and a small entity system that turns swimmers round. Place builds the tester with a
 * closed panel and steps the game once before handing it out.
 */
using System.Numerics;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class TrialTests : GameTest
{
    [Fact]
    public void The_hidden_panel_opens_with_its_numbers_and_stays_open()
    {
        // The numbers to enter are 1, 2 and 3, so 1, 2, 4 must leave the panel shut.
        var tester = Place(new(), opened: 3);
        Assert.False(tester.IsDebug);
        tester.CheckDebugNumber(1, 2, 4);
        Assert.False(tester.DebugPanel.Active);
        tester.CheckDebugNumber(1, 2, 3);
        Assert.True(tester.DebugPanel.Active);
        tester.Node.DestroyNow();
        // With 0 as its third number the tester is in debug mode from the start.
        Assert.True(Place(new(), opened: 0).IsDebug);
    }

    [Fact]
    public void Places_lie_where_they_are_asked_for()
    {
        var centre = new Vector3(5, 1, 5);
        // The hundredth on either side leaves room for rounding.
        Assert.All(MonoTestScript.GetRandomPosCircle(50, centre, 2, 3), place => Assert.InRange(Vector3.Distance(place, centre), 1.99f, 3.01f));
        // Each place becomes a pair of signs, one for each quarter round the centre. If the
        // quarters are equally likely, fifty places miss one about twice in a million.
        var sides = MonoTestScript.GetRandomPos(50, centre, 1, 2, 3, 4).Select(place => (MathF.Sign(place.X - 5), MathF.Sign(place.Z - 5))).Distinct();
        Assert.Equal(4, sides.Count());
    }

    [Fact]
    public void Whoever_swims_too_far_turns_and_comes_back()
    {
        var world = new EntityWorld();
        var sea = new TestSystem(world);
        var fish = world.Create();
        world.Add<TestComponent>(fish, new(4));
        world.Add<Translation>(fish, new(new(29, 0, 0)));
        world.Add<Rotation>(fish);
        sea.Update(.5f);
        // 29 + 4 × .5 = 31 is too far, so the speed turns to −4; the next half second leads back
        // to 31 − 2 = 29.
        Assert.Equal((31, -4), (world.Get<Translation>(fish).Value.X, world.Get<TestComponent>(fish).mMoveSpeed));
        sea.Update(.5f);
        Assert.Equal(29, world.Get<Translation>(fish).Value.X);
    }

    static MonoTestScript Place(Node node, int opened)
    {
        var tester = new MonoTestScript { DebugPanel = new Node("panel") { Active = false }, V1 = 1, V2 = 2, V3 = opened };
        node.Add(tester);
        Steps(1);
        return tester;
    }
}
