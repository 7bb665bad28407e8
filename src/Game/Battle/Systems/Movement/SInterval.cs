/*
 * Adds the frame's seconds to each counter until its Ok is set; it neither sets Ok nor resets the
 * counter.
 */
namespace Brimwold;

/// <summary>Lets the clocks run that end something.</summary>
public sealed class SInterval(EntityWorld world) : BattleSystem(world)
{
    readonly Query _clocks = world.All.With<CInterval>();

    public override void Update(float seconds)
    {
        foreach (var entity in _clocks)
        {
            ref var clock = ref World.Get<CInterval>(entity);
            if (!clock.Ok) clock.Counter += seconds;
        }
    }
}
