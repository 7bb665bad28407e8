/*
 * Circles each bullet round the present position of its monster, and marks it for removal once the
 * monster's pool entry is gone or out of use.
 */
namespace Brimwold;

/// <summary>Round a monster, as long as it lives.</summary>
public sealed class SBulletMoveCalculateSatelliteEnemy(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveSatelliteEnemy, CBulletMoveData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            var path = World.Get<CBulletMoveSatelliteEnemy>(entity);
            if (GoManager.GetData(path.GoIndex) is not { InUse: true } middle)
            {
                // Only marks the bullet; continue skips the rest, as there is no centre to reckon
                // from.
                World.Get<CDestroy>(entity).Destroy = true;
                continue;
            }
            ref var state = ref World.Get<CBulletMoveSatelliteEnemyParam>(entity);
            state = new(state.CurrentAngle + path.AngleSpeed * seconds, middle.Root.Position);
            World.Get<CBulletMoveData>(entity).NextPos = state.CurrentPos + EcsMath.GetDirection(state.CurrentAngle) * path.Radius;
        }
    }
}
