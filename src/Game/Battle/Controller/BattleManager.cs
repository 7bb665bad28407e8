using Pellack.Framework.Game;

namespace Brimwold;

/// <summary>Leads one run from its start to its end, and knows everybody who takes part in it.</summary>
public static partial class BattleManager
{
    /// <summary>A won run goes on so long until its result is shown.</summary>
    const float Triumph = 3;
    const int FirstMonster = 11001;
    const string SequenceId = "InGame_GameStart_TweeningId";

    static readonly List<BattleModuleBase> Modules = [];

    public static BattleState State { get; private set; }

    /// <summary>The run is decided, though it may still be on the screen.</summary>
    public static bool GameOverStarted { get; private set; }

    public static int MissionId { get; private set; }
    public static MissionRow Mission { get; private set; } = null!;
    public static bool IsChallenge { get; private set; }

    /// <summary>The run goes on where it was when the game was closed.</summary>
    public static bool IsResume { get; private set; }
    public static int ReviveUsedCount { get; set; }
    public static OutsideAttributes? OutsideAttributes { get; private set; }

    /// <summary>The worn equipment whose look the hero has; 0 for none.</summary>
    public static int AvatarEquipId { get; private set; }

    // Parts of the run; null when there is none. The affixes stay until the next one.
    public static ChallengeAffixes? Affixes { get; private set; }
    public static BattlePlayerState? PlayerState { get; private set; }
    public static BattleRewardState? RewardState { get; private set; }
    public static SkillLearnManager? SkillLearn { get; private set; }
    public static BattleReport? Report { get; private set; }
    public static FlushManager? WaveManager { get; private set; }
    public static BattleSpecialSpawner? SpecialSpawner { get; private set; }
    public static BattleTimeScaleState? TimeScaleState { get; private set; }

    public static BossFightController BossFight { get; } = new();
    public static DpsMeter DpsMeter { get; private set; } = new();
    public static Listener BattleListener { get; } = new();

    /// <summary>Called once, when the tables are there.</summary>
    public static void InitData()
    {
        App.Stopped += Forget;
        if (!AesStringCipher.Accepts(BuildSettings.ReportKey)) GLog.LogError("The key for reports of battles is no AES key: they stay empty.");
        ResetAllData();
        FloatingTextManager.Instance.Step();
        ScalingManager.Instance.Step();
        UIIndicatorManager.Instance.Step();
    }

    /// <summary>Makes ahead what all battles share, so that the first one begins sooner. Worlds take their steps in the order in which they are made.</summary>
    public static void PrepareFirst()
    {
        SetWorldsPaused(true);
        BattleUnitRegistry.Reset();
        // The first of all monsters takes longer than a hundred others.
        EntityFactory.CreateEntity(FirstMonster, default, EntitySpawnKind.EnemyFollow);
        EntityFactory.DestroyAllEntities();
        GoManager.Clear();
    }

    public static void ResetAllData()
    {
        DpsMeter = new();
        DpsMeter.Init();
    }

    public static void EnterGame(BattleRunRecord run)
    {
        if (State != BattleState.Outside)
        {
            GLog.LogError("GameState Change Error:EnterGame {0}", (int)State);
            return;
        }
        var saved = GameDataHub.Battle.Counters;
        GameOverStarted = false;
        (IsResume, IsChallenge) = (run.IsResume, GameDataHub.Mode.GameMode == GameMode.Challenge);
        BattleUnitRegistry.Reset();
        TimeScaleState = FeatureSwitches.IsDebug ? new() : null;
        (ReviveUsedCount, KillCount, ShotCount) = IsResume ? (GameDataHub.Battle.PlayerRecord.EntryValue, saved.KillCount, saved.ShotCount) : (0, 0, 0);
        (OutsideAttributes, AvatarEquipId) = (run.OutsideAttributes, run.AvatarEquipId);
        (MissionId, Mission) = (run.MissionId, CsvAssistant.GetMissionCsv().GetRowByKey(run.MissionId)!);
        State = BattleState.EnterGame;
        try { Prepare(run); }
        catch
        {
            // The next one must be able to begin.
            State = BattleState.Outside;
            LeaveRun();
            throw;
        }
        WindowNavigator.BattleWindows.OpenBattleWindows();
        WindowNavigator.HideTransition(GameStart);
    }

    static void Prepare(BattleRunRecord run)
    {
        DpsMeter.Reset();
        WeaponManager.Instance.SetEnable(false);
        MakeModules(run);
        SetWorldsPaused(false);

        InGameCameraCtrl.Instance?.GameStart();
        SetMask();
        BossFight.Clear();
        RegisterBattleListeners();
        FloatingTextManager.Instance.SetDefaultDamageNumber(GetPlayerAtk());
        ClearChoices();
        FxManager.Prepare();
        foreach (var module in Modules) module.OnInitAfter();
        // The game may be closed before the first wave comes.
        if (!IsResume) SaveBattleCounters();
    }

    static void MakeModules(BattleRunRecord run)
    {
        MapModule = Add(new BattleMapModule());
        Affixes = new();
        Affixes.SetChallenge(run.ChallengeId);
        Affixes.SetRuleConfig(run.RuleConfig);
        Modules.Add(Affixes);
        PlayerState = Add(new BattlePlayerState());
        RewardState = Add(new BattleRewardState());
        Add(new BattleBlankModule());
        SkillLearn = Add(new SkillLearnManager());
        Report = Add(new BattleReport());
        Add(new BattleMoments());

        foreach (var module in Modules) module.OnInit();
        WaveManager = new();
        WaveManager.Init(MissionId, () => GameOver(true, false));
        ResetDrops();
        SpecialSpawner = new(run.DropPlan);
    }

    static T Add<T>(T module) where T : BattleModuleBase
    {
        Modules.Add(module);
        return module;
    }

    /// <summary>Nobody of the run is left.</summary>
    static void LeaveRun()
    {
        ClearChoices();
        ClearField();
        UnregisterBattleListeners();
        BossFight.Clear();
        SpecialSpawner?.Release();
        WaveManager?.DeInit();
        for (int i = Modules.Count - 1; i >= 0; i--) Modules[i].OnDeInit();
        ForgetModules();
    }

    static void ForgetModules()
    {
        Modules.Clear();
        (SpecialSpawner, WaveManager, MapModule, PlayerState, RewardState, SkillLearn, Report) = (null, null, null, null, null, null, null);
    }

    static void SetMask()
    {
        var rules = Affixes!.RuleConfig;
        float plus = OutsideAttributes?.DarkView ?? 0;
        float final = Math.Max(1 - (1 - rules.ScreenMaskRadius) * (plus + 1), 0);
        GLog.LogWarningFormat("Mask radius: {0}, MaskRadiusRate plus: {1}, final: {2}", rules.ScreenMaskRadius, plus, final);
        InGameCameraCtrl.Instance?.SetMask(final, rules.ScreenMaskSmooth, Constant.DefaultScreenMaskTime);
    }

    static void GameStart()
    {
        // He was taken out while the curtain rose.
        if (State != BattleState.EnterGame) return;
        State = BattleState.InGame;
        foreach (var module in Modules) module.OnGameStart();
        BattleListener.Broadcast(BattleEvent.GameStart);
        QevGame.Sdk.Analytics?.Track_InGame_GameStart();
        AdsRequestHelper.enter_battle();
        QevGame.Sound?.PlayMusicNormal(Mission.BgMusicId, MusicPlayLayer.Main, true);
        DoGameStartSequence();
    }

    /// <summary>What a challenge is about, then the waves, then the weapons.</summary>
    static void DoGameStartSequence()
    {
        var sequence = Sequence.Of().WithId(SequenceId).Wait(.01f);
        if (!IsResume && Affixes!.ChallengeId > 0)
            sequence.Wait(.3f).Call(() => BattleListener.Broadcast(BattleEvent.ShowChallengeInfo)).Wait(.5f);
        // What a talent gives, and what a run that goes on still owes him.
        int choices = (OutsideAttributes?.TalentBonus ?? 0) + PlayerState!.Level - 1 - Report!.LearnedSkillCount;
        for (; choices > 0; choices--) sequence.Call(AddStartLevelUp);
        if (IsResume)
            foreach (int chest in GameDataHub.Battle.PlayerRecord.ChestIds) sequence.Call(() => AddStartChest(chest));
        sequence.Wait(.5f).Call(() => WaveManager?.StartFlush()).Wait(.3f).Call(() => WeaponManager.Instance.SetEnable(true));
    }

    static void StopMusic()
    {
        foreach (var layer in Enum.GetValues<MusicPlayLayer>()) QevGame.Sound?.MusicStop(layer);
        QevGame.Sound?.HushMusic(false);
        QevGame.Sound?.EndLoops();
    }

    /// <summary>Between two runs there is nobody whom their systems could look for.</summary>
    static void SetWorldsPaused(bool paused) => ItemWorld.World.Paused = BattleWorld.World.Paused = OtherWorld.World.Paused = paused;

    /// <summary>The program ends, whatever the battle is doing.</summary>
    static void Forget()
    {
        ForgetModules();
        (Affixes, State, _ending, GameOverStarted, _listens) = (null, BattleState.Outside, null, false, false);
        (OnEntitySpawned, OnEntityDead, OnBulletHit, OnEnemyKilled, SupplyLearned) = (null, null, null, null, null);
        BattleListener.Clear();
        BossFight.Clear();
        BattleUnitRegistry.Reset();
        BattleUnitRegistry.ForgetReceivers();
        EntityFactory.Forget();
        JellyRates.Clear();
    }
}
