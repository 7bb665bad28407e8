namespace Brimwold;

public sealed class BattleDataCounters : GameDataChildBase
{
    /// <summary>The wave that the run has reached.</summary>
    public int WaveIndex { get; set; }

    /// <summary>Elites and bosses of that wave who have fallen.</summary>
    public int FallenGreat { get; set; }
    public int KillCount { get; set; }

    /// <summary>Those of them that fell to a shot: only they bring special drops.</summary>
    public int ShotCount { get; set; }
}
