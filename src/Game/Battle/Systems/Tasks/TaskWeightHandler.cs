namespace Brimwold;

/// <summary>Steps that follow each other by their weight, until one of them ends the row. It can be started again and again.</summary>
public abstract class TaskWeightHandler<T> where T : TaskItemBase
{
    readonly List<T> _steps = [];
    T? _current;

    /// <summary>Behind those of the same weight.</summary>
    public void Add(T step)
    {
        int lighter = _steps.FindIndex(other => other.Weight < step.Weight);
        _steps.Insert(lighter < 0 ? _steps.Count : lighter, step);
    }

    public void Remove(T step) => _steps.Remove(step);

    public void Start()
    {
        OnStart();
        Begin(_steps.FirstOrDefault());
    }

    public void Stop()
    {
        _current = null;
        OnStop();
    }

    public void Update(float deltaTime)
    {
        if (_current is not { } step) return;
        // It may stop or start the whole row.
        if (step.Update(deltaTime) != TaskBase.TaskState.Success || step != _current) return;
        if (step.ForceBreak) Stop();
        else Begin(_steps[(_steps.IndexOf(step) + 1) % _steps.Count]);
    }

    protected virtual void OnStart() { }
    protected virtual void OnStop() { }

    void Begin(T? step)
    {
        _current = step;
        step?.Start();
    }
}
