using Proto.Common;

namespace Brimwold;

/// <summary>A stack of scrolls that raise equipment.</summary>
public sealed class EquipScrollOneInfo
{
    public EquipScrollOneInfo() { }

    public EquipScrollOneInfo(ItemDto item) => (UniqueId, RowID, EquipScrollID, Count) = ($"{item.RowId}", item.RowId, (int)item.ItemId, (int)item.Count);

    public string UniqueId { get; set; } = "";
    public ulong RowID { get; set; }

    /// <summary>The id of the item.</summary>
    public int EquipScrollID { get; set; }
    public int Count { get; set; }
}
