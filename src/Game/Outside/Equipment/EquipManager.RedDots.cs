namespace Brimwold;

// What there is to do with the equipment.
public sealed partial class EquipManager
{
    public bool HasAnyEquip() => Equips.Count > 0;

    public bool TryGetEquipRedDot(out EquipRedDotFlags flags)
    {
        flags = EquipRedDotFlags.eNone;
        foreach (var equip in Equips.Values) flags |= GetRedDotState(equip);
        return flags != EquipRedDotFlags.eNone;
    }

    public EquipRedDotFlags GetRedDotState(EquipItemData item)
    {
        foreach (var (wearPos, part) in WearPosParts)
            if (part == item.Cfg?.part)
                return !WearInfo.EquipDic.TryGetValue(wearPos, out var id) || !TryGetEquip(id, out var worn) ? EquipRedDotFlags.eCanWear :
                    item.Cfg.quality > worn.Cfg?.quality ? EquipRedDotFlags.eBetter : EquipRedDotFlags.eNone;
        return EquipRedDotFlags.eNone;
    }
}
