namespace Brimwold;

/// <summary>
/// What happens when the hero falls: step after step, the heaviest first, until one of them brings him back or ends the run.
/// Equipment may add steps of its own.
/// </summary>
public sealed class TaskDeathHandler
{
    public const int Death_Animation = 9999, Death_Revive_PowerArmor = 9900, Death_Show_ReviveBuyPanel = 9800, Death_Revive_Buy = 9700, Death_GameOver = 0;

    readonly List<TaskItem_DeathBase> _steps = [new TaskItem_Death_Animation(), new TaskItem_Death_GameOver()];
    TaskItem_DeathBase? _current;

    public TaskDeathHandler()
    {
        // Whoever is still in the first chapter learns to fall.
        if (GameDataHub.User.Chapter.GetCurrentChapterId() >= Constant.reborn_unlock_mission) Add(new TaskItem_Death_RevivePopUp(this));
    }

    /// <summary>Behind those of the same weight.</summary>
    public void Add(TaskItem_DeathBase step)
    {
        int lighter = _steps.FindIndex(other => other.Weight < step.Weight);
        _steps.Insert(lighter < 0 ? _steps.Count : lighter, step);
    }

    public void Remove(TaskItem_DeathBase step) => _steps.Remove(step);

    /// <summary>He has no health left.</summary>
    public void Start()
    {
        BattleManager.KeepEnd(finish: false);
        // He may fall again in the moment in which he is safe no more.
        Stop();
        UpdateManager.Instance.UpdateEvent += Update;
        Begin(_steps[0]);
    }

    /// <summary>The run has ended meanwhile.</summary>
    public void Stop()
    {
        _current = null;
        UpdateManager.Instance.UpdateEvent -= Update;
    }

    void Begin(TaskItem_DeathBase step)
    {
        _current = step;
        step.Start();
    }

    void Update(float deltaTime)
    {
        if (_current is not { } step) return;
        step.OnUpdate(deltaTime);
        if (step != _current || !step.IsDone) return;
        if (step.EndsAll) Stop();
        else Begin(_steps[_steps.IndexOf(step) + 1]);
    }
}
