namespace Brimwold;

/// <summary>The tasks of one day.</summary>
public sealed class CarnivalDayTasks
{
    /// <summary>What can be claimed stands first, what is done with last.</summary>
    public List<CarnivalTaskData> Tasks { get; private set; } = [];

    public int ClaimableCount => Tasks.Count(static task => task.IsClaimable);
    public bool IsAllDone() => Tasks.TrueForAll(static task => task.IsFinish || task.IsReceive);

    /// <summary>Equal ones keep the order of the server.</summary>
    public void Sort() => Tasks = [.. Tasks.OrderBy(static task => task.IsReceive).ThenByDescending(static task => task.IsFinish)];
}
