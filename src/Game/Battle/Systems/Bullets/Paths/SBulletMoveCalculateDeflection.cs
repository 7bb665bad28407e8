/*
 * Turns each bullet by a spin that wears off, and sets NextPos one step along its present angle.
 */
namespace Brimwold;

/// <summary>It curls less and less, and then flies straight on.</summary>
public sealed class SBulletMoveCalculateDeflection(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveDeflection, CBulletMoveData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            var path = World.Get<CBulletMoveDeflection>(entity);
            ref var state = ref World.Get<CBulletMoveDeflectionParam>(entity);
            state.CurrentAngle = (state.CurrentAngle + state.CurrentAngleSpeed * seconds) % 360;
            // Stopped at 0, or the curl would reverse. A spin of 90 losing 30 a second is gone
            // after 3 seconds and about 135 degrees.
            state.CurrentAngleSpeed = Math.Max(state.CurrentAngleSpeed - path.AngleSpeedReduce * seconds, 0);
            World.Get<CBulletMoveData>(entity).NextPos =
                World.Get<CBulletTransformData>(entity).Position + EcsMath.GetDirection(state.CurrentAngle) * (path.MoveSpeed * seconds);
        }
    }
}
