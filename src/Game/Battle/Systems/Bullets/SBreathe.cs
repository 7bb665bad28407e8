/*
 * Swings the scale of bullets between MinScale and MaxScale, and does so four times as fast once
 * Timer has passed HyperventilateTime.
 */
namespace Brimwold;

/// <summary>Some breathe.</summary>
public sealed class SBreathe(EntityWorld world) : BattleSystem(world)
{
    /// <summary>Out of breath it goes so much faster.</summary>
    const float Haste = 4;

    readonly Query _bullets = world.All.With<CBreathe, CBreatheParam, CBulletTransformData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            var breath = World.Get<CBreathe>(entity);
            ref var state = ref World.Get<CBreatheParam>(entity);
            ref var bullet = ref World.Get<CBulletTransformData>(entity);
            // Speed 0.5 over 0.02 seconds gives 0.01, or 0.04 when out of breath.
            float step = breath.Speed * seconds * (state.Timer > breath.HyperventilateTime ? Haste : 1);
            state.Timer += seconds;
            bullet.Scale = Maths.Clamp(bullet.Scale + (state.IsBreatheIn ? step : -step), breath.MinScale, breath.MaxScale);
            // Exact comparison works, because clamping yields the bound itself once it is reached.
            if (bullet.Scale == breath.MaxScale) state.IsBreatheIn = false;
            else if (bullet.Scale == breath.MinScale) state.IsBreatheIn = true;
        }
    }
}
