namespace Brimwold;

/// <summary>Takes pieces without levels too: they go back to where their colour begins.</summary>
public sealed class EquipUIQualityBreakDownCtrl : EquipUIBreakDownCtrl
{
    protected override List<DropItemData> GetReturns(EquipItemData item) =>
        item.Level > 1 ? base.GetReturns(item) : EquipManager.Instance.GetQualityBreakDownItems(item);
}
