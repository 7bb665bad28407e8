using Brimwold.UI;

namespace Brimwold;

/// <summary>The tasks of one kind, one below the other.</summary>
public sealed class GameTaskPageCtrl : Component
{
    public GameTaskType TaskType;
    public RowList Scroller = null!;
    public float CellSize = 110;

    /// <summary>The list stays where the player has left it.</summary>
    public void SetData(List<GameTaskItemData> tasks) =>
        Scroller.Show(tasks.Count, _ => CellSize, (i, row) => row.Get<BaseTaskCellCtrl>()!.SetData(tasks[i]), keepPlace: true);

    protected override void OnEnable() => QevGame.Event.AddReceiver(EventType.UI_UpdateAchievement, OnTaskEvent);
    protected override void OnDisable() => QevGame.Event.RemoveReceiver(EventType.UI_UpdateAchievement, OnTaskEvent);

    void OnTaskEvent(EventDispatcher.Event evt) => SetData(GameTaskEntry.Instance.GetTasks(TaskType));
}
