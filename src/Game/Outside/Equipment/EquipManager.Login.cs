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
        ScrollInfo.UpdateByResponse(items);
        SaveScrolls();
    }

    /// <summary>Comes after the equipment itself. A change that the server has not heard of stays.</summary>
    public void OnLoginWearUpdate(IReadOnlyList<ulong> wearRowIds)
    {
        if (!WearInfo.IsAhead)
        {
            foreach (var equip in Equips.Values) equip.WearPos = -1;
            WearInfo.UpdateByResponse(wearRowIds);
            SaveWear();
        }
        TellChange();
    }

    public void TellUnheardWear()
    {
        if (WearInfo.IsAhead) RequestWearEquip();
    }
}
