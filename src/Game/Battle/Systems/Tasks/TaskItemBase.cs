namespace Brimwold;

/// <summary>A step of a <see cref="TaskWeightHandler{T}"/>.</summary>
/// <param name="weight">The heavier ones come first.</param>
public abstract class TaskItemBase(int weight) : TaskBase
{
    public int Weight => weight;
    public TaskState State { get; protected set; }

    /// <summary>None comes after it.</summary>
    public bool ForceBreak { get; protected set; }

    public void Start()
    {
        State = TaskState.Running;
        OnStart();
    }

    public override TaskState Update(float deltaTime)
    {
        OnUpdate(deltaTime);
        return State;
    }

    protected void Finish() => State = TaskState.Success;

    protected abstract void OnStart();
    protected virtual void OnUpdate(float deltaTime) { }
}
