namespace Brimwold;

/// <summary>Tasks side by side, done when the last of them is. One that breaks stops the others for this frame.</summary>
public sealed class TaskParallel : TaskBase
{
    readonly List<TaskBase> _list = [], _added = [];

    /// <summary>Tasks that are not done.</summary>
    public int Count => _list.Count + _added.Count;

    public void AddTask(TaskBase task) => _added.Add(task);
    public void AddTask(IEnumerable<TaskBase> tasks) => _added.AddRange(tasks);

    public override TaskState Update(float deltaTime)
    {
        _list.AddRange(_added);
        _added.Clear();
        for (int i = 0; i < _list.Count;)
            switch (_list[i].Update(deltaTime))
            {
                case TaskState.Running: i++; break;
                case TaskState.Success: _list.RemoveAt(i); break;
                case TaskState.Break: return TaskState.Break;
            }
        return _list.Count == 0 ? TaskState.Success : TaskState.Running;
    }
}
