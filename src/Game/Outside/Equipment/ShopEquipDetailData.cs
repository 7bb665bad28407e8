namespace Brimwold;

/// <summary>What the window that describes a piece of equipment shows, and what its buttons do.</summary>
public sealed class ShopEquipDetailData(int equipId)
{
    public int EquipId { get; } = equipId;
}
