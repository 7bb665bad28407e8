/*
 * Scales bullets down from their ShapeRate during the last Time seconds of their life, and leaves
 * the scale alone before that.
 */
namespace Brimwold;

/// <summary>Some shrink when their time ends.</summary>
public sealed class SBulletScaleOut(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletScaleOut, CInterval, CBulletTransformData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            var (life, time) = (World.Get<CInterval>(entity), World.Get<CBulletScaleOut>(entity).Time);
            float left = life.MaxTime - life.Counter;
            // ShapeRate 2, Time 0.5 and 0.1 left give 0.4.
            if (left <= time) World.Get<CBulletTransformData>(entity).Scale = World.Get<CBulletPropertyData>(entity).BulletStats.ShapeRate * left / time;
        }
    }
}
