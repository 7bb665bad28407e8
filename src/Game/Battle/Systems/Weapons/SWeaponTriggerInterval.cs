/*
 * Adds up the time for armed entities and sets the Ready that SWeaponTrigger uses up. The timer
 * stands still for a negative interval, an empty clip or a destroyed entity.
 */
namespace Brimwold;

/// <summary>Monsters wait between two shots.</summary>
public sealed class SWeaponTriggerInterval(EntityWorld world) : BattleSystem(world)
{
    readonly Query _armed = world.All.With<CWeaponData, CWeaponTriggerIntervalTimer>();

    public override void Update(float seconds)
    {
        foreach (var entity in _armed)
        {
            float interval = World.Get<CWeaponData>(entity).LaunchTriggerInterval;
            if (interval < 0 || World.Get<CDestroy>(entity).Destroy || World.Get<CWeaponClipTrajectory>(entity).Value == 0) continue;
            ref var timer = ref World.Get<CWeaponTriggerIntervalTimer>(entity);
            timer.Counter += seconds;
            if (timer.Counter < interval) continue;
            // The rest is kept: with an interval of 0.5, a counter of 0.52 goes on from 0.02, so
            // late frames do not add up.
            timer.Counter -= interval;
            World.Get<CWeaponTriggerState>(entity).Ready = true;
        }
    }
}
