/*
 * Looks through the monsters for the nearest one whose circle reaches the hero and lets that one
 * alone deal its Ap. No pause between blows is kept here: as long as he is touched, TakeDamage is
 * called in each run, unless IsInvincible or IsDead ends it early.
 */
namespace Brimwold;

/// <summary>The nearest monster that touches the hero hurts him.</summary>
public sealed class SCollisionPlayer(EntityWorld world) : BattleSystem(world)
{
    /// <summary>He is reached a little before he is touched.</summary>
    const float Reach = .1f;

    readonly Query _monsters = world.All.With<CEntityEnemy, CEntityShapeData, CEntityProperty>().Without<CDestroyDelay>();

    public override void Update(float seconds)
    {
        var hero = BattleManager.PlayerState!;
        if (hero.IsInvincible || hero.IsDead) return;
        var (best, nearest) = (float.PositiveInfinity, default(Entity));
        foreach (var entity in _monsters)
        {
            if (World.Get<CId>(entity).HasFlag(ComponentFlags.CEnemyNoCollision)) continue;
            var (place, radius) = (World.Get<Translation>(entity).Value, World.Get<CEntityShapeData>(entity).Radius);
            // The distance is squared, which is enough to compare. Of two that are equally near,
            // the first one found stays.
            if (EcsMath.CheckInRange_Circle_Circle(place, hero.Position, radius, hero.GetColliderRadius() + Reach, out float distance) && distance < best)
                (best, nearest) = (distance, entity);
        }
        if (nearest == default) return;
        var stats = World.Get<CEntityProperty>(nearest).EntityStats;
        BattleManager.Report!.AddPlayerHitCount((int)stats.Ap);
        hero.TakeDamage((int)stats.Ap, stats.EntityId, DamageSource.Collision);
    }
}
