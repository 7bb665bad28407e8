/*
 * Checks how agents walk within areas, past obstacles and out of each other's way. The constructor
 * lays out the ground the tests share, two areas and two obstacles, and Agent and Obstacle build
 * the nodes on it. Agents move on x and z, while their height of 3 stays as it is.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class NavigationTests : EngineTest
{
    public NavigationTests()
    {
        // Areas are bits. An agent with Areas 9 may use both 1 and 8 and so gets past x = 20, up
        // to 25.
        Navigation.SetArea(1, Rect.Between(new(-20, -10), new(20, 10)));
        Navigation.SetArea(8, Rect.Between(new(-25, -10), new(25, 10)));
        // A stall from 4 to 8 and -1 to 1, and a statue round (-6, 0): their nodes are moved and twice as large.
        Obstacle(new(7, 5, 0), new(-.5f, 0), new(2, 1), false);
        Obstacle(new(-6, 0, 0), Vector2.Zero, new(2, 2), true);
    }

    /// <summary>
    /// Obstacles keep the agent's radius of .5 away: the box begins at 4, which stops it at 3.5,
    /// and the statue's edge at -8 stops it at -8.5. The edge of an area holds its middle instead,
    /// so it gets to 20 itself. From (5, .6) the nearest way out of the box is z = 1 + .5.
    /// </summary>
    [Theory]
    [InlineData("over free ground", 1, 0, 5, 2, 1, 2, 6)]
    [InlineData("no further than the edge", 1, 19, 0, 3, 0, 20, 0)]
    [InlineData("along the edge", 1, 20, 0, 3, 2, 20, 2)]
    [InlineData("on to the wall, if it may", 9, 19, 0, 3, 0, 22, 0)]
    [InlineData("up to a box", 1, 3, 0, 1, 0, 3.5, 0)]
    [InlineData("along a box", 1, 3.5, 0, 1, .5f, 3.5, .5)]
    [InlineData("not through a box", 1, 3, .5f, 9, 0, 3.5, .5)]
    [InlineData("out of a box by the nearest side", 1, 5, .6f, 0, 0, 5, 1.5)]
    [InlineData("up to a round obstacle", 1, -9, 0, 1, 0, -8.5, 0)]
    [InlineData("nowhere without a direction", 1, 1, 1, 0, 0, 1, 1)]
    public void WalksAsFarAsThereIsRoom(string where, int areas, float x, float z, float dx, float dz, float toX, float toZ)
    {
        var agent = Agent(x, z);
        agent.Areas = areas;
        agent.Move(new(dx, 0, dz));
        Assert.True(Vector3.Distance(new(toX, 3, toZ), agent.Node.Position) < .001f, $"{where}: {agent.Node.Position}");
    }

    [Fact]
    public void FollowsWhoeverElseMovesItsNode()
    {
        var agent = Agent(0, 0);
        Assert.True(agent.OnSurface);
        // A node may be put beyond the edge, which OnSurface then tells; Warp brings it to the
        // nearest point of the area, x = 20.
        agent.Node.Position = new(30, 3, 5);
        Assert.False(agent.OnSurface);
        agent.Warp(agent.Node.Position);
        Assert.Equal(new Vector3(20, 3, 5), agent.Node.Position);
        Assert.True(agent.OnSurface);

        agent.Enabled = false;
        // A disabled agent ignores Move.
        agent.Move(Vector3.UnitX * -3);
        Assert.Equal(20, agent.Node.Position.X);
        Assert.False(agent.OnSurface);
        agent.Enabled = true;
        agent.Move(Vector3.UnitX * -3);
        Assert.Equal(17, agent.Node.Position.X, .001f);
    }

    [Fact]
    public void GivesWayToItsLikesAndItsBetters()
    {
        var (boss, first, second, far) = (Agent(0, 5), Agent(0, 5), Agent(0, 5), Agent(0, -5));
        boss.Priority = 5;
        boss.Radius = 2;
        for (int i = 0; i < 200; i++)
        {
            App.Step();
            // Even a move of zero gives way. Three of them begin at one point: the boss, with the
            // higher priority, stays where it is, and the others end 2 + .5 from it and about .5 +
            // .5 or more from one another.
            foreach (var agent in new[] { boss, first, second, far }) agent.Move(Vector3.Zero);
        }
        Assert.Equal((new Vector3(0, 3, 5), new Vector3(0, 3, -5)), (boss.Node.Position, far.Node.Position));
        Assert.Equal(2.5f, Vector3.Distance(boss.Node.Position, first.Node.Position), .01f);
        Assert.Equal(2.5f, Vector3.Distance(boss.Node.Position, second.Node.Position), .01f);
        Assert.True(Vector3.Distance(first.Node.Position, second.Node.Position) > .99f);

        // Those who are gone are in nobody's way.
        boss.Node.DestroyNow();
        second.Enabled = false;
        var before = first.Node.Position;
        App.Step();
        // With the boss destroyed and the second disabled, nothing shortens or bends this step.
        first.Move(new(0, 0, 1));
        Assert.Equal(1, Vector3.Distance(before, first.Node.Position), .001f);
    }

    static NavAgent Agent(float x, float z) => new Node { LocalPosition = new(x, 3, z) }.Add<NavAgent>();

    /// <summary>
    /// The parent's scale of 2 counts for the obstacle: a middle of -.5 becomes -1 and a size of 2
    /// by 1 becomes 4 by 2, so a node at 7 gives a box from 4 to 8. The parent is placed last, so
    /// the obstacle has to follow it.
    /// </summary>
    static void Obstacle(Vector3 at, Vector2 middle, Vector2 size, bool round)
    {
        var parent = new Node { LocalScale = new(2) };
        var obstacle = new Node("Obstacle", parent).Add<NavObstacle>();
        (obstacle.Middle, obstacle.Size, obstacle.Round) = (middle, size, round);
        parent.Position = at;
    }
}
