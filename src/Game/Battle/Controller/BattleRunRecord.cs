namespace Brimwold;

/// <summary>All that is decided about a run before it begins.</summary>
public sealed partial class BattleRunRecord
{
    public int MissionId { get; set; }

    /// <summary>0 for other kinds of runs.</summary>
    public int ChallengeId { get; set; }

    /// <summary>Null for other kinds of runs.</summary>
    public DailyMissionEntry? DailyEntry { get; set; }

    /// <summary>Null when the run has no special drops.</summary>
    public SpecialDropPlan? DropPlan { get; set; }
}
