/*
 * Fires the weapons of the entities whose trigger is ready. Update walks the armed entities, uses
 * up Ready, lets LaunchTypes.Take say how many shots go out, takes these from the clip and hands
 * them to the launcher together with the place of the muzzle. SWeaponTriggerInterval makes an
 * entity ready again when its interval is over.
 */
namespace Brimwold;

/// <summary>Monsters, and bullets with weapons of their own, fire.</summary>
public sealed class SWeaponTrigger(EntityWorld world) : BattleSystem(world)
{
    /// <summary>In one frame; the others fire in the next.</summary>
    const int Most = 10;

    readonly Query _armed = world.All.With<CWeaponData, CWeaponTriggerState>();

    public override void Update(float seconds)
    {
        int volleys = 0;
        foreach (var entity in _armed)
        {
            ref var state = ref World.Get<CWeaponTriggerState>(entity);
            if (!state.Ready || World.Get<CDestroy>(entity).Destroy) continue;
            // The eleventh ready entity ends the loop before its Ready is cleared, so it is still
            // ready in the next frame.
            if (++volleys > Most) break;
            state.Ready = false;
            var weapon = World.Get<CWeaponData>(entity);
            ref var left = ref World.Get<CWeaponClipTrajectory>(entity);
            int shots = LaunchTypes.Take(weapon.LaunchType, weapon.LaunchParam, left.Value);
            if (shots == 0)
            {
                GLog.LogError("Launcher type error, weapon id - {0}", weapon.WeaponStats.WeaponId);
                // An empty clip stops the timer in SWeaponTriggerInterval, so that system does not
                // bring the same error back at every interval.
                left.Value = 0;
                continue;
            }
            left.Value -= shots;
            var muzzle = weapon.EntityCorrectOffset;
            if (World.Has<CRollingOver>(entity) && !World.Get<CRollingOver>(entity).FaceRight) muzzle.X = -muzzle.X;
            bool isHero = World.Get<CCamp>(entity).Value == Camp.Hero;
            EntityFactory.GetLauncherCreator(weapon.WeaponStats.WeaponId).FireBullet(shots, weapon.BulletId, weapon.WeaponStats, PlaceOf(entity) + muzzle, isHero);
        }
    }

    /// <summary>Bullets may be armed, too.</summary>
    System.Numerics.Vector3 PlaceOf(Entity entity) =>
        World.Has<Translation>(entity) ? World.Get<Translation>(entity).Value : World.Get<CBulletTransformData>(entity).Position;
}
