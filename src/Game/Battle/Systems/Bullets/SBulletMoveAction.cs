/*
 * Copies the place held in CBulletMoveData into the transform, so systems that measure the coming
 * step must run before it.
 */
namespace Brimwold;

/// <summary>Every bullet takes its step.</summary>
public sealed class SBulletMoveAction(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveData, CBulletTransformData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            ref var move = ref World.Get<CBulletMoveData>(entity);
            if (EcsMath.IsNaN(move.GetPos)) continue;
            World.Get<CBulletTransformData>(entity).Position = move.GetPos;
            // A correction holds for a single step.
            move.Correct = false;
        }
    }
}
