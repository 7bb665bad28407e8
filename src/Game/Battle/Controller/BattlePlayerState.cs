namespace Brimwold;

/// <summary>The hero as a character: his level, his health, his shields. Others move him and tell where he is.</summary>
public sealed partial class BattlePlayerState : BattleModuleBase, IResumableModule
{
    const int FirstLevel = 1, LastLevel = 100;

    public event Action? ExpChangedEvent, LevelUpEvent, PlayerCreatedEvent, GameOverEvent, HpChangedEvent, MaxHpChangedEvent, RevivedEvent;

    public EntityRow PlayerEntityRow { get; private set; } = null!;
    public AttributeSet Attributes => BattleUnitRegistry.PlayerStats;

    public int Level { get; private set; } = FirstLevel;

    /// <summary>From this level to the next.</summary>
    public int ExpNeeded { get; private set; }
    public float Exp { get; private set; }
    public float GetExpProgress() => ExpNeeded > 0 ? Exp / ExpNeeded : 0;

    /// <summary>Null once the run is over.</summary>
    public TaskDeathHandler? DeathTask { get; private set; } = new();

    // Written by the weapon that the hero holds in each hand.
    public WeaponClipState MainWeaponClip { get; } = new();
    public WeaponClipState SecondWeaponClip { get; } = new();

    public override void OnInit()
    {
        var outside = BattleManager.OutsideAttributes!;
        PlayerEntityRow = outside.PlayerEntity;
        BattleUnitRegistry.AddHeroModifierList(outside.Attributes);
        BattleUnitRegistry.SetUniqModifiers(outside.UniqueAttributes);
        BattleUnitRegistry.RefreshPlayerStats();
        if (BattleManager.BuildCheckData(out var data)) GameDataHub.Battle.CheckData = data;
        else GLog.LogError("StartGame == Create Check Data Error");
        SetLevelExpNeeded(Level);
    }

    public override void OnInitAfter()
    {
        _lastStandArmed = Attributes.GetStat(Stat.DyingInvincible) > 0 && !GameDataHub.Battle.PlayerRecord.LastStandUsed;
        MaxHp = (int)Attributes.GetMaxHp();
        Hp = MaxHp;
        RestoreFromSave();
        EntityFactory.CreateEntity(PlayerEntityRow.ID, SpawnPosition, EntitySpawnKind.Player);
        PlayerCreatedEvent?.Invoke();
    }

    public override void OnGameOver()
    {
        DeathTask?.Stop();
        DeathTask = null;
    }

    public void RegisterListeners()
    {
        UpdateManager.Instance.LateUpdateEvent += Tick;
        BattleUnitRegistry.PlayerStatsChanged += RefreshMaxHp;
        BattleManager.BattleListener.Add(BattleEvent.TriggerPlayerInvincible, OnTriggerInvincible);
    }

    public void UnregisterListeners()
    {
        UpdateManager.Instance.LateUpdateEvent -= Tick;
        BattleUnitRegistry.PlayerStatsChanged -= RefreshMaxHp;
        BattleManager.BattleListener.Remove(BattleEvent.TriggerPlayerInvincible, OnTriggerInvincible);
    }

    /// <summary>More than is needed for a level leads to the next, and to as many as it is good for.</summary>
    public void AddExp(int amount)
    {
        if (IsDead) return;
        Exp += amount * Attributes.GetStat(Stat.ExpRate);
        ExpChangedEvent?.Invoke();
        while (Exp > ExpNeeded)
        {
            Exp -= ExpNeeded;
            Level++;
            SetLevelExpNeeded(Level);
            RecoverHp(0, HealSource.LevelUp);
            GameDataHub.User.Chapter.UpdateMaxBattleLevel(Level);
            LevelUpEvent?.Invoke();
        }
    }

    public void WriteToSave()
    {
        var record = GameDataHub.Battle.PlayerRecord;
        (record.Hp, record.Exp, record.Level, record.EntryValue) = (GetHp(), Exp, Level, BattleManager.ReviveUsedCount);
        record.LastStandUsed = !_lastStandArmed;
    }

    /// <summary>His health follows when all that raises it is back: see <see cref="RestoreHp"/>.</summary>
    public void RestoreFromSave()
    {
        if (!BattleManager.IsResume) return;
        var record = GameDataHub.Battle.PlayerRecord;
        Level = record.Level;
        SetLevelExpNeeded(Level);
        Exp = record.Exp;
    }

    /// <summary>For a run that goes on, after everything that he had learned is learned again.</summary>
    public void RestoreHp()
    {
        Hp = Math.Min(GameDataHub.Battle.PlayerRecord.Hp, MaxHp);
        HpChangedEvent?.Invoke();
    }

    /// <summary>Without its row a level is the last one; the battle goes on.</summary>
    void SetLevelExpNeeded(int level) => ExpNeeded = CsvAssistant.GetRoleLevelCsv().GetRowByKey(Math.Min(level, LastLevel))?.Exp ?? int.MaxValue;
}
