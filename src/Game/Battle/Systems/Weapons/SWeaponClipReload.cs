/*
 * Counts up a reload timer for each armed entity and refills its clip when the weapon's cooldown
 * is reached, skipping entities marked for destruction.
 */
namespace Brimwold;

/// <summary>Monsters reload.</summary>
public sealed class SWeaponClipReload(EntityWorld world) : BattleSystem(world)
{
    readonly Query _armed = world.All.With<CWeaponData, CWeaponClipReloadTimer>();

    public override void Update(float seconds)
    {
        foreach (var entity in _armed)
        {
            if (World.Get<CDestroy>(entity).Destroy) continue;
            var weapon = World.Get<CWeaponData>(entity);
            ref var timer = ref World.Get<CWeaponClipReloadTimer>(entity);
            timer.Counter += seconds;
            if (timer.Counter < weapon.WeaponStats.Cd) continue;
            // The rest is kept so that long updates do not slow the rhythm: 2.3 seconds against a
            // cooldown of 2 leave 0.3. One update reloads at most once.
            timer.Counter -= weapon.WeaponStats.Cd;
            World.Get<CWeaponClipTrajectory>(entity).Value = weapon.WeaponStats.Trajectory;
            // With a negative interval the reload itself readies the trigger.
            if (weapon.LaunchTriggerInterval < 0) World.Get<CWeaponTriggerState>(entity).Ready = true;
        }
    }
}
