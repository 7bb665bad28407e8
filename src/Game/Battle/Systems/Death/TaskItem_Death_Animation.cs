namespace Brimwold;

/// <summary>He falls asleep where he stands.</summary>
public sealed class TaskItem_Death_Animation() : TaskItem_DeathBase(TaskDeathHandler.Death_Animation)
{
    const float Length = 1.3f;

    float _time;

    protected override void OnStart()
    {
        _time = 0;
        BattleManager.PlayerState!.OnDead();
    }

    protected override void OnUpdate(float deltaTime)
    {
        // Whoever has taken the last boss with him sleeps on until he has won.
        if ((_time += deltaTime) >= Length && BattleManager.WaveManager is not { IsAsGoodAsWon: true }) Finish();
    }
}
