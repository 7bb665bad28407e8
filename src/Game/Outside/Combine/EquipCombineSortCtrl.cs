/*
 * Offers four orders for the equipment list, each a text key with a function that asks
 * EquipManager for the full list anew on each call; the panel reads the list from here while no
 * piece is chosen.
 */
namespace Brimwold;

/// <summary>Chooses the order of what can rise.</summary>
public sealed class EquipCombineSortCtrl : SortCtrl<EquipCombineEntry>
{
    protected override string Setting => "equipcombine_sort_local";

    protected override (string TextKey, Func<List<EquipCombineEntry>> GetList)[] Orders { get; } =
    [
        ("EquipUI_Sort_Default", static () => EquipManager.Instance.GetMergeEquipsAllByDefault()),
        ("EquipUI_Sort_Position", static () => EquipManager.Instance.GetMergeEquipsAllByWearType()),
        ("EquipUI_Sort_Quality", static () => EquipManager.Instance.GetMergeEquipsAllByQuality()),
        ("EquipUI_Sort_Level", static () => EquipManager.Instance.GetMergeEquipsAllByLevel()),
    ];
}
