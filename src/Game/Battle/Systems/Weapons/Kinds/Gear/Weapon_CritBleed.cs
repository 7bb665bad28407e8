/*
 * Makes enemies bleed by writing the debuff straight into their components whenever a critical hit
 * is reported. The rates are read once at the start, but the harm is worked out for each batch of
 * hits from the attack he has then.
 */
namespace Brimwold;

/// <summary>Monsters that were hit critically bleed.</summary>
public sealed class Weapon_CritBleed : Gear
{
    float _during, _interval, _apRateValue, _apConstValue;

    protected override void OnInit()
    {
        base.OnInit();
        (_during, _interval) = (Param("During"), Param("Interval"));
        (_apRateValue, _apConstValue) = (Param("ApRateValue"), Param("ApConstValue"));
        BattleManager.OnBulletHit += Wound;
    }

    protected override void OnDeInit()
    {
        BattleManager.OnBulletHit -= Wound;
        base.OnDeInit();
    }

    void Wound(List<HitEventData> hits)
    {
        // With an attack of 100, a rate of .5 and a constant of 3 this is 53; fractions are cut
        // off.
        int harm = (int)(BattleUnitRegistry.PlayerStats.GetAp() * _apRateValue + _apConstValue);
        foreach (var (_, monster, flags, _, isCritical) in hits)
        {
            if (!isCritical || !ComponentFlags.ContainFlags(flags, ComponentFlags.CEntityEnemy)) continue;
            if (ComponentFlags.ContainFlags(flags, ComponentFlags.CWall | ComponentFlags.CRoadblock)) continue;
            // Replaces the former wound, so bleeding does not pile up.
            BattleWorld.World.Get<CDebuffBleed>(monster) = new(WeaponId, _interval, harm);
            // In the same beat as before: else nobody would bleed who is hit critically again and again.
            ref var state = ref BattleWorld.World.Get<CDebuffBleedParam>(monster);
            // The duration begins again in full; only the beat is kept while Time is above 0.
            state = new(_during, state.Time > 0 ? state.IntervalCounter : _interval);
        }
    }
}
