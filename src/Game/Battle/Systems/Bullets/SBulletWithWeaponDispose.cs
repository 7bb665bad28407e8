/*
 * Marks the bullets of removed weapons for destruction, then empties the manager's list of removed
 * ids.
 */
namespace Brimwold;

/// <summary>They go with their weapon.</summary>
public sealed class SBulletWithWeaponDispose(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletDestroyWithWeaponId>();

    public override void Update(float seconds)
    {
        var weapons = WeaponManager.Instance;
        if (weapons.RemovedWeaponIds.Count == 0) return;
        foreach (var entity in _bullets)
            if (weapons.RemovedWeaponIds.Contains(World.Get<CBulletDestroyWithWeaponId>(entity).WeaponId)) World.Get<CDestroy>(entity).Destroy = true;
        // Cleared after the whole pass; any earlier, and the remaining bullets would miss the ids.
        weapons.ClearWeaponRemoveIds();
    }
}
