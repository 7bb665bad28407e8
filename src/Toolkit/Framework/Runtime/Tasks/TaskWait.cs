namespace Brimwold;

/// <summary>Waits for so many seconds, then calls.</summary>
public class TaskWait(float waitTime, Action? callback) : TaskBase
{
    float _left = waitTime;

    public override TaskState Update(float deltaTime)
    {
        if ((_left -= deltaTime) > 0) return TaskState.Running;
        callback?.Invoke();
        return TaskState.Success;
    }
}
