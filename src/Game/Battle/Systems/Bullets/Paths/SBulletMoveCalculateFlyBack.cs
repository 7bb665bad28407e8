/*
 * Moves each bullet along a fixed line at a speed that falls steadily.
 */
namespace Brimwold;

/// <summary>Out, slower and slower, and back.</summary>
public sealed class SBulletMoveCalculateFlyBack(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveFlyBack, CBulletMoveData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            var path = World.Get<CBulletMoveFlyBack>(entity);
            ref var speed = ref World.Get<CBulletMoveFlyBackParam>(entity);
            World.Get<CBulletMoveData>(entity).NextPos = World.Get<CBulletTransformData>(entity).Position + path.Direction * (speed.Value * seconds);
            // Not stopped at 0, for the negative speed is the way back: 10 losing 5 a second turns
            // after 2 seconds.
            speed.Value -= path.Acceleration * seconds;
        }
    }
}
