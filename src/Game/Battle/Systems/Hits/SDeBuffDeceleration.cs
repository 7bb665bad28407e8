/*
 * Runs down the three slowing times of each unit together and turns the effect off in the frame in
 * which the last one ends.
 */
namespace Brimwold;

/// <summary>Whoever is slowed down recovers.</summary>
public sealed class SDeBuffDeceleration(EntityWorld world) : BattleSystem(world)
{
    readonly Query _units = world.All.With<CDebuffDeceleration, CId>().Without<CDestroyDelay>();

    public override void Update(float seconds)
    {
        foreach (var entity in _units)
        {
            ref var slow = ref World.Get<CDebuffDeceleration>(entity);
            // Without this the effect would be turned off again in each frame for everybody who is
            // not slowed.
            if (slow is { ForceFiledTime: <= 0, PendantTime: <= 0, BleedTime: <= 0 }) continue;
            slow.ForceFiledTime -= seconds;
            slow.PendantTime -= seconds;
            slow.BleedTime -= seconds;
            if (slow is { ForceFiledTime: <= 0, PendantTime: <= 0, BleedTime: <= 0 }) GoManager.GetData(World.Get<CId>(entity).Index)?.SetSlowFx(false);
        }
    }
}
