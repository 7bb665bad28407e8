/*
 * Compares enemy bullets with hero bullets pair by pair and looks for two that share a bit of
 * CollisionDestroyType and whose shapes touch. The enemy bullet is then marked for destruction,
 * while the hero bullet pays one of its remaining hits through Spend.
 */
namespace Brimwold;

/// <summary>Bullets of both sides that are of a kind destroy each other.</summary>
public sealed class SBulletHitCheckBullet(EntityWorld world) : BattleSystem(world)
{
    readonly Query _heroes = world.All.With<CBulletHero, CBulletTransformData, CBulletPropertyData>().Without<CBulletNoCollision>();
    readonly Query _enemies = world.All.With<CBulletEnemy, CBulletTransformData, CBulletPropertyData>();

    public override void Update(float seconds)
    {
        foreach (var enemy in _enemies)
        {
            int kinds = World.Get<CBulletPropertyData>(enemy).CollisionDestroyType;
            if (kinds == 0) continue;
            foreach (var hero in _heroes)
            {
                if ((World.Get<CBulletPropertyData>(hero).CollisionDestroyType & kinds) == 0 || !Touch(hero, enemy)) continue;
                World.Get<CDestroy>(enemy).Destroy = true;
                Spend(hero);
                // One hero bullet is enough to destroy an enemy bullet, so no second one pays for
                // it.
                break;
            }
        }
    }

    bool Touch(Entity a, Entity b) => EcsMath.CheckInRange(
        World.Get<CBulletTransformData>(a).Position, World.Get<CBulletShapeData>(a), World.Get<CBulletTransformData>(b).Position, World.Get<CBulletShapeData>(b));

    /// <summary>Only a number below 0 is no end here.</summary>
    void Spend(Entity bullet)
    {
        ref var left = ref World.Get<CBulletHitThrough>(bullet);
        // 3 becomes 2; 1 and 0 destroy the bullet; −1 stays as it is and the bullet flies on.
        if (left.Value > 1) left.Value--;
        else if (left.Value >= 0) World.Get<CDestroy>(bullet).Destroy = true;
    }
}
