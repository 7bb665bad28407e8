namespace Brimwold;

/// <summary>One step of what happens when the hero has fallen.</summary>
public abstract class TaskItem_DeathBase(int weight) : TaskItemBase(weight);
