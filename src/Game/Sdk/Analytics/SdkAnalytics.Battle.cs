namespace Brimwold;

// The run: what it is, what happens in its wave, how it ends.
public sealed partial class SdkAnalytics
{
    readonly List<EReviveType> _reviveList = [];
    readonly List<object> _slots = [], _skillLearns = [];
    int _takeDamageValueCurrentWave, _takeDamageCountCurrentWave, _coinGetCurrentWave;
    float _recoverHpCurrentWave;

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
    }

    public void ClearSlot() => _slots.Clear();
    public void AddSkillLearn(List<int> show_skill, int select_skill) => _skillLearns.Add(new { show_skill = show_skill.ToArray(), select_skill });

    public void AddTakeDamageValueCurrentWave(int value) => _takeDamageValueCurrentWave += value;
    public void AddTakeDamageCountCurrentWave() => _takeDamageCountCurrentWave++;
    public void AddRecoverHpCurrentWave(float value) => _recoverHpCurrentWave += value;
    public void SetCoinGetCurrentWave(int value) => _coinGetCurrentWave = value;

    // Each value is told once.
    public int GetTakeDamageValueCurrentWave() => Take(ref _takeDamageValueCurrentWave);
    public int GetTakeDamageCountCurrentWave() => Take(ref _takeDamageCountCurrentWave);
    public int GetRecoverHpCurrentWave() => (int)Take(ref _recoverHpCurrentWave);
    public int GetCurrentWaveGetCoin() => Take(ref _coinGetCurrentWave);

    /// <summary>A new run begins; what is said of the last one before the next wave keeps its place.</summary>
    public void OnGameStart()
    {
        _reviveList.Clear();
        _skillLearns.Clear();
        _dropItems.Clear();
        ClearSlot();
        (m_isNewRecord, m_isFinish, m_first_clear_times, m_gameEndCoin, m_gameEndExp, m_kill_source) = (false, false, 0, 0, 0, 0);
        (_takeDamageValueCurrentWave, _takeDamageCountCurrentWave, _recoverHpCurrentWave, _coinGetCurrentWave) = (0, 0, 0, 0);
    }

    public void Track_InGame_GameStart() =>
        Send("game_start", new { source = GetInGameSource(), chapter = m_id, difficulty = m_difficulty, power_num = m_usePower, step = m_isRecoverBattle ? "1" : "0", if_old = m_isFinish });

    public void Track_Wave_End() => Send("wave_end", new
    {
        source = GetInGameSource(),
        chapter = m_id,
        difficulty = m_difficulty,
        wave = m_wave,
        wave_type = m_waveType,
        harm_num = GetTakeDamageValueCurrentWave(),
        times = GetTakeDamageCountCurrentWave(),
        recover_num = GetRecoverHpCurrentWave(),
        coin_num = GetCurrentWaveGetCoin(),
    });

    public void Track_Game_End() => Send("game_end", new
    {
        source = GetInGameSource(),
        chapter = m_id,
        difficulty = m_difficulty,
        wave = m_wave,
        wave_type = m_waveType,
        kill_source = m_kill_source,
        revive_list = _reviveList,
        slot_list = _slots,
        skill_already_learn_list = _skillLearns,
        result = $"{m_gameEndType}",
        if_record = m_isNewRecord,
        first_clear_times = m_first_clear_times,
        coin_num = m_gameEndCoin,
        exp_num = m_gameEndExp,
    });

    /// <param name="step">"pop" when skills are offered, "refresh" when the player wants others.</param>
    public void Track_Game_Skill_Panel(string step, List<int> skill_show) => Send("game_skill_panel_" + step, new { skill_show });

    public void Track_Game_Learn_Skill(int skill_select, List<int> skill_show) => Send("game_learn_skill", new { chapter = m_id, wave = m_wave, skill_show, skill_select });
    public void Track_Revive(string step, string result) => Send("revive", new { chapter = m_id, wave = m_wave, revive_type = m_reviveClickType, step, result });

    static T Take<T>(ref T value) where T : struct
    {
        var taken = value;
        value = default;
        return taken;
    }
}
