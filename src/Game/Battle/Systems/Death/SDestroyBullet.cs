/*
 * Deletes the bullets that other systems have marked, plays their destruction effect and, where
 * the property asks for it, fires new bullets from the same place.
 */
namespace Brimwold;

/// <summary>Spent bullets vanish, and leave what is in them.</summary>
public sealed class SDestroyBullet(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletPropertyData, CDestroy, CBulletTransformData>();

    public override void Update(float seconds)
    {
        var manager = BulletManager.Instance;
        foreach (var entity in _bullets)
        {
            if (!World.Get<CDestroy>(entity).Destroy) continue;
            // Taken before the deletion, after which the entity can no longer be asked.
            var (id, bullet, property) = (World.Get<CId>(entity), World.Get<CBulletTransformData>(entity), World.Get<CBulletPropertyData>(entity));
            World.Delete(entity);
            if (property.FxDestroyId != 0) FxManager.Get(property.FxDestroyId, bullet.Position, property.BulletStats.ShapeRadius);
            // The new bullets keep the side of the old one: whatever lacks the enemy flag counts
            // as the player's.
            if (property.DestroyCreateBullet)
                manager.FireBulletCreateBullet(id.EntityId, property.WeaponStats, bullet.Position, isPlayerFire: !id.HasFlag(ComponentFlags.CBulletEnemy));
        }
    }
}
