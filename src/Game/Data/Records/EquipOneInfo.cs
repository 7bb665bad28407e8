using Proto.Common;

namespace Brimwold;

/// <summary>One piece of equipment.</summary>
public sealed class EquipOneInfo
{
    public EquipOneInfo() { }

    public EquipOneInfo(EquipmentDto equipment) =>
        (UniqueId, RowID, EquipID, Level) = ($"{equipment.RowId}", equipment.RowId, (int)equipment.EquipId, (int)equipment.Level);

    public string UniqueId { get; set; } = "";

    /// <summary>0 until the server knows the piece.</summary>
    public ulong RowID { get; set; }
    public int EquipID { get; set; }
    public int Level { get; set; } = 1;
}
