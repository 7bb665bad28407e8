namespace Brimwold;

/// <summary>An amount to be spent, and what it brings.</summary>
public abstract class SpendingTier
{
    public int Id { get; set; }
    public List<DropItemData> RewardList { get; set; } = [];
    public SpendingTierState ItemState { get; set; }

    /// <summary>Reached, and not claimed yet.</summary>
    public bool IfFinish => ItemState == SpendingTierState.eUnlocked;
    public bool IfReceive => ItemState == SpendingTierState.eReceived;

    /// <summary>The amount.</summary>
    public abstract string Target { get; }

    /// <summary>Tells what is still missing; empty for nothing.</summary>
    public abstract string Rest { get; }
}
