using System.Text.Json.Nodes;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class AssistantTests : GameTest
{
    /// <summary>What is asked, and the answer.</summary>
    public static TheoryData<string, object?, object?> Answers => new()
    {
        { "a minute", UIAssistant.GetGameTimeString(60), "01:00" },
        { "more than an hour", UIAssistant.GetGameTimeString(3725), "62:05" },
        { "no time", UIAssistant.GetAbbrTime(0), "0s" },
        { "full hours", UIAssistant.GetAbbrTime(3600), "1h" },
        { "all units, without the day", UIAssistant.GetAbbrTime(90061), "1h1m1s" },
        { "a whole day", UIAssistant.GetAbbrTime(86400), "0s" },
        { "a bit that is set", GameTools.IsHave(5, 2), true },
        { "a bit that is not", GameTools.IsHave(5, 1), false },
        { "the first bit again", GameTools.IsHave(1, 64), true },
        { "no whole number", GameTools.ParseToInt("1.5", 7), 7 },
        { "a number with an exponent", GameTools.ParseToFloat(" 1e3", 7), 1000f },
        { "a parameter", GameAssistant.GetListenerParam([1, 2], 1, 7), 2 },
        { "a parameter too many", GameAssistant.GetListenerParam([1, 2], 2, 7), 7 },
        { "a value of an object", GameAssistant.GetValueFloat(new JsonObject { ["a"] = "1.5" }, "a", 7), 1.5f },
        { "a value that it has not", GameAssistant.GetValueInt(new JsonObject(), "a", 7), 7 },
        { "a colour on the way", GameAssistant.GetLerpColor(Color.White, Color.Black, 1, 4), new Color(.75f, .75f, .75f) },
        { "a colour without a time", GameAssistant.GetLerpColor(Color.White, Color.Black, float.NaN, 4), Color.Black },
    };

    [Theory]
    [MemberData(nameof(Answers))]
    public void Small_questions(string name, object? answer, object? expected)
    {
        Assert.NotEmpty(name);
        Assert.Equal(expected, answer);
    }

    [Fact]
    public void Numbers_that_cannot_be_read_are_left_out_and_told()
    {
        Assert.Equal([1, 3], GameTools.GetListInt("1|x|3", '|'));
        Assert.EndsWith("GameTools.GetListInt[1|x|3] try parse int error", Assert.Single(Logged).Text);
        Assert.Equal([1, 3], GameUtils.Common.GetListByString("1,x,3"));
        Assert.EndsWith("one is error:[x] value = [1,x,3].", Logged[^1].Text);
    }

    [Fact]
    public void A_node_loses_its_children_at_once_and_they_end_with_the_frame()
    {
        var parent = new Node("parent");
        Node[] children = [new("a", parent), new("b", parent), new("c", parent)];
        GameTools.DestroyChildren(parent);
        Assert.Equal(0, parent.ChildCount);
        Assert.All(children, child => Assert.Equal((false, false), (child.IsDestroyed, child.ActiveInTree)));
        App.Step();
        Assert.All(children, child => Assert.True(child.IsDestroyed));
    }

    [Fact]
    public void What_pops_up_appears_when_its_turn_comes()
    {
        var node = new Node("popup") { Active = false };
        UIAssistant.DoSequencePopupScale(UIAssistant.GetTweenSequence(node, unscaled: true).Wait(.5f), node, .2f, 1.2f);
        Assert.Equal(.2f, node.LocalScale.X);
        Steps(28);
        Assert.False(node.Active);
        Steps(12);
        Assert.True(node.Active);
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
        Assert.Equal(21, agent.Node.Position.X, .001f);
        agent.Enabled = false;
        GameAssistant.DoNavAgentMove(agent, new(1, 0, 2), 1);
        Assert.Equal(21, agent.Node.Position.X, .001f);
    }
}
