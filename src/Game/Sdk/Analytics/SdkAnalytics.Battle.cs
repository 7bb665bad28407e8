/*
 * Gathers the facts of one run and sends them as events from its start to its end. Game code notes
 * values through the setters and Add methods; the Track methods join those notes with the live
 * state of BattleManager and pass both to Send. OnGameStart empties the collections and counters,
 * Track_Wave_End takes the counters of the wave, and Track_Game_End sends the totals and clears
 * skills and lottery items. A note has to be set before the event that tells it, because an event
 * reads whatever is there at that moment.
 */
namespace Brimwold;

// The run: what it is, what happens in its wave, how it ends.
public sealed partial class SdkAnalytics
{
    const int GoldMission = 1;

    readonly List<EReviveType> _reviveList = [];
    readonly List<object> _slots = [], _skillLearns = [];
    int _slotTimes;
    int _takeDamageValueCurrentWave, _takeDamageCountCurrentWave;
    /// <summary>
    /// Has no Add method like its neighbours; it is internal, so it can be raised directly, while
    /// GetCurrentWaveGetCoin empties it as it reads.
    /// </summary>
    internal int _coinGetCurrentWave;
    float _recoverHpCurrentWave;

    /// <summary>
    /// Track_ChapterBox_Get overwrites this, m_id and m_wave with those of the box, and OnGameStart
    /// resets none of the three, so they have to be set anew for a run.
    /// </summary>
    public GameMode m_inGameSource { get; set; }

    /// <summary>Of the chapter or the challenge.</summary>
    public int m_id { get; private set; }
    public int m_difficulty { get; private set; }

    /// <summary>The stamina that the run cost.</summary>
    public int m_usePower { get; private set; }
    public bool m_isRecoverBattle { get; private set; }

    /// <summary>At the beginning: it was won before. At the end: it is won.</summary>
    public bool m_isFinish { get; private set; }
    public int m_wave { get; private set; }
    public int m_waveType { get; private set; }

    /// <summary>Who hurt the hero last.</summary>
    public int m_kill_source { get; private set; }
    public EGameEndType m_gameEndType { get; private set; }
    public EReviveType m_reviveClickType { get; private set; }
    public bool m_isNewRecord { get; private set; }

    /// <summary>Lost runs before the first win; -1 when the chapter was won before.</summary>
    public int m_first_clear_times { get; private set; }
    public int m_gameEndCoin { get; private set; }
    public int m_gameEndExp { get; private set; }

    public void SetInGameSource(GameMode value) => m_inGameSource = value;
    public void SetId(int value) => m_id = value;
    public void SetDifficulty(int value) => m_difficulty = value;
    public void SetUserPower(int value) => m_usePower = value;
    public void SetIsRecoverBattle(bool value) => m_isRecoverBattle = value;
    public void SetFinish(bool value) => m_isFinish = value;
    public void SetWave(int value) => m_wave = value;
    public void SetWaveType(int value) => m_waveType = value;
    public void SetKillSource(int value) => m_kill_source = value;
    public void SetGameEndType(EGameEndType value) => m_gameEndType = value;
    public void SetReviveClickType(EReviveType value) => m_reviveClickType = value;
    public void AddReviveByType(EReviveType value) => _reviveList.Add(value);
    public void SetIsNewRecord(bool value) => m_isNewRecord = value;
    public void SetFirstClearTimes(int value) => m_first_clear_times = value;
    public void SetGameEndCoin(int value) => m_gameEndCoin = value;
    public void SetGameEndExp(int value) => m_gameEndExp = value;

    /// <summary>What one turn of the lottery has brought.</summary>
    public void AddSlot(IReadOnlyList<(int Id, int Count)> items)
    {
        int times = _slots.Count + 1;
        foreach (var (id, count) in items) _slots.Add(new { id, times, count });
        // Counts turns, not items: a turn that brought nothing adds no entry to _slots but still
        // one here.
        _slotTimes++;
    }

    public void ClearSlot()
    {
        _slots.Clear();
        _slotTimes = 0;
    }

    /// <summary>
    /// The offer is copied, so a caller that reuses its list for the next choice does not change
    /// what was noted.
    /// </summary>
    public void AddSkillLearn(List<int> show_skill, int select_skill) => _skillLearns.Add(new { show_skill = show_skill.ToArray(), select_skill });

    public void AddTakeDamageValueCurrentWave(int value) => _takeDamageValueCurrentWave += value;
    public void AddTakeDamageCountCurrentWave() => _takeDamageCountCurrentWave++;
    public void AddRecoverHpCurrentWave(float value) => _recoverHpCurrentWave += value;

    // Each value is told once.
    public int GetTakeDamageValueCurrentWave() => Take(ref _takeDamageValueCurrentWave);
    public int GetTakeDamageCountCurrentWave() => Take(ref _takeDamageCountCurrentWave);
    /// <summary>
    /// Healing is summed as a float and cut to a whole number only here: three times 0.4 is told as
    /// 1, and the rest goes with the reset.
    /// </summary>
    public int GetRecoverHpCurrentWave() => (int)Take(ref _recoverHpCurrentWave);
    public int GetCurrentWaveGetCoin() => Take(ref _coinGetCurrentWave);

    /// <summary>A new run begins; what is said of the last one before the next wave keeps its place.</summary>
    public void OnGameStart()
    {
        // m_isFinish and m_first_clear_times are reset below, so an earlier win has to be noted
        // after this call; noted before it, game_start would say if_old false.
        _reviveList.Clear();
        _skillLearns.Clear();
        _dropItems.ClearDropItems();
        ClearSlot();
        (m_isNewRecord, m_isFinish, m_first_clear_times, m_gameEndCoin, m_gameEndExp, m_kill_source) = (false, false, 0, 0, 0, 0);
        (_takeDamageValueCurrentWave, _takeDamageCountCurrentWave, _recoverHpCurrentWave, _coinGetCurrentWave) = (0, 0, 0, 0);
    }

    public void Track_InGame_GameStart()
    {
        var (attack, health) = GetStrengthOutside();
        Send("game_start", Equipment(), new
        {
            times = m_inGameSource == GameMode.Daily ? DailyMissionManager.Instance.GetMissionData(GoldMission)?.ChallengeCount : null,
            source = GetInGameSource(),
            chapter = m_id,
            difficulty = m_difficulty,
            power_num = m_usePower,
        }, Wallet(), new { step = m_isRecoverBattle ? "1" : "0", atk = attack, hpmax = health, if_old = m_isFinish });
    }

    /// <summary>
    /// Reading the four wave counters empties them, so a second call without new hits, healing or
    /// coins tells zeros. Without a hero his level and current health are null, while atk and hpmax
    /// still come from GetStrengthOutside.
    /// </summary>
    public void Track_Wave_End()
    {
        var (attack, health) = GetStrengthOutside();
        var hero = BattleManager.PlayerState;
        Send("wave_end", Run(), new
        {
            chapter_level = hero?.Level,
            harm_num = GetTakeDamageValueCurrentWave(),
            times = GetTakeDamageCountCurrentWave(),
            recover_num = GetRecoverHpCurrentWave(),
            hpmax_now = hero?.MaxHp,
            blood_left = hero?.GetHp(),
            coin_num = GetCurrentWaveGetCoin(),
            atk = attack,
            atk_now = (int?)hero?.Attributes.GetAp(),
            hpmax = health,
        });
    }

    public void Track_Game_End()
    {
        // Both durations are cut to whole numbers, and are 0 when there is no wave manager.
        var waves = BattleManager.WaveManager;
        Send("game_end", Equipment(), new
        {
            skill_already_learn_list = _skillLearns.Count == 0 ? null : _skillLearns,
            duration = (int)(waves?.RealTime ?? 0),
            duration_noboss = (int)(waves?.CurrentTime ?? 0),
        }, Run(), new
        {
            boss_harm = GetBossHpPercent(),
            chapter_level = BattleManager.PlayerState?.Level,
            monster_num = BattleManager.KillCount,
            kill_source = m_kill_source,
            slot_times = _slotTimes,
            result = $"{m_gameEndType}",
            revive = _reviveList,
            new_record = m_isNewRecord,
            first_clear_times = m_first_clear_times,
        }, Wallet(), new { items_list = _dropItems.TellInGame(), slot_list = _slots.Count == 0 ? null : _slots }, _dropItems.Tell(), new { coin_num = m_gameEndCoin, exp_num = m_gameEndExp });
        // Has to stay after Send, since the event holds the lists themselves and no copies.
        // _reviveList is kept until OnGameStart.
        _skillLearns.Clear();
        ClearSlot();
        Milestones.send_game_end();
    }

    /// <param name="step">"pop" when skills are offered, "refresh" when the player wants others.</param>
    public void Track_Game_Skill_Panel(string step, List<int> skill_show) => Send("game_skill_panel_" + step, Learned(), new { skill_show });

    /// <summary>
    /// Learned reads the skills at the moment of the call, so skill_select is among them only if
    /// the caller has already applied the choice.
    /// </summary>
    public void Track_Game_Learn_Skill(int skill_select, List<int> skill_show) => Send("game_learn_skill", Learned(), Run(), new { skill_show, skill_select });

    /// <summary>
    /// revive_type is the note from SetReviveClickType; the revivals listed in game_end come from
    /// AddReviveByType instead, so one call does not stand for the other.
    /// </summary>
    public void Track_Revive(string step, string result)
    {
        Send("revive", Run(), new { revive_type = m_reviveClickType, step, result });
        Milestones.send_revive(step, result);
    }

    /// <summary>What is left of the bosses that are on the field, from 0 to 1.</summary>
    static float GetBossHpPercent() => BattleManager.BossFight.GetBossHpInfo() is { TotalHp: > 0 } boss ? (float)boss.RemainingHp / boss.TotalHp : 0;

    /// <summary>Attack and health of the hero before a run has changed them.</summary>
    static (int Attack, int Health) GetStrengthOutside()
    {
        if (BattleManager.OutsideAttributes is not { } outside) return default;
        var hero = AttributeSet.CreateForEntity(outside.PlayerEntity.ID, outside.Attributes);
        var strength = ((int)hero.GetAp(), (int)hero.GetMaxHp());
        // Both numbers are taken out first, as hero must not be read once it is recycled.
        hero.Recycle();
        return strength;
    }

    static object Learned() => new
    {
        skill_already_learn = BattleManager.SkillLearn?.GetAllLearnedSkillIds() is { Count: > 0 } known ? known : null,
        user_level = BattleManager.PlayerState?.Level,
    };

    object Run() => new { source = GetInGameSource(), chapter = m_id, difficulty = m_difficulty, wave = m_wave, wave_type = m_waveType };

    /// <summary>
    /// Returns the value and resets the field through the ref: after hits of 30 and 20 the first
    /// call gives 50, the next 0. The struct constraint makes the default a zero or false, never
    /// null.
    /// </summary>
    static T Take<T>(ref T value) where T : struct
    {
        var taken = value;
        value = default;
        return taken;
    }
}
