namespace Brimwold;

/// <summary>What equipment and talents give the hero for a run.</summary>
public sealed class OutsideAttributes
{
    public required EntityRow PlayerEntity { get; init; }

    public List<AttributeValue> Attributes { get; } = [];

    /// <summary>For the weapons that name one of these ids.</summary>
    public Dictionary<int, List<AttributeValue>> UniqueAttributes { get; } = [];

    /// <summary>Weapons that he has from the start.</summary>
    public List<int> WeaponSkillIds { get; } = [];

    /// <summary>What the equipment does by itself.</summary>
    public List<int> WeaponIds { get; } = [];

    /// <summary>Fresh choices of skills that he is allowed.</summary>
    public int ReselectCount { get; set; }

    /// <summary>Skills that he chooses at the start.</summary>
    public int TalentBonus { get; set; }

    /// <summary>How much further he sees in the dark.</summary>
    public float DarkView { get; set; }

    public bool MonsterHunter { get; set; }
    public bool MonsterDevourer { get; set; }
    public bool MonsterPredator { get; set; }
    public bool MonsterResearcher { get; set; }
}
