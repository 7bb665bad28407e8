namespace Brimwold;

/// <summary>Sends the waves of a mission, one after the other.</summary>
public sealed partial class FlushManager
{
    readonly Queue<FlushControl_Monster> _controls = [];
    internal readonly List<int> _bosses = [];
    internal MissionRow _config = null!;
    Action? _finish;
    ConditionBase? _condition;
    FlushControl_Exp? _experience;
    StateCounter _stop;
    float _nextWaveTime;
    bool _hasStarted;

    public FlushControl_Monster? CurrentControl { get; private set; }

    /// <summary>0 when none is running.</summary>
    public int CurrentWaveId => CurrentControl?.Config.ID ?? 0;

    /// <summary>The clock of the waves, in seconds. It can be held.</summary>
    public float CurrentTime { get; private set; }

    /// <summary>Goes on while that clock is held.</summary>
    public float RealTime { get; private set; }

    public bool Running { get; private set; }
    public bool IsLastWave { get; private set; }

    /// <summary>The last boss has fallen: the run is won in a second at most, when the rest of his wave is over.</summary>
    public bool IsAsGoodAsWon => IsLastWave && !_stop.IsActive && CurrentControl?.Config.BossPool.Count > 0 && _nextWaveTime - CurrentTime <= 1;

    /// <summary>Living monsters of the two rings.</summary>
    public int MonsterAlive { get; set; }
    public int MonsterAlive2 { get; set; }

    /// <summary>So many more may come into each of them.</summary>
    public int GetCreateCount() => (CurrentControl?.Config.CircleRefreshCount ?? 0) - MonsterAlive;
    public int GetCreateCount2() => (CurrentControl?.Config.CircleRefreshCount2 ?? 0) - MonsterAlive2;

    /// <summary>Prepares all waves; the clock stands still.</summary>
    /// <param name="finishAction">The mission is won.</param>
    public void Init(int mission, Action finishAction)
    {
        (_config, _finish, Running) = (CsvAssistant.GetMissionCsv().GetRowByKey(mission)!, finishAction, true);
        SetStopFlushState(true);
        var (parts, waves) = (_config.TimePart, _config.WavePool);
        InGameCameraCtrl.Instance?.SetMapWidth(_config.MapSize[0] / 2 + Constant.DefaultCameraHorizontalMaxOffset);
        for (int i = 0; i < waves.Length; i++)
        {
            const float unplanned = 1;
            float length = i < parts.Length - 1 ? parts[i + 1] - parts[i] : unplanned;
            if (CsvAssistant.GetWaveCsv().GetRowByKey(waves[i]) is { } row) _controls.Enqueue(new(row, this, length, i));
        }
        // Its clock is seen before it runs.
        if (BattleManager.IsResume) SkipTo(GameDataHub.Battle.Counters.WaveIndex);
        UpdateManager.Instance.UpdateEvent += Update;
    }

    public void StartFlush()
    {
        if (_hasStarted) return;
        _hasStarted = true;
        SetStopFlushState(false);
        StartNextControl();
        _condition = ConditionHandler.GetCondition(_config.Goal, () => _finish?.Invoke());
        _condition?.Init();
        _experience = new(_config);
        _experience.Init();
    }

    public void DeInit()
    {
        UpdateManager.Instance.UpdateEvent -= Update;
        CurrentControl?.DeInit();
        CurrentControl = null;
        _controls.Clear();
        _condition?.DeInit();
    }

    public bool GetStopFlushState() => _stop.IsActive;

    /// <summary>Counts: the clock runs when each hold has been taken back.</summary>
    public void SetStopFlushState(bool isStop) => _stop.SetValue(isStop);

    public void AddBossIndex(List<int> bosses) => _bosses.AddRange(bosses);

    void Update(float deltaTime)
    {
        if (deltaTime == 0) return;
        RealTime += deltaTime;
        if (!_stop.IsActive)
        {
            CurrentTime += deltaTime;
            if (CurrentTime > _nextWaveTime) EndWave();
            CurrentControl?.Update(deltaTime);
            _experience?.Update(deltaTime);
        }
        CurrentControl?.IgnorePauseUpdate(deltaTime);
    }

    void EndWave()
    {
        if (!Running) return;
        CurrentControl?.DeInit();
        CurrentControl = null;
        if (_controls.Count > 0)
        {
            StartNextControl();
            return;
        }
        Running = false;
        SetStopFlushState(true);
        _finish?.Invoke();
    }

    void StartNextControl()
    {
        CurrentControl = _controls.Dequeue();
        _nextWaveTime += CurrentControl.LifeTime;
        IsLastWave = _controls.Count == 0;
        CurrentControl.Init();
        BattleManager.BattleListener.Broadcast(BattleEvent.CameraSize, CurrentControl.Config.ViewNumber);
    }

    /// <summary>A run that goes on begins with its last wave; one that no longer exists with the last there is.</summary>
    void SkipTo(int wave)
    {
        while (_controls.Count > 1 && _controls.Peek().WaveIndex < wave)
        {
            float length = _controls.Dequeue().LifeTime;
            CurrentTime += length;
            _nextWaveTime += length;
        }
        if (_controls.TryPeek(out var next) && next.WaveIndex == wave) next.FallenGreat = GameDataHub.Battle.Counters.FallenGreat;
    }
}
