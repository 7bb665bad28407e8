namespace Brimwold;

/// <summary>One step of what happens when the hero has fallen.</summary>
/// <param name="weight">The heavier ones come first.</param>
public abstract class TaskItem_DeathBase(int weight)
{
    public int Weight => weight;
    public bool IsDone { get; protected set; }

    /// <summary>None comes after it.</summary>
    public bool EndsAll { get; protected init; }

    public void Start()
    {
        IsDone = false;
        OnStart();
    }

    protected abstract void OnStart();
    public virtual void OnUpdate(float deltaTime) { }
}
