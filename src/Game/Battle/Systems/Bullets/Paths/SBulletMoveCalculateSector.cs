/*
 * Turns each sector by its speed and marks it for removal when its angle is used up.
 */
namespace Brimwold;

/// <summary>It stays where it is and sweeps over the ground.</summary>
public sealed class SBulletMoveCalculateSector(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveSector, CBulletMoveData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            ref var path = ref World.Get<CBulletMoveSector>(entity);
            float step = path.MoveSpeed * seconds;
            World.Get<CBulletShapeData>(entity).SectorMarkAngle += step;
            // Counted without sign, so both directions use it up: 90 left at -45 a second lasts 2
            // seconds.
            path.LeftAngle -= Math.Abs(step);
            if (path.LeftAngle <= 0) World.Get<CDestroy>(entity).Destroy = true;
        }
    }
}
