/*
 * Turns bullets towards their next position, so it must run before SBulletMoveAction takes them
 * there.
 */
namespace Brimwold;

/// <summary>Some point where they fly.</summary>
public sealed class SBulletRotateByNextPos(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletRotateByMoveDirection, CBulletMoveData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            ref var bullet = ref World.Get<CBulletTransformData>(entity);
            float angle = EcsMath.GetAngle(World.Get<CBulletMoveData>(entity).GetPos - bullet.Position);
            // Where no angle can be had, the last one stays, and NaN does not reach the transform.
            if (!float.IsNaN(angle)) bullet.Angle = angle;
        }
    }
}
