namespace Brimwold;

// His health, and what takes and gives it.
public sealed partial class BattlePlayerState
{
    const int HurtEffect = 2, HurtSound = 5165, DownSound = 5166, ShieldSound = 5161;

    /// <summary>In a crowd he is touched all the time: what is seen and heard of it is gathered for so many seconds.</summary>
    const float HurtPause = .4f;

    /// <summary>The first blow after so many seconds of peace is heard in full, what follows is only told.</summary>
    const float Peace = 2, Told = .5f;

    bool _lastStandArmed;
    float _invincibleTime, _regeneration, _hurtShown = float.NegativeInfinity;
    FxBase? _lastStand;

    /// <summary>0 when a shield took it.</summary>
    public event Action<DamageSource, float>? DamageTakenEvent;
    public event Action<HealSource, float>? HealedEvent;

    /// <summary>He shows that he was hit: once for all that hits him within a moment.</summary>
    public event Action? HurtShownEvent;

    /// <summary>A shield is used up; told how many are left.</summary>
    public event Action<int>? ShieldChangedEvent;

    public float Hp { get; private set; }
    public int MaxHp { get; private set; }
    public int GetHp() => (int)MathF.Ceiling(Hp);
    public float GetHpPercent() => MaxHp > 0 ? Hp / MaxHp : 0;
    public bool IsDead => Hp <= 0;
    public bool IsInvincible { get; private set; }

    /// <summary>The kind of monster that hit him last.</summary>
    public int HurtBy { get; private set; }

    /// <summary>Each takes one hit.</summary>
    public int ShieldCount { get; private set; }

    /// <summary>Whether a hit is one that he takes. Nothing hurts him once the run is decided.</summary>
    public bool Accepts(int damage) =>
        damage >= 1 && !IsDead && !IsInvincible && BattleManager.State == BattleState.InGame && !BattleManager.GameOverStarted
        && BattleManager.TimeScaleState is not { invincible: true };

    /// <param name="sourceEntityId">Who did it.</param>
    public void TakeDamage(int damage, int sourceEntityId, DamageSource source)
    {
        if (!Accepts(damage)) return;
        SetInvincible(Constant.PlayerHitInvincibleTime);
        HurtBy = sourceEntityId;
        if (ShieldCount > 0)
        {
            AddShield(-1);
            DamageTakenEvent?.Invoke(source, 0);
            ShieldChangedEvent?.Invoke(ShieldCount);
            return;
        }
        // Two reductions may come to more than the whole; it is a hit all the same.
        float amount = Attributes.GetReducedDamage(damage)
            * Math.Max(1 - Attributes.GetStat(source == DamageSource.Collision ? Stat.ApReducePercentCollision : Stat.ApReducePercentBullet), 0);
        Hp = Math.Clamp(Hp - amount, 0, MaxHp);
        if (IsDead && _lastStandArmed) StandOnceMore();
        DamageTakenEvent?.Invoke(source, amount);
        HpChangedEvent?.Invoke();
        Show((int)amount);
        if (!IsDead) return;
        QevGame.Sdk.Analytics?.SetKillSource(sourceEntityId);
        DeathTask?.Start();
    }

    /// <summary>Shots of a fallen hero go on hitting and killing, but only a revival brings him back.</summary>
    /// <param name="value">Percent of his whole health; a level-up heals by itself.</param>
    public void RecoverHp(float value, HealSource source)
    {
        if (BattleManager.State != BattleState.InGame || IsDead && source != HealSource.Reborn) return;
        float part = value / 100 * MaxHp, levelUp = Attributes.GetStat(Stat.HpRecoverPercent_LevelUp);
        if (source == HealSource.LevelUp && (levelUp == 0 || GetHp() == MaxHp) || source == HealSource.Editor) return;
        float amount = source switch
        {
            HealSource.Skill => part * Attributes.GetStat(Stat.AllRecoverUp),
            HealSource.Meat => (part + Attributes.GetStat(Stat.HpRecoverPercent_Meat) / 100 * MaxHp + Attributes.GetStat(Stat.HpRecoverValue_Meat))
                * Attributes.GetStat(Stat.AllRecoverUp),
            HealSource.LevelUp => levelUp * MaxHp,
            _ => part,
        };
        Hp = Math.Clamp(Hp + amount, 0, MaxHp);
        HealedEvent?.Invoke(source, amount);
        HpChangedEvent?.Invoke();
        BattleManager.CreateFloatingText(Position, (int)amount, FloatingTextType.Healing);
        QevGame.Sdk.Analytics?.AddRecoverHpCurrentWave(amount);
    }

    /// <summary>Never shortens what he has.</summary>
    public void SetInvincible(float seconds)
    {
        IsInvincible = true;
        _invincibleTime = Math.Max(_invincibleTime, seconds);
    }

    public void AddShield(int delta)
    {
        if (delta == 0) return;
        if (delta > 0 && ShieldCount == 0) QevGame.Sound?.PlayUI(ShieldSound, 1);
        ShieldCount = Math.Max(ShieldCount + delta, 0);
        GoManager.PlayerData?.SetShieldFx(ShieldCount);
    }

    // Steps of his death.
    public void OnDead()
    {
        WeaponManager.Instance.SetEnable(false);
        QevGame.Sound?.HushMusic(true);
        BattleManager.BattleListener.Broadcast(BattleEvent.PlayerDead);
    }

    public void OnRevive()
    {
        WeaponManager.Instance.SetEnable(true);
        QevGame.Sound?.HushMusic(false);
        BattleManager.BattleListener.Broadcast(BattleEvent.PlayerRevive);
        RevivedEvent?.Invoke();
    }

    public void OnDeathGameOver()
    {
        WeaponManager.Instance.Clear();
        GameOverEvent?.Invoke();
    }

    /// <summary>What he gains in strength he gains in health, too, unless he is dead.</summary>
    void RefreshMaxHp()
    {
        int max = (int)Attributes.GetMaxHp(), gain = max - MaxHp;
        if (gain == 0) return;
        MaxHp = max;
        float hp = gain > 0 && !IsDead ? Hp + gain : Math.Min(Hp, max);
        if (hp != Hp)
        {
            Hp = hp;
            HpChangedEvent?.Invoke();
        }
        MaxHpChangedEvent?.Invoke();
    }

    void StandOnceMore()
    {
        _lastStandArmed = false;
        _lastStand = FxManager.Get(Constant.ShieldFxID, Position, 1);
        SetInvincible(Attributes.GetStat(Stat.DyingInvincible));
        Hp = 1;
    }

    void Show(int harm)
    {
        QevGame.Sdk.Analytics?.AddTakeDamageCountCurrentWave();
        QevGame.Sdk.Analytics?.AddTakeDamageValueCurrentWave(harm);
        float peace = Time.Now - _hurtShown;
        if (!IsDead && peace < HurtPause) return;
        _hurtShown = Time.Now;
        FxManager.Get(HurtEffect, Position, 1);
        QevGame.Sound?.PlayUI(IsDead ? DownSound : HurtSound, IsDead || peace > Peace ? 1 : Told);
        GameAssistant.PlayVibration(VibrationType.Short);
        // Red would be lost among all that is pink. He must still be himself.
        ShaderManager.Instance.Add(GoManager.PlayerData?.Figure, EShaderChangeType.Glow, .6f);
        HurtShownEvent?.Invoke();
    }

    void Tick(float deltaTime)
    {
        if (IsInvincible && (_invincibleTime -= deltaTime) <= 0)
        {
            IsInvincible = false;
            _lastStand?.Recycle();
            _lastStand = null;
        }
        if (_lastStand != null) _lastStand.Node.Position = Position;
        float percent = Attributes.GetStat(Stat.HpAutoRecoverPercent);
        if (IsDead || percent <= 0 || (_regeneration += deltaTime) <= Constant.HpRecoverTime) return;
        _regeneration -= Constant.HpRecoverTime;
        RecoverHp(percent, HealSource.Skill);
    }

    void OnTriggerInvincible(object[] args) => SetInvincible(Constant.PlayerEventInvincibleTime);
}
