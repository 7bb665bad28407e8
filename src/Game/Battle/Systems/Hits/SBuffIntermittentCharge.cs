/*
 * Counts up a clock for each charging unit and, when it passes CdTime, overwrites the unit's
 * CBuffAcceleration with a fresh one.
 */
namespace Brimwold;

/// <summary>Some monsters rush ahead now and then.</summary>
public sealed class SBuffIntermittentCharge(EntityWorld world) : BattleSystem(world)
{
    readonly Query _units = world.All.With<CBuffIntermittentCharge, CBuffIntermittentChargeParam>();

    public override void Update(float seconds)
    {
        foreach (var entity in _units)
        {
            var charge = World.Get<CBuffIntermittentCharge>(entity);
            ref var state = ref World.Get<CBuffIntermittentChargeParam>(entity);
            state.CdTime += seconds;
            if (state.CdTime <= charge.CdTime) continue;
            // Only one period is taken off, so the surplus counts towards the next: 5.02 with a
            // period of 5 leaves .02.
            state.CdTime -= charge.CdTime;
            World.Get<CBuffAcceleration>(entity) = new(charge.DuringTime, charge.Rate);
        }
    }
}
