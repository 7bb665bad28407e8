/*
 * Puts NextPos ahead of each walker along its own Direction; where the hero is plays no part.
 */
namespace Brimwold;

/// <summary>Monsters keep to the direction in which they were sent.</summary>
public sealed class SEntityMoveCalculateStraight(EntityWorld world) : BattleSystem(world)
{
    readonly Query _walkers = world.All.With<CEntityEnemy, CEnemyMoveStraight, CEntityMoveData>().Without<CDestroyDelay>();

    public override void Update(float seconds)
    {
        // Direction is not normalized here, so its length works as a factor on the speed.
        foreach (var entity in _walkers)
            World.Get<CEntityMoveData>(entity).NextPos =
                World.Get<Translation>(entity).Value + World.Get<CEnemyMoveStraight>(entity).Direction * (World.SpeedOf(entity) * seconds);
    }
}
