using System.Numerics;

namespace Brimwold;

/// <summary>Does something with each so many monsters that have fallen.</summary>
public abstract class Weapon_KillCounter : Gear
{
    int _counter, _killCount, _maxLevel;

    protected int CurrentLevel { get; private set; }
    protected float Value { get; private set; }

    protected override void OnInit()
    {
        base.OnInit();
        (_killCount, _maxLevel, Value) = (WeaponConfig.Params.GetInt("KillCount"), WeaponConfig.Params.GetInt("MaxLevel"), Param("Value"));
        // A run that goes on counts on.
        (CurrentLevel, _counter) = Math.DivRem(BattleManager.KillCount, _killCount);
        if (_maxLevel >= 0) CurrentLevel = Math.Min(CurrentLevel, _maxLevel);
    }

    public sealed override void WinAgain() => OnKillCountEnough();

    protected sealed override void OnEnemyDead(Vector3 place)
    {
        // Below 0 there is no last level.
        if (_maxLevel >= 0 && CurrentLevel >= _maxLevel || ++_counter < _killCount) return;
        _counter = 0;
        CurrentLevel++;
        OnKillCountEnough();
    }

    protected abstract void OnKillCountEnough();
}

/// <summary>He hits harder and harder.</summary>
public sealed class Weapon_KillCounter_ApRate : Weapon_KillCounter
{
    public override int Won => Buff.IsOn ? 1 : 0;
    protected override void OnKillCountEnough() => Buff.Set(new AttributeValue(Stat.ApRate, 1 + Value * CurrentLevel));
}

/// <summary>He attacks faster and faster.</summary>
public sealed class Weapon_KillCounter_CdTimeRate : Weapon_KillCounter
{
    public override int Won => Buff.IsOn ? 1 : 0;
    protected override void OnKillCountEnough() => Buff.Set(new AttributeValue(Stat.CdTimeRate, 1 - Value * CurrentLevel));
}

public sealed class Weapon_KillCounter_HpRecover : Weapon_KillCounter
{
    protected override void OnKillCountEnough() => Heal(Value);
}

/// <summary>He is fast for a while, and sometimes hard to hurt.</summary>
public sealed class Weapon_KillCounter_RapidMarch : Weapon_KillCounter
{
    protected override void OnKillCountEnough() => Buff.Start(Value,
        new(Stat.EntityMoveSpeedRate, 1 + Param("MoveSpeedRate")),
        new(Stat.ApReducePercentBullet, UpgradeParam("ApReducePercentBullet")),
        new(Stat.ApReducePercentCollision, UpgradeParam("ApReducePercentCollision")));
}

/// <summary>A shield; the next one comes when one has broken.</summary>
public sealed class Weapon_KillCounter_TitaniumBelt : Weapon_KillCounter
{
    bool _isGiven;

    public override int Won => _isGiven ? 1 : 0;

    protected override void OnKillCountEnough()
    {
        if (_isGiven) return;
        _isGiven = true;
        Hero.AddShield(WeaponConfig.Params.GetInt("AddtionShieldCount"));
    }

    protected override void OnShieldBroken(int left)
    {
        _isGiven = false;
        Hero.SetInvincible(UpgradeParam("InvincibleTime"));
    }
}
