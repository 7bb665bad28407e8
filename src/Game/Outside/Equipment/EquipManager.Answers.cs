using Proto.Common;

namespace Brimwold;

// What an answer of the server has changed.
public sealed partial class EquipManager
{
    readonly EquipScrollInfo _scrolls = EquipScrollInfo.FromJson(PlayerPrefsManager.Instance.GetEquipScrollConfig());

    public void UpdateScrollsByResponse(IEnumerable<ItemDto> items)
    {
        _scrolls.UpdateByResponseScroll(items);
        PlayerPrefsManager.Instance.SetEquipScrollConfig(_scrolls.ToJson());
    }

    public void UpdateEquipsByResponse(IEnumerable<EquipmentDto> equipments)
    {
        foreach (var equipment in equipments)
            if (equipment.EquipId == 0) GLog.LogError("{0}.AddNewEquip rowId:{1} EquipID == 0", GetType().Name, equipment.RowId);
            else Equips[$"{equipment.RowId}"] = new(new EquipOneInfo(equipment));
    }
}
