namespace Brimwold;

/// <summary>All tasks of the player.</summary>
public sealed class GameTaskData
{
    public List<GameTaskItemData> dailyTask = [], achievements = [];

    /// <summary>When the daily ones begin anew, on the server's clock.</summary>
    public long dailyTaskResetTime = -1;

    public List<GameTaskItemData> GetTasks(GameTaskType type) => type == GameTaskType.eDailyTask ? dailyTask : achievements;
    public bool HasCanReceive(GameTaskType type, out int count) => (count = GetTasks(type).Count(static task => task.CanReceive())) > 0;
    public bool HasAnyCanReceive() => HasCanReceive(GameTaskType.eDailyTask, out _) || HasCanReceive(GameTaskType.eAchievement, out _);
}
