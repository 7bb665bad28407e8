namespace Brimwold;

// What there is to do with the equipment.
public sealed partial class EquipManager
{
    public bool HasAnyEquip() => Equips.Count > 0;

    /// <summary>Of all pieces together; what the hero should put on comes before all else.</summary>
    public bool TryGetEquipRedDot(out EquipRedDotFlags flags)
    {
        flags = EquipRedDotFlags.eNone;
        foreach (var entry in CombineList)
        {
            flags |= GetRedDotState(entry.Equip);
            if ((flags & EquipRedDotFlags.eShouldWear) != 0) break;
        }
        if (flags == EquipRedDotFlags.eNone && HasAnyMergeableEquip()) flags = EquipRedDotFlags.eWearCanMerge;
        return flags != EquipRedDotFlags.eNone;
    }

    /// <summary>The hero should put it on.</summary>
    public bool IsBetter(EquipItemData item) => (GetRedDotState(item) & EquipRedDotFlags.eShouldWear) != 0;

    /// <summary>None for what no position takes.</summary>
    public EquipRedDotFlags GetRedDotState(EquipItemData item)
    {
        if (GetWearCountByType(item.GetPart(), out int wearPos) == 0) return EquipRedDotFlags.eNone;
        if (!TryGetWornEquip(wearPos, out var worn)) return EquipRedDotFlags.eCanWear;
        if (item.RowID != worn.RowID) return item.GetQuality() > worn.GetQuality() ? EquipRedDotFlags.eBetter : EquipRedDotFlags.eNone;
        return (worn.CanLevelUp() ? EquipRedDotFlags.eWearCanLevelUp : EquipRedDotFlags.eNone) | (worn.CanMerge() ? EquipRedDotFlags.eWearCanMerge : EquipRedDotFlags.eNone);
    }
}
