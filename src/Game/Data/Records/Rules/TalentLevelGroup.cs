namespace Brimwold;

/// <summary>The talents that need the same level of the player.</summary>
public sealed class TalentLevelGroup(int level)
{
    public int Level { get; } = level;
    public List<TalentItemData> NormalTalents { get; } = [];

    /// <summary>Null when the level has none.</summary>
    public TalentItemData? BigTalent { get; set; }
}
