/*
 * Turns the direction of each arc bullet a little at every update and sets NextPos one step along
 * it, leaving Position as it is.
 */
namespace Brimwold;

/// <summary>In a circle.</summary>
public sealed class SBulletMoveCalculateArc(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveArc, CBulletMoveData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            var path = World.Get<CBulletMoveArc>(entity);
            ref var state = ref World.Get<CBulletMoveArcParam>(entity);
            // Turned before the step: 90 degrees a second over 0.1 seconds bends it by 9.
            state.Direction = EcsMath.GetDirection(EcsMath.GetAngle(state.Direction) + path.Angle * seconds);
            World.Get<CBulletMoveData>(entity).NextPos = World.Get<CBulletTransformData>(entity).Position + state.Direction * (path.Speed * seconds);
        }
    }
}
