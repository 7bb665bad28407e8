namespace Brimwold;

/// <summary>The hero of the run, and what the report of the run has counted.</summary>
public sealed class BattleDataRecord : GameDataChildBase
{
    /// <summary>In the order in which they were learned.</summary>
    public List<int> SkillIds { get; set; } = [];

    /// <summary>Chests that have fallen and are not open yet.</summary>
    public List<int> ChestIds { get; set; } = [];

    /// <summary>What he has won by what he wears: the id of the gear once for each time.</summary>
    public List<int> GearWins { get; set; } = [];
    public float Exp { get; set; }
    public int Level { get; set; }
    public int Hp { get; set; }

    /// <summary>He does not refuse to fall over any more.</summary>
    public bool LastStandUsed { get; set; }

    public int ReportExp103 { get; set; }
    public int ReportExp100 { get; set; }
    public int ReportExp101 { get; set; }
    public int ReportExp102 { get; set; }
    public int ReportPlayerHits { get; set; }
    public int ReportDamageTaken { get; set; }
    public int ReportLearnedSkills { get; set; }

    /// <summary>Revives used.</summary>
    public int EntryValue { get; set; }

    /// <summary>Fresh choices of skills used.</summary>
    public int SkillChoiceValue { get; set; }
}
