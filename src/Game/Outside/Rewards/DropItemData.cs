namespace Brimwold;

/// <summary>Some items of one kind: a reward, a price, what was dropped.</summary>
public sealed partial class DropItemData(int dropId, int dropCount)
{
    public int DropId = dropId, DropCount = dropCount;

    public ItemType DropType => (ItemType)(CsvAssistant.GetItemCsv().GetRowByKey(DropId)?.type ?? 0);
    public ItemType PropType => DropType;

    /// <summary>The kind, the id and the count, as <see cref="GameUtils.Item.ToDropItemData(string)"/> reads them.</summary>
    public override string ToString() => $"{(int)DropType},{DropId},{DropCount}";
}
