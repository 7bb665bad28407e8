namespace Brimwold;

/// <summary>What the run has brought so far.</summary>
public sealed class BattleDataProgress : GameDataChildBase
{
    /// <summary>Gold from drops, and from talents.</summary>
    public float GoldTallyA { get; set; }
    public float GoldTallyB { get; set; }

    /// <summary>Coins and meat.</summary>
    public int SpecialDropCountA { get; set; }
    public int SpecialDropCountB { get; set; }

    /// <summary>Scrolls and equipment.</summary>
    public List<int> SpecialDropIdsA { get; set; } = [];
    public List<int> SpecialDropIdsB { get; set; } = [];

    public List<int> BattleDropIds { get; set; } = [];
}
