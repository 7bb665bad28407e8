namespace Brimwold;

/// <summary>
/// What happens when the hero falls: step after step, the heaviest first, until one of them brings him back or ends the run.
/// Equipment may add steps of its own.
/// </summary>
public sealed class TaskDeathHandler : TaskWeightHandler<TaskItem_DeathBase>
{
    public const int Death_Animation = 9999, Death_Revive_PowerArmor = 9900, Death_Show_ReviveBuyPanel = 9800, Death_Revive_Buy = 9700, Death_GameOver = 0;

    /// <summary>Whoever is still in the first chapter learns to fall.</summary>
    public static bool CanGetUp => GameDataHub.User.Chapter.GetCurrentChapterId() >= Constant.reborn_unlock_mission;

    public TaskDeathHandler()
    {
        Add(new TaskItem_Death_Animation());
        Add(new TaskItem_Death_GameOver());
        if (CanGetUp) Add(new TaskItem_Death_RevivePopUp(this));
    }

    /// <summary>He has no health left.</summary>
    protected override void OnStart()
    {
        BattleManager.KeepEnd(finish: false);
        // He may fall again in the moment in which he is safe no more.
        UpdateManager.Instance.UpdateEvent -= Update;
        UpdateManager.Instance.UpdateEvent += Update;
    }

    protected override void OnStop() => UpdateManager.Instance.UpdateEvent -= Update;
}
