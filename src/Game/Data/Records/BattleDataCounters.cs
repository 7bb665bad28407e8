namespace Brimwold;

public sealed class BattleDataCounters : GameDataChildBase
{
    /// <summary>The wave that the run has reached.</summary>
    public int WaveIndex { get; set; }
    public int KillCount { get; set; }
}
