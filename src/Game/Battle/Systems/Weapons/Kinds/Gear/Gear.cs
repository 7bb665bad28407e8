using System.Numerics;

namespace Brimwold;

/// <summary>What the hero wears. It never fires by itself, but answers what happens to him.</summary>
public abstract class Gear : WeaponBase
{
    float _rest;

    /// <summary>Ends with the gear.</summary>
    protected HeroBuff Buff { get; } = new();

    protected static BattlePlayerState Hero => BattleManager.PlayerState!;

    /// <summary>How often he has won something by it that he still has. A run that goes on gives it back.</summary>
    public virtual int Won => 0;

    protected override void OnInit()
    {
        BattleManager.OnEntityDead += Mourn;
        BattleManager.OnEnemyKilled += FindGreat;
        Hero.DamageTakenEvent += OnPlayerBeAttacked;
        Hero.ShieldChangedEvent += OnShieldBroken;
        Hero.HealedEvent += OnPlayerHealing;
    }

    protected override void OnDeInit()
    {
        BattleManager.OnEntityDead -= Mourn;
        BattleManager.OnEnemyKilled -= FindGreat;
        Hero.DamageTakenEvent -= OnPlayerBeAttacked;
        Hero.ShieldChangedEvent -= OnShieldBroken;
        Hero.HealedEvent -= OnPlayerHealing;
        Buff.End();
    }

    /// <summary>For a run that goes on: see <see cref="Won"/>.</summary>
    public virtual void WinAgain() { }

    protected override void OnUpdate(float deltaTime)
    {
        _rest -= deltaTime;
        Buff.Tick(deltaTime);
    }

    /// <summary>Whatever it died of.</summary>
    protected virtual void OnEnemyDead(Vector3 place) { }

    /// <summary>An elite or a boss fell to a shot of the hero.</summary>
    protected virtual void OnKillBossOrElite() { }

    /// <param name="harm">0 when a shield took it.</param>
    protected virtual void OnPlayerBeAttacked(DamageSource source, float harm) { }

    /// <param name="left">Shields that he still has.</param>
    protected virtual void OnShieldBroken(int left) { }
    protected virtual void OnPlayerHealing(HealSource source, float amount) { }

    /// <summary>From its row.</summary>
    protected float Param(string name, float otherwise = 0) => WeaponConfig.Params.GetFloat(name, otherwise);

    /// <summary>Counts only for gear that can do more than the plain kind.</summary>
    protected float UpgradeParam(string name, float otherwise = 0) => WeaponConfig.Params?.ContainsKey("Upgrade") == true ? Param(name, otherwise) : otherwise;

    /// <param name="percent">Of his whole health.</param>
    protected static void Heal(float percent) => Hero.RecoverHp(percent, HealSource.Skill);

    /// <param name="rest">Seconds in which it does not answer again.</param>
    protected void FireBullet(Vector3 place, float rest = 0)
    {
        if (_rest > 0) return;
        _rest = rest;
        Creator.FireBullet(WeaponConfig.Trajectory, WeaponConfig.Params.GetInt("BulletId"), WeaponStatsGroup, place, isPlayerFire: true);
    }

    void Mourn(int entityId, int index, Vector3 place)
    {
        if (BattleManager.IsMonster(entityId)) OnEnemyDead(place);
    }

    void FindGreat(List<HitEventData> kills)
    {
        foreach (var kill in kills)
            if (ComponentFlags.ContainBossAndElite(kill.HitEntityComponentFlags)) OnKillBossOrElite();
    }
}
