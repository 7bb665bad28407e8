/*
 * Runs the action queue frame by frame and checks its order, its waits and how it behaves in a
 * pause. Actions note what they did in a list shared with the conditions, so a test can also
 * release a waiting action by adding to that list.
 */
namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class ActionTests : GameTest
{
    readonly ActionBasic _queue = new();
    readonly List<string> _done = [];

    [Theory]
    [InlineData(false, false, "a b wait1.0 c")]
    [InlineData(true, true, "a b wait1.0 c")]       // real time goes on in a pause
    [InlineData(false, true, "")]
    public void One_after_the_other(bool ignoresTime, bool paused, string expected)
    {
        _queue.Init(ignoresTime);
        _queue.AddActionDelegate(() => _done.Add("a"));
        _queue.AddActionDelegate(() => _done.Add("b"));
        float begin = 0;
        _queue.AddActionDelegate(() => begin = Time.UnscaledNow);
        if (ignoresTime) _queue.AddActionIgnoreWait(1);
        else _queue.AddActionWait(1);
        _queue.AddActionDelegate(() => _done.Add($"wait{Time.UnscaledNow - begin:0.0} c"));
        if (paused) GameModules.SetPause(true);
        App.Step();
        // A single frame may finish no more than one of the two noting actions.
        Assert.True(_done.Count <= 1);
        Steps(90);
        Assert.Equal(expected, string.Join(" ", _done));
        // Five actions were added, and a paused queue on game time keeps them all.
        Assert.Equal(expected == "" ? 5 : 0, _queue.GetActionCount());
        // The pause is static state and would otherwise outlast this test.
        GameModules.SetPause(false);
        _queue.DeInit();
    }

    [Fact]
    public void Side_by_side_until_all_have_ended()
    {
        _queue.Init(false);
        var both = new ActionBasic.ActionParallel();
        both.Add(new ActionBasic.ActionWait { waitTime = .2f });
        both.Add(new ActionBasic.ActionUIBase { ConditionUpdate = () => _done.Count > 0 });
        _queue.AddAction(new ActionBasic.ActionUIBase { ConditionBase = static () => false });
        _queue.AddAction(both);
        Steps(30);
        // The action whose condition is false was passed over. After 30 frames the wait of .2
        // seconds has ended, while its sibling still holds the group.
        Assert.Equal((1, 1), (_queue.GetActionCount(), both.endCount));
        _done.Add("now");
        Steps(2);
        Assert.Equal(0, _queue.GetActionCount());

        both.list!.ForEach(static child => child.Reset());
        both.Reset();
        _queue.AddAction(both);
        _done.Clear();
        Steps(3);
        // Three frames are too few for the wait and the list is empty again, so only force can
        // have ended both.
        both.ForceEnd();
        Assert.All(both.list, static child => Assert.True(child.IsEnd));
        _queue.ActionClear();
        Assert.Equal(0, _queue.GetActionCount());
        _queue.DeInit();
    }
}
