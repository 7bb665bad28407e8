/*
 * Ends the battle when no heavier step has brought the hero back; its weight of 0 puts it behind
 * the others.
 */
namespace Brimwold;

/// <summary>Nobody has brought him back.</summary>
public sealed class TaskItem_Death_GameOver : TaskItem_DeathBase
{
    public TaskItem_Death_GameOver() : base(TaskDeathHandler.Death_GameOver) => ForceBreak = true;

    protected override void OnStart()
    {
        Finish();
        BattleManager.PlayerState!.OnDeathGameOver();
        BattleManager.GameOver(finish: false, immediatelyExit: false);
    }
}
