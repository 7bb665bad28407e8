using Proto.Common;

namespace Brimwold;

// What a login tells: all that the player owns and wears.
public sealed partial class EquipManager
{
    public void ClearWearInfo()
    {
        WearInfo.Clear();
        SaveWear();
    }

    public void OnLoginEquipUpdate(IEnumerable<EquipmentDto> equipments)
    {
        EquipInfo.UpdateByResponse(equipments);
        GLog.Log("{0}.OnLoginEquipUpdate count:{1}", GetType().Name, EquipInfo.EquipList.Count);
        UpdateEquipItemDic();
        SaveEquips();
    }

    public void OnLoginScrollUpdate(IEnumerable<ItemDto> items)
    {
        _scrolls.UpdateByResponse(items);
        SaveScrolls();
    }

    /// <summary>Comes after the equipment itself.</summary>
    public void OnLoginWearUpdate(IReadOnlyList<ulong> wearRowIds)
    {
        foreach (var equip in Equips.Values) equip.WearPos = -1;
        WearInfo.UpdateByResponse(wearRowIds);
        SaveWear();
    }
}
