/*
 * Gives SortCtrl the setting key and the three orders of unworn equipment that its button steps
 * through.
 */
namespace Brimwold;

/// <summary>Chooses the order of the equipment that is not worn.</summary>
public sealed class EquipSortCtrl : SortCtrl<EquipItemData>
{
    protected override string Setting => "equip_sort_local";

    /// <summary>
    /// The stored setting is a position in this array, so moving an entry changes which order a
    /// stored number picks.
    /// </summary>
    protected override (string TextKey, Func<List<EquipItemData>> GetList)[] Orders { get; } =
    [
        ("EquipUI_Sort_Quality", static () => EquipManager.Instance.GetEquipsUnWornByQuality()),
        ("EquipUI_Sort_Position", static () => EquipManager.Instance.GetEquipsUnWornByWearType()),
        ("EquipUI_Sort_Level", static () => EquipManager.Instance.GetEquipsUnWornByLevel()),
    ];
}
