/*
 * Computes the next position of bullets that fly straight, as current position plus direction
 * times distance covered; SBulletMoveAction carries it into the transform.
 */
namespace Brimwold;

/// <summary>Straight ahead.</summary>
public sealed class SBulletMoveCalculateStraight(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveStraight, CBulletMoveData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            var path = World.Get<CBulletMoveStraight>(entity);
            // Speed 10 over 0.02 seconds gives 0.2 units for a direction of length one.
            World.Get<CBulletMoveData>(entity).NextPos = World.Get<CBulletTransformData>(entity).Position + path.Direction * (path.Speed * seconds);
        }
    }
}
