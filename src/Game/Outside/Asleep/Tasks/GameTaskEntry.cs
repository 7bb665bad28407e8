namespace Brimwold;

/// <summary>Holds the tasks. No server of this edition has any.</summary>
public sealed class GameTaskEntry : CInstance<GameTaskEntry>
{
    /// <summary>Null until a server tells them.</summary>
    public GameTaskData? TaskData { get; set; }

    /// <summary>Without tasks there is no window.</summary>
    public static void OpenGameAchievementPanel()
    {
        if (Instance.TaskData != null) QevGame.UI.OpenUI(WindowID.GameAchievementPanel);
    }

    public List<GameTaskItemData> GetTasks(GameTaskType type) => TaskData?.GetTasks(type) ?? [];
    public bool HasCanReceive(GameTaskType type) => TaskData?.HasCanReceive(type, out _) ?? false;
}
