/*
 * Turns the Strength of a push into movement and lowers it by 1 a frame until it rests at −1.
 * Units with CEntityMonoControl are pushed by their controller. For the others NextPos is
 * overwritten, so the push only counts if this runs after the step was calculated and before
 * SEntityMoveAction.
 */
namespace Brimwold;

/// <summary>Whoever was hit hard is pushed away from the hero, less in each frame.</summary>
public sealed class SEntityModifierMoveHitBack(EntityWorld world) : BattleSystem(world)
{
    /// <summary>A push is as long on every machine.</summary>
    const float Step = .016f;

    readonly Query _led = world.All.With<CEntityEnemy, CEntityMonoControl, CHitBack>().Without<CDestroyDelay>();
    readonly Query _pushed = world.All.With<CEntityEnemy, CEntityMoveData, CHitBack>().Without<CEntityMonoControl>();

    public override void Update(float seconds)
    {
        foreach (var entity in _led)
        {
            ref var push = ref World.Get<CHitBack>(entity);
            if (push.Strength < 0) continue;
            GoManager.GetData(World.Get<CId>(entity).Index)?.Controller?.HitBack(push.Strength, Step);
            push.Strength--;
        }
        var hero = BattleManager.PlayerState!.Position;
        foreach (var entity in _pushed)
        {
            ref var push = ref World.Get<CHitBack>(entity);
            if (push.Strength < 0) continue;
            var place = World.Get<Translation>(entity).Value;
            // Strength 3 pushes by .048, .032, .016 and then 0; that 0 still replaces the step.
            World.Get<CEntityMoveData>(entity).NextPos = place + ((place - hero) with { Y = 0 }).Normalized() * (Step * push.Strength);
            push.Strength--;
        }
    }
}
