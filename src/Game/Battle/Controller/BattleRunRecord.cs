namespace Brimwold;

/// <summary>All that is decided about a run before it begins.</summary>
public sealed class BattleRunRecord
{
    public int MissionId { get; set; }

    /// <summary>0 for other kinds of runs.</summary>
    public int ChallengeId { get; set; }

    /// <summary>Null for other kinds of runs.</summary>
    public DailyMissionEntry? DailyEntry { get; set; }

    /// <summary>Null when the run has no special drops.</summary>
    public SpecialDropPlan? DropPlan { get; set; }

    /// <summary>Null for a run without rules of its own.</summary>
    public BattleRuleConfig? RuleConfig { get; set; }

    public OutsideAttributes? OutsideAttributes { get; set; }

    /// <summary>The worn equipment whose look the hero has; 0 for none.</summary>
    public int AvatarEquipId { get; private set; }

    /// <summary>The run goes on where it was when the game was closed.</summary>
    public bool IsResume { get; set; }

    public void SetDailyEntry(int configId, int missionId) => DailyEntry = new() { ConfigId = configId, MissionId = missionId };

    /// <summary>The first one counts.</summary>
    public void SetAvatarEquip(List<int> ids)
    {
        if (ids.Count > 0) AvatarEquipId = ids[0];
    }
}
