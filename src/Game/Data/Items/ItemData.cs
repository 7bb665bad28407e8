namespace Brimwold;

/// <summary>
/// A stack of items. Those that the player owns are saved in his record, with every member that can be set: what follows from the id
/// is no such member.
/// </summary>
public sealed class ItemData
{
    public ItemData() { }
    public ItemData(int itemId, int count) => (ItemId, Count) = (itemId, count);

    /// <summary>The server's number of an owned stack, else 0.</summary>
    public ulong RowId { get; set; }
    public int ItemId { get; set; }
    public int Count { get; set; }

    public CommonItemData? CommonItemData => CommonItemDataUtil.CreateCommonItemData(ItemId);

    public ItemType GetItemType() => CommonItemDataUtil.GetItemType(ItemId);

    public ItemData Clone() => new(ItemId, Count) { RowId = RowId };

    public override string ToString() => $"[Item] id:{ItemId} count:{Count}";
}
