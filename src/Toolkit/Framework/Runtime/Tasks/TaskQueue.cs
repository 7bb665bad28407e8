/*
 * Updates only the first task in each frame and takes it out on Success, so the next begins one
 * frame later.
 */
namespace Brimwold;

/// <summary>One task after the other. One that breaks stays first.</summary>
public sealed class TaskQueue : TaskBase
{
    readonly Queue<TaskBase> _queue = [];

    public void AddTask(TaskBase task) => _queue.Enqueue(task);

    public override TaskState Update(float deltaTime)
    {
        if (!_queue.TryPeek(out var task)) return TaskState.Success;
        var state = task.Update(deltaTime);
        if (state != TaskState.Success) return state;
        _queue.Dequeue();
        // The success of the last task ends the queue in the same frame.
        return _queue.Count == 0 ? TaskState.Success : TaskState.Running;
    }
}
