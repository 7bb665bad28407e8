/*
 * Spins bullets by Speed per second; the running angle lives in CAutoRotate and overwrites that of
 * the transform.
 */
namespace Brimwold;

/// <summary>Some spin.</summary>
public sealed class SBulletAutoRotate(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CAutoRotate, CBulletTransformData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            ref var spin = ref World.Get<CAutoRotate>(entity);
            // The remainder keeps its sign: 350 plus 20 gives 10, -350 minus 20 gives -10.
            World.Get<CBulletTransformData>(entity).Angle = spin.Angle = (spin.Angle + spin.Speed * seconds) % 360;
        }
    }
}
