namespace Brimwold;

/// <summary>A piece of equipment to merge, or one that a merge would make.</summary>
public sealed record EquipCombineEntry(int EquipId, ulong RowId, int Level, EquipItemData Equip)
{
    public int GetQuality() => Equip.GetQuality();
    public int GetPart() => Equip.GetPart();
    public bool IsQuality(int quality) => GetQuality() == quality;
    public bool CanMerge() => EquipManager.Instance.CanEquipMerge(EquipId);
}
