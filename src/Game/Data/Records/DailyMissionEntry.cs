namespace Brimwold;

/// <summary>Which daily mode a run belongs to, and the mission that is played in it. It is saved with the run.</summary>
public sealed class DailyMissionEntry
{
    public int ConfigId { get; set; }
    public int MissionId { get; set; }
}
