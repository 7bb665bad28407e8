namespace Brimwold;

/// <summary>After how many kills the drops fall that the server allows.</summary>
public sealed partial class SpecialDropPlan
{
    public List<int> EquipIds { get; private set; } = [];
    public List<int> MeatThresholds { get; private set; } = [];
    public List<int> CoinThresholds { get; private set; } = [];
    public List<int> ScrollThresholds { get; private set; } = [];
}
