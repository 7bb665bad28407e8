/*
 * Carries out one contact that was found earlier in the frame. Hit goes three ways: the hero takes
 * damage through his player state, a wall only shows the blow, and other units get their damage
 * from Roll and lose health in Take. Hits are gathered in _hits and deaths in _kills, which Update
 * tells afterwards.
 */
namespace Brimwold;

// How much a hit hurts.
public sealed partial class SBulletHitCheckEntity
{
    /// <summary>From here on a push raises dust.</summary>
    const float HardPush = 8;

    /// <summary>
    /// Runs after CountPierced, so the bullet may already be marked for destruction; its components
    /// are still there to be read.
    /// </summary>
    void Hit(in Contact contact)
    {
        var (bullet, unit, rate) = contact;
        var (property, id) = (World.Get<CBulletPropertyData>(bullet), World.Get<CId>(unit));
        if (IsHero(unit))
        {
            // The hero suffers the bare Ap, cut to a whole number; neither the rate nor a critical
            // roll applies to him.
            int harm = (int)property.BulletStats.Ap;
            BattleManager.Report!.AddPlayerHitCount(harm);
            BattleManager.PlayerState!.TakeDamage(harm, property.BulletStats.EntityId, DamageSource.Bullet);
            _hits.Add(new(property.BulletStats.BulletId, unit, id.ComponentFlags, default, false));
            return;
        }
        // An earlier hit of this frame may have killed it.
        if (World.Get<CDestroy>(unit).Destroy) return;
        var view = GoManager.GetData(id.Index)!;
        if (World.Get<CShield>(unit).Value > 0)
        {
            view.SetShieldFx(--World.Get<CShield>(unit).Value);
            BattleManager.CreateFloatingText(view.Root.Position, 0, FloatingTextType.Shield);
        }
        bool isWall = id.HasFlag(ComponentFlags.CWall);
        var (damage, type) = isWall ? ((long)property.BulletStats.Ap, FloatingTextType.DamageNormal) : Roll(unit, id, property, rate);
        if (!isWall) Take(unit, id, property, damage);
        // Damage is counted as a long, but the view and the meter get an int, so anything larger
        // is shown as int.MaxValue.
        int shown = (int)Math.Min(damage, int.MaxValue);
        view.PlayHitFeedback(shown, property.HitColorType, property.HitSoundId, property.FxHitId, type);
        Go2Ecs.TakeDamageEvent(id.Index, shown);
        if (!isWall) BattleManager.DpsMeter.AddDamage(property.BulletStats.WeaponId, shown, id.Index);
        bool isCritical = type is FloatingTextType.DamageCrit or FloatingTextType.DamageSuperCrit;
        _hits.Add(new(property.BulletStats.BulletId, unit, id.ComponentFlags, default, isCritical));
        // Marked units have returned above, so a mark found now is new, and a unit gets into
        // _kills only once.
        if (World.Get<CDestroy>(unit).Destroy) _kills.Add(new(property.BulletStats.BulletId, unit, id.ComponentFlags, view.Root.Position, isCritical));
    }

    void Take(Entity unit, in CId id, in CBulletPropertyData property, long damage)
    {
        ref var hp = ref World.Get<CHp>(unit);
        hp.Value -= damage;
        if (hp.Value < 1) World.Get<CDestroy>(unit).Destroy = true;
        // A roadblock loses health but is not pushed.
        if (id.HasFlag(ComponentFlags.CRoadblock)) return;
        // A weak push holds a monster for a moment without moving it.
        float push = property.IgnoreMass ? property.BulletStats.HitStrength : property.BulletStats.HitStrength / World.Get<CEntityProperty>(unit).EntityStats.Mass;
        ref var back = ref World.Get<CHitBack>(unit);
        // Dust is for a fresh push only; while Strength is above 0, another hard hit raises none.
        if (push >= HardPush && back.Strength <= 0) GoManager.GetData(id.Index)!.ShowPush();
        // The stronger push wins; they do not add up. A push of .5 is cut to 0, which still beats
        // the −1 left by an earlier push and lasts one frame in SEntityModifierMoveHitBack. A push
        // that is not finite, as a float division by a mass of 0 gives, leaves Strength alone.
        if (float.IsFinite(push)) back.Strength = Math.Max(back.Strength, (int)push);
    }

    /// <summary>A hit may be critical, more than critical, or deadly. Bosses do not die of a bullet that is deadly for all whom it hits. Each step gives a whole number.</summary>
    (long Damage, FloatingTextType Type) Roll(Entity unit, in CId id, in CBulletPropertyData property, float rate)
    {
        var hero = BattleUnitRegistry.PlayerStats;
        var critical = property.CritUnifiedValue;
        // A bullet without a fixed outcome gets one by chance; the others keep theirs, except for
        // a deadly one against a boss, which is rolled again without the chance to kill.
        if (critical == EnumCritUnified.UnifiedNone) critical = BattleUnitRegistry.RollCritType();
        else if (critical == EnumCritUnified.Seckill && id.HasFlag(ComponentFlags.CBoss | ComponentFlags.CBossCloned)) critical = BattleUnitRegistry.RollCritType(mayKill: false);
        long ap = (long)property.BulletStats.Ap;
        var (damage, type) = critical switch
        {
            EnumCritUnified.Seckill => (World.Get<CHp>(unit).Value, FloatingTextType.DamageSecKill),
            EnumCritUnified.SuperCrit => ((long)(ap * Constant.SuperCritValue), FloatingTextType.DamageSuperCrit),
            EnumCritUnified.Crit => ((long)(ap * (Constant.CritValue + hero.GetCritValuePlus())), FloatingTextType.DamageCrit),
            _ => (ap, FloatingTextType.DamageNormal),
        };
        // A deadly hit takes all that is left, no more and no less.
        if (type == FloatingTextType.DamageSecKill) return (damage, type);
        // The bonus comes after the critical factor and before the rate, and the cut in between
        // shows: 11 with a bonus of .5 gives 16, and a rate of 2 makes that 32, not 33.
        if (ComponentFlags.ContainBossAndElite(id.ComponentFlags)) damage = (long)(damage * (1 + hero.GetApFinalAdditionPercentBossElite()));
        return ((long)(damage * rate), type);
    }
}
