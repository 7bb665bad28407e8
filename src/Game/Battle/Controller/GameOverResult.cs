namespace Brimwold;

/// <summary>What a run came to.</summary>
public sealed partial class GameOverResult
{
    public int SurviveSeconds, WaveId, KillCount, KillBossCount;

    /// <summary>The run was won.</summary>
    public bool Finish;

    /// <summary>The limited drops of the run, as JSON.</summary>
    public string DropReport = "";

    /// <summary>What the server is told of the rewards.</summary>
    public List<ItemData> ServerRewards = [];
}
