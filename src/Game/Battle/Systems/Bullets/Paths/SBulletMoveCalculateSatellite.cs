/*
 * Sets each bullet on a circle by its angle alone, not by its last position.
 */
namespace Brimwold;

/// <summary>Round the hero, or round a place.</summary>
public sealed class SBulletMoveCalculateSatellite(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveSatellite, CBulletMoveData>();

    public override void Update(float seconds)
    {
        var hero = BattleManager.PlayerState!.Position;
        foreach (var entity in _bullets)
        {
            var path = World.Get<CBulletMoveSatellite>(entity);
            float angle = World.Get<CBulletMoveSatelliteParam>(entity).CurrentAngle += path.AngleSpeed * seconds;
            // The centre is read anew each time, so a bullet that follows the hero is carried
            // along with him at the same distance.
            World.Get<CBulletMoveData>(entity).NextPos = (path.IsFollowPlayer ? hero : path.StartPos) + EcsMath.GetDirection(angle) * path.Distance;
        }
    }
}
