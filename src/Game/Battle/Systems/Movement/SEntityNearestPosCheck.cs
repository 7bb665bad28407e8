/*
 * Goes through the enemies that can be selected and leaves the place of the nearest in GoManager.
 * NearestEnemyPos only means something while FindNearestEnemy is true; without a target it is
 * default.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Finds the enemy who is nearest to the hero.</summary>
public sealed class SEntityNearestPosCheck(EntityWorld world) : BattleSystem(world)
{
    readonly Query _targets = world.All.With<CEntityEnemy, Translation>().Without<CDestroyDelay>().Without<CWall>().Without<CUnselectable>();

    public override void Update(float seconds)
    {
        var hero = BattleManager.PlayerState!.Position;
        var (best, nearest) = (float.PositiveInfinity, default(Vector3));
        foreach (var entity in _targets)
        {
            var place = World.Get<Translation>(entity).Value;
            // Squared, since only the order matters, and without height.
            float distance = ((place - hero) with { Y = 0 }).LengthSquared();
            if (distance < best) (best, nearest) = (distance, place);
        }
        (GoManager.FindNearestEnemy, GoManager.NearestEnemyPos) = (best < float.PositiveInfinity, nearest);
    }
}
