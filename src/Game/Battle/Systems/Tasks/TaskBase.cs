namespace Brimwold;

/// <summary>Something that takes its time, and tells in each frame how far it is.</summary>
public abstract class TaskBase
{
    public enum TaskState { Running, Success, Break }

    public abstract TaskState Update(float deltaTime);
}
