/*
 * Keeps two clocks for each bleeding unit: Time for how long it still bleeds, and IntervalCounter
 * for the wait until the next loss. When the counter runs out, Bleed takes the health, marks the
 * unit if less than 1 is left, and shows the loss.
 */
namespace Brimwold;

/// <summary>The wounded lose health again and again.</summary>
public sealed class SDeBuffBleed(EntityWorld world) : BattleSystem(world)
{
    const int Drop = 2;

    readonly Query _units = world.All.With<CDebuffBleed, CDebuffBleedParam, CHp>().Without<CDestroyDelay>();

    public override void Update(float seconds)
    {
        foreach (var entity in _units)
        {
            ref var state = ref World.Get<CDebuffBleedParam>(entity);
            if (state.Time <= 0 || World.Get<CDestroy>(entity).Destroy) continue;
            state.Time -= seconds;
            state.IntervalCounter -= seconds;
            if (state.IntervalCounter <= 0)
            {
                // Added, not set, so that the overshoot is kept: −.01 with an interval of .5 gives
                // .49.
                state.IntervalCounter += World.Get<CDebuffBleed>(entity).Interval;
                Bleed(entity, World.Get<CDebuffBleed>(entity));
            }
            // Comes after the loss, so one that falls due in the last frame still counts.
            if (state.Time <= 0) state = default;
        }
    }

    void Bleed(Entity entity, in CDebuffBleed bleed)
    {
        var (place, index) = (World.Get<Translation>(entity).Value, World.Get<CId>(entity).Index);
        ref var hp = ref World.Get<CHp>(entity);
        hp.Value -= bleed.Value;
        if (hp.Value < 1) World.Get<CDestroy>(entity).Destroy = true;
        FxManager.Get(Drop, place, 1);
        BattleManager.CreateFloatingText(place, bleed.Value, FloatingTextType.DamageNormal);
        BattleManager.DpsMeter.AddDamage(bleed.WeaponId, bleed.Value, index);
    }
}
