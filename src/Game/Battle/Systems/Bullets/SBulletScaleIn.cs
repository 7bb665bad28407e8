/*
 * Scales bullets up to their ShapeRate during the first Time seconds of their life.
 */
namespace Brimwold;

/// <summary>Some grow when they appear.</summary>
public sealed class SBulletScaleIn(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletScaleIn, CInterval, CBulletTransformData>();

    public override void Update(float seconds)
    {
        // With Time 0.5 and Counter 0.2 the share is 0.4; Min holds it at 1 afterwards.
        foreach (var entity in _bullets)
            World.Get<CBulletTransformData>(entity).Scale = World.Get<CBulletPropertyData>(entity).BulletStats.ShapeRate
                * Math.Min(World.Get<CInterval>(entity).Counter / World.Get<CBulletScaleIn>(entity).Time, 1);
    }
}
