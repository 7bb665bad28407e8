namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class TaskTests : BattleTest
{
    [Fact]
    public void Tasks_follow_each_other_and_leave_when_they_are_done()
    {
        Enter();
        string story = "";
        bool open = false;
        var queue = new TaskQueue();
        var both = new TaskParallel();
        both.AddTask([new TaskWait(.5f, () => story += "b"), new TaskWait(.2f, () => story += "a")]);
        queue.AddTask(both);
        queue.AddTask(new TaskConditional(() => open, maxTime: 10));
        queue.AddTask(new TaskImmediately(() => story += "c"));
        TaskManager.Instance.Add("story", queue);
        TaskManager.Instance.Add("other", new TaskWait(.1f, () => TaskManager.Instance.RemoveTag("never")));
        TaskManager.Instance.Add("never", new TaskWait(.3f, () => story += "!"));
        Steps(60);
        Assert.Equal("ab", story);
        open = true;
        Steps(60);
        Assert.Equal("abc", story);
    }
}
