/*
 * Marks for removal each entity that lies further from the hero than its own margin on either
 * axis. The margins grow with the camera: at twice the base height, a margin of 10 reaches 20.
 */
namespace Brimwold;

/// <summary>Forgets those who went far out of the picture. Nobody gets anything for them.</summary>
public sealed class SEntityOutScreenDestroy(EntityWorld world) : BattleSystem(world)
{
    readonly Query _strays = world.All.With<CEnemyOutScreenDestroy, Translation, CDestroy>();

    public override void Update(float seconds)
    {
        // Without a camera the scale is 1.
        float scale = (InGameCameraCtrl.Instance?.BoundaryHeight ?? Constant.BaseScreenView) / Constant.BaseScreenView;
        var hero = BattleManager.PlayerState!.Position;
        foreach (var entity in _strays)
        {
            var (away, margin) = (World.Get<Translation>(entity).Value - hero, World.Get<CEnemyOutScreenDestroy>(entity));
            if (Math.Abs(away.X) <= scale * margin.HorOverflow && Math.Abs(away.Z) <= scale * margin.VerOverflow) continue;
            World.Get<CDestroy>(entity).Destroy = true;
            // The flag that FlushControl_Monster.DeInit also sets when a recycled monster shall
            // drop nothing.
            World.Get<CId>(entity).ComponentFlags |= ComponentFlags.CSystemKill;
        }
    }
}
