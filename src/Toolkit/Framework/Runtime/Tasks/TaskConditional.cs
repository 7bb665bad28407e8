namespace Brimwold;

/// <summary>Waits until something is true, or until its time is over.</summary>
/// <param name="maxTime">Seconds; null for as long as it takes.</param>
public sealed class TaskConditional(Func<bool> condition, float? maxTime = null) : TaskBase
{
    float _left = maxTime ?? float.PositiveInfinity;

    public override TaskState Update(float deltaTime) => condition() || (_left -= deltaTime) <= 0 ? TaskState.Success : TaskState.Running;
}
