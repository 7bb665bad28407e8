/*
 * Uses up a bullet's remaining distance by the gap between its position and its next one. It has
 * to run before SBulletMoveAction closes that gap.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>The end of their way.</summary>
public sealed class SBulletDistanceDispose(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletDistanceDispose, CBulletMoveData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            ref var left = ref World.Get<CBulletDistanceDispose>(entity);
            float step = Vector3.Distance(World.Get<CBulletTransformData>(entity).Position, World.Get<CBulletMoveData>(entity).GetPos);
            // One that does not know where to go stays.
            if (!float.IsNaN(step)) left.SurplusDistance -= step;
            // With 0.3 left, a step of 0.5 leaves -0.2 and ends the bullet.
            if (left.SurplusDistance <= 0) World.Get<CDestroy>(entity).Destroy = true;
        }
    }
}
