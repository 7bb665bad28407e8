/*
 * Takes the frame's seconds off each running haste, so that Time ends at or a little below 0 and
 * stays there.
 */
namespace Brimwold;

/// <summary>Whoever hurries tires.</summary>
public sealed class SBuffAcceleration(EntityWorld world) : BattleSystem(world)
{
    readonly Query _units = world.All.With<CBuffAcceleration>();

    public override void Update(float seconds)
    {
        foreach (var entity in _units)
        {
            ref var haste = ref World.Get<CBuffAcceleration>(entity);
            if (haste.Time > 0) haste.Time -= seconds;
        }
    }
}
