/*
 * Checks helpers of UIAssistant and GameAssistant. The plain ones sit in a table whose answers are
 * computed while it is built, so the theory only compares. The pop-up is followed through stepped
 * frames, and the agent is placed on two separate navigation areas.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class AssistantTests : GameTest
{
    /// <summary>What is asked, and the answer.</summary>
    public static TheoryData<string, object?, object?> Answers => new()
    {
        { "a minute", UIAssistant.GetGameTimeString(60), "01:00" },
        { "more than an hour", UIAssistant.GetGameTimeString(3725), "62:05" },
        { "a parameter", GameAssistant.GetListenerParam([1, 2], 1, 7), 2 },
        { "a parameter too many", GameAssistant.GetListenerParam([1, 2], 2, 7), 7 },
    };

    [Theory]
    [MemberData(nameof(Answers))]
    public void Small_questions(string name, object? answer, object? expected)
    {
        // The name only tells the cases apart in the test report.
        Assert.NotEmpty(name);
        Assert.Equal(expected, answer);
    }

    [Fact]
    public void What_pops_up_appears_when_its_turn_comes()
    {
        var node = new Node("popup") { Active = false };
        UIAssistant.DoSequencePopupScale(Sequence.Of(node).Unscaled().Wait(.5f), node, .2f, 1.2f);
        // The starting scale is set at once, before the wait has passed.
        Assert.Equal(.2f, node.LocalScale.X);
        Steps(28);
        Assert.False(node.Active);
        Steps(12);
        Assert.True(node.Active);
        // At step 40 the node has grown past its full size towards 1.2; by step 50 it has settled
        // at 1.
        Assert.InRange(node.LocalScale.X, 1.1f, 1.2f);
        Steps(10);
        Assert.Equal(1, node.LocalScale.X);
    }

    [Fact]
    public void Agents_walk_on_the_ground_of_their_areas_only()
    {
        Navigation.SetArea(1, new(0, 0, 10, 10));
        Navigation.SetArea(2, new(20, 0, 10, 10));
        var agent = new Node("agent").Add<NavAgent>();
        GameAssistant.DoNavAgentMove(agent, new(1, 0, 2), 2);
        // The 1 that was asked for is counted from the edge of area 2, which begins at 20.
        Assert.Equal(21, agent.Node.Position.X, .001f);
        agent.Enabled = false;
        GameAssistant.DoNavAgentMove(agent, new(1, 0, 2), 1);
        // A disabled agent stays where it was, even when another area is named.
        Assert.Equal(21, agent.Node.Position.X, .001f);
    }
}
