namespace Brimwold;

/// <summary>Something that the hero carries: it fires by itself, or waits for something to happen.</summary>
public abstract class WeaponBase
{
    protected LauncherCreator Creator { get; private set; }

    /// <summary>Null for what does not fire by itself.</summary>
    public WeaponClip? Clip { get; private set; }
    public WeaponRow WeaponConfig { get; private set; } = null!;
    public int WeaponId => WeaponConfig.ID;
    public int BulletId => WeaponConfig.BulletID;
    public WeaponStats WeaponStats { get; private set; }

    /// <summary>The hero's numbers with those of the weapon.</summary>
    public AttributeSet WeaponStatsGroup { get; private set; } = null!;
    public bool IsMainHand { get; private set; }

    /// <param name="shown">Kept up to date with how the clip is doing; null when nobody shows it.</param>
    public void Init(WeaponRow row, bool isMainHand, WeaponClipState? shown, bool managerEnable)
    {
        (WeaponConfig, IsMainHand, Creator) = (row, isMainHand, EntityFactory.GetLauncherCreator(row.ID));
        FxManager.PreloadShot(BulletId);
        if (row.GetSound != 0) QevGame.Sound?.PlayUI(row.GetSound, 1);
        RefreshStats();
        if (row.LaunchType != -1) Clip = new(this) { Shown = shown };
        OnInit();
        OnStatsChanged();
        BattleUnitRegistry.PlayerStatsChanged += Refresh;
        if (managerEnable) OnManagerEnable();
    }

    public void OnManagerEnable() => Clip?.OnManagerEnable();

    public void DeInit()
    {
        BattleUnitRegistry.PlayerStatsChanged -= Refresh;
        OnDeInit();
        WeaponStatsGroup.Recycle();
    }

    public void Update(float deltaTime)
    {
        OnUpdate(deltaTime);
        Clip?.Update(deltaTime);
    }

    /// <summary>The hero holds it in his hand, and it is of that group.</summary>
    public bool IsCustomizedWeapon(int customizedType) => Clip is { AutoTriggerState: true } && WeaponConfig.weapon_skill_id == customizedType;

    internal void Shoot(int trajectory)
    {
        if (WeaponConfig.FireSound != 0) QevGame.Sound?.PlayUI(WeaponConfig.FireSound, 1);
        if (trajectory < 1) return;
        Fire(trajectory);
        if (Clip?.Shown is { } shown) shown.Volleys++;
    }

    /// <summary>The clip is full again.</summary>
    protected internal virtual void OnReloadFinish(int trajectory) { }

    protected virtual void OnInit() { }
    protected virtual void OnDeInit() { }

    /// <summary>Its numbers are new.</summary>
    protected virtual void OnStatsChanged() { }
    protected virtual void OnUpdate(float deltaTime) { }

    /// <param name="trajectory">How many shots.</param>
    protected virtual void Fire(int trajectory) { }

    /// <summary>One of its bullets, with the numbers of now.</summary>
    protected BulletStats GetBulletStats(int bulletId)
    {
        var set = AttributeSet.Create().Add(WeaponStatsGroup).SetBullet(bulletId);
        var stats = set.ToBulletStats();
        set.Recycle();
        return stats;
    }

    void Refresh()
    {
        WeaponStatsGroup.Recycle();
        RefreshStats();
        OnStatsChanged();
    }

    void RefreshStats()
    {
        WeaponStatsGroup = AttributeSet.CreatePlayerWeaponSet(WeaponId);
        foreach (int id in WeaponConfig.UniqIds)
            if (BattleUnitRegistry.TryGetUniqModifiers(id, out var values)) WeaponStatsGroup.Add(values);
        WeaponStats = WeaponStatsGroup.ToWeaponStats();
    }
}
