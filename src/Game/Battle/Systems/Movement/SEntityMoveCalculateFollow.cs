/*
 * Sets NextPos one step nearer to the hero; SEntityMoveAction then takes the step.
 */
namespace Brimwold;

/// <summary>Monsters walk towards the hero.</summary>
public sealed class SEntityMoveCalculateFollow(EntityWorld world) : BattleSystem(world)
{
    readonly Query _followers = world.All.With<CEntityEnemy, CEnemyMoveFollow, CEntityMoveData>().Without<CDestroyDelay>();

    public override void Update(float seconds)
    {
        var hero = BattleManager.PlayerState!.Position;
        foreach (var entity in _followers)
        {
            var place = World.Get<Translation>(entity).Value;
            var way = (hero - place) with { Y = 0 };
            // The way that is left limits the step: speed 3 for .02 seconds would be .06, but with
            // .05 to go it is .05.
            World.Get<CEntityMoveData>(entity).NextPos = place + way.Normalized() * Math.Min(World.SpeedOf(entity) * seconds, way.Length());
        }
    }
}
