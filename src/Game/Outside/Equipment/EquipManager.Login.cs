using Proto.Common;

namespace Brimwold;

// What a login tells: all that the player owns and wears.
public sealed partial class EquipManager
{
    public void ClearWearInfo() => WearInfo.Clear();

    public void OnLoginEquipUpdate(IEnumerable<EquipmentDto> equipments)
    {
        Equips.Clear();
        UpdateEquipsByResponse(equipments);
    }

    public void OnLoginScrollUpdate(IEnumerable<ItemDto> items)
    {
        _scrolls.UpdateByResponse(items);
        PlayerPrefsManager.Instance.SetEquipScrollConfig(_scrolls.ToJson());
    }

    /// <summary>Comes after the equipment itself.</summary>
    public void OnLoginWearUpdate(IReadOnlyList<ulong> wearRowIds)
    {
        WearInfo.UpdateByResponse(wearRowIds);
        PlayerPrefsManager.Instance.SetEquipWearConfig(WearInfo.ToJson());
    }
}
