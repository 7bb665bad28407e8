/*
 * Rewards the hero for elites and bosses that he kills, in two ways. The abstract class and its
 * variants give one buff, which lasts until a hit; the armor instead gathers charges, each with a
 * shield, and spends one when a shield breaks. Gear calls the overrides from its event handlers.
 * Both ways switch an effect on with each gain and off with each loss, so the two calls must stay
 * in balance.
 */
namespace Brimwold;

/// <summary>An elite or a boss that falls to the hero makes him better, until he is hit.</summary>
public abstract class Weapon_OnKillBossOrElite : Gear
{
    /// <summary>
    /// Read anew at each gain, so the numbers are those of the row at that moment.
    /// </summary>
    protected abstract AttributeValue[] Prize { get; }

    public override int Won => Buff.IsOn ? 1 : 0;
    public override void WinAgain() => OnKillBossOrElite();

    protected override void OnDeInit()
    {
        // Must come before the base call, which ends the buff: after that IsOn would be false and
        // the effect would stay on.
        OnPlayerBeAttacked(default, 0);
        base.OnDeInit();
    }

    protected override void OnKillBossOrElite()
    {
        // Another kill neither adds to the buff nor switches the effect on a second time.
        if (Buff.IsOn) return;
        Buff.Set(Prize);
        GoManager.PlayerData?.SetKillBuffFx(true);
    }

    protected override void OnPlayerBeAttacked(DamageSource source, float harm)
    {
        if (!Buff.IsOn) return;
        Buff.End();
        GoManager.PlayerData?.SetKillBuffFx(false);
    }
}

public sealed class Weapon_OnKillBossOrElite_RecoverHp : Weapon_OnKillBossOrElite
{
    protected override AttributeValue[] Prize => [new(Stat.HpAutoRecoverPercent, Param("Value"))];
}

public sealed class Weapon_OnKillBossOrElite_ApRate : Weapon_OnKillBossOrElite
{
    /// <summary>
    /// The row holds only the gain: .2 becomes the factor 1.2.
    /// </summary>
    protected override AttributeValue[] Prize => [new(Stat.ApRate, 1 + Param("Value"))];
}

public sealed class Weapon_OnKillBossOrElite_MoveSpeedAndCdTime : Weapon_OnKillBossOrElite
{
    protected override AttributeValue[] Prize => [new(Stat.EntityMoveSpeedRate, Param("MoveSpeedRate")), new(Stat.CdTimeRate, UpgradeParam("CdTimeRate", 1))];
}

/// <summary>A shield for each of them. When one breaks, it goes off, and he may be better for a while.</summary>
public sealed class Weapon_OnKillBossOrElite_WaistMechanicalArmor : Gear
{
    /// <summary>Its shields that are still whole.</summary>
    int _charges;

    public override int Won => _charges;
    public override void WinAgain() => OnKillBossOrElite();

    protected override void OnDeInit()
    {
        // Each charge switched the effect on once, so it is switched off once for each.
        for (; _charges > 0; _charges--) GoManager.PlayerData?.SetKillBuffFx(false);
        base.OnDeInit();
    }

    protected override void OnKillBossOrElite()
    {
        // At the limit a kill brings no shield either.
        if (_charges >= WeaponConfig.Params.GetInt("MaxTriggerCount")) return;
        _charges++;
        Hero.AddShield(1);
        GoManager.PlayerData?.SetKillBuffFx(true);
    }

    protected override void OnShieldBroken(int left)
    {
        if (_charges == 0) return;
        _charges--;
        GoManager.PlayerData?.SetKillBuffFx(false);
        FireBullet(Hero.Position);
        // Without Upgrade the duration is 0 and Start does nothing. If the buff still runs from an
        // earlier break, only its time begins again.
        Buff.Start(UpgradeParam("BuffDuration"),
            new(Stat.CdTimeRate, UpgradeParam("CdRate", 1)), new(Stat.ApRate, UpgradeParam("ApRate", 1)), new(Stat.EntityMoveSpeedRate, UpgradeParam("SpeedRate", 1)));
    }
}
