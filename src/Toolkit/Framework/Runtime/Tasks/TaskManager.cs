namespace Brimwold;

/// <summary>Runs tasks until they are done. Those of one tag can be dropped together.</summary>
public sealed class TaskManager : SingleClass<TaskManager>
{
    readonly OrderedDictionary<TaskBase, string> _tasks = [];

    public void Add(string tag, TaskBase task)
    {
        _tasks[task] = tag;
        // It may still be there, when the last task was dropped a moment ago.
        UpdateManager.Instance.UpdateEvent -= OnUpdate;
        UpdateManager.Instance.UpdateEvent += OnUpdate;
    }

    public void Remove(TaskBase task) => _tasks.Remove(task);

    public void RemoveTag(string tag)
    {
        foreach (var (task, own) in _tasks.ToArray())
            if (own == tag) _tasks.Remove(task);
    }

    public override void OnUpdate(float deltaTime)
    {
        // A task may add others, or drop them.
        foreach (var task in _tasks.Keys.ToArray())
            if (_tasks.ContainsKey(task) && task.Update(deltaTime) == TaskBase.TaskState.Success) _tasks.Remove(task);
        if (_tasks.Count == 0) UpdateManager.Instance.UpdateEvent -= OnUpdate;
    }
}
