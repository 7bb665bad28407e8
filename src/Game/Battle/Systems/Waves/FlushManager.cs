namespace Brimwold;

/// <summary>Sends the waves of a mission, one after the other.</summary>
public sealed partial class FlushManager
{
    /// <summary>0 when none is running.</summary>
    public int CurrentWaveId { get; private set; }

    /// <summary>The clock of the waves, in seconds. It can be held.</summary>
    public float CurrentTime { get; private set; }

    /// <summary>Goes on while that clock is held.</summary>
    public float RealTime { get; private set; }

    /// <summary>How long the mission takes, unless the clock is held.</summary>
    public float TotalTime { get; private set; }
    public int MissionId { get; private set; }
    public bool Running { get; private set; }
    public bool IsLastWave { get; private set; }

    /// <summary>Living monsters of the two rings.</summary>
    public int MonsterAlive { get; set; }
    public int MonsterAlive2 { get; set; }

    public void Init(int mission, Action finishAction) { }
    public void StartFlush() { }
    public void DeInit() { }

    public bool GetStopFlushState() => false;

    /// <summary>Counts: the clock runs when each hold has been taken back.</summary>
    public void SetStopFlushState(bool isStop) { }

    /// <summary>An item box stands there no longer.</summary>
    public void ClearItem(System.Numerics.Vector3 pos) { }

    /// <summary>All bosses so far, for the report: "30001|30004".</summary>
    public string GetBossIndexes() => "";
}
