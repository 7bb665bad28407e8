/*
 * Checks when tasks run, end and leave their containers. Two tests give tasks to the shared
 * TaskManager under a tag and let the game's steps move them; the last calls Update on a
 * TaskParallel itself, without the manager.
 */
namespace Brimwold.Toolkit.Tests;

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
        // Both waits run at once, so the shorter one writes first and the story begins with "ab"
        // although "b" was added first.
        both.AddTask([new TaskWait(.5f, () => story += "b"), new TaskWait(.2f, () => story += "a")]);
        queue.AddTask(both);
        // Holds back "c" until open is true; its ten seconds are far longer than the steps below.
        queue.AddTask(new TaskConditional(() => open, maxTime: 10));
        queue.AddTask(new TaskImmediately(() => story += "c"));
        TaskManager.Instance.Add("story", queue);
        TaskManager.Instance.Add("other", new TaskWait(.1f, () => TaskManager.Instance.RemoveTag("never")));
        // Would write "!" after .3 seconds, but the task above removes its tag after .1, from
        // inside an update.
        TaskManager.Instance.Add("never", new TaskWait(.3f, () => story += "!"));
        Steps(60);
        Assert.Equal("ab", story);
        open = true;
        Steps(60);
        Assert.Equal("abc", story);
    }

    [Fact]
    public void Time_runs_as_fast_when_all_tasks_were_dropped_meanwhile()
    {
        Enter();
        string story = "";
        TaskManager.Instance.Add("dropped", new TaskWait(1, null));
        TaskManager.Instance.RemoveTag("dropped");
        TaskManager.Instance.Add("story", new TaskWait(.5f, () => story += "a"));
        // Twenty steps are less than half a second and forty are more. Were time to run faster
        // after the manager had been emptied, "a" would already be there.
        Steps(20);
        Assert.Equal("", story);
        Steps(20);
        Assert.Equal("a", story);
    }

    [Fact]
    public void Who_is_done_beside_one_that_breaks_is_not_called_again()
    {
        int calls = 0;
        var both = new TaskParallel();
        both.AddTask([new TaskImmediately(() => calls++), new Breaking()]);
        for (int i = 0; i < 3; i++) Assert.Equal(TaskBase.TaskState.Break, both.Update(.1f));
        // The finished task has left at the first Update although the whole reported Break, so
        // only Breaking remains.
        Assert.Equal((1, 1), (calls, both.Count));
    }

    sealed class Breaking : TaskBase
    {
        public override TaskState Update(float deltaTime) => TaskState.Break;
    }
}
