/*
 * Grows bullets from StartScale to TargetScale and sets drawn size and hit shape from the same
 * factor, so that they stay in proportion.
 */
namespace Brimwold;

/// <summary>Some grow, and what they reach grows with them.</summary>
public sealed class SBulletExpand(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletExpand, CBulletExpandParam, CBulletShapeData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            var growth = World.Get<CBulletExpand>(entity);
            ref var state = ref World.Get<CBulletExpandParam>(entity);
            // From 1 to 3 at speed 4, the factor is 2 after a quarter of a second.
            float scale = state.CurrentScale = Maths.Clamp(state.CurrentScale + growth.ExpandSpeed * seconds, growth.StartScale, growth.TargetScale);
            World.Get<CBulletTransformData>(entity).Scale = growth.RootScale * scale;
            // Computed from the base sizes; multiplying the current shape instead would compound
            // the growth with each update.
            ref var shape = ref World.Get<CBulletShapeData>(entity);
            (shape.CircleRadius, shape.CubeWidth, shape.CubeHeight) = (growth.CircleRadius * scale, growth.CubeWidth * scale, growth.CubeHeight * scale);
        }
    }
}
