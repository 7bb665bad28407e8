namespace Brimwold;

/// <summary>Nobody has brought him back.</summary>
public sealed class TaskItem_Death_GameOver : TaskItem_DeathBase
{
    public TaskItem_Death_GameOver() : base(TaskDeathHandler.Death_GameOver) => EndsAll = true;

    protected override void OnStart()
    {
        IsDone = true;
        BattleManager.PlayerState!.OnDeathGameOver();
        BattleManager.GameOver(finish: false, immediatelyExit: false);
    }
}
