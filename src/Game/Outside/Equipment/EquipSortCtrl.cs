using Brimwold.UI;

namespace Brimwold;

/// <summary>Chooses the order of the equipment that is not worn, and remembers it.</summary>
public sealed class EquipSortCtrl : Component
{
    const string Setting = "equip_sort_local";

    static readonly (string TextKey, Func<List<EquipItemData>> GetList)[] Orders =
    [
        ("EquipUI_Sort_Quality", static () => EquipManager.Instance.GetEquipsUnWornByQuality()),
        ("EquipUI_Sort_Position", static () => EquipManager.Instance.GetEquipsUnWornByWearType()),
        ("EquipUI_Sort_Level", static () => EquipManager.Instance.GetEquipsUnWornByLevel()),
    ];

    public ButtonCtrl ButtonSort = null!;
    public Text TextSort = null!;

    /// <summary>Another order was chosen.</summary>
    public event Action? Changed;

    public List<EquipItemData> GetList() => Orders[GetSortIndex()].GetList();

    public void OnLanguageChange() => TextSort.Value = LanguageManager.Instance.GetLanguageByTID(Orders[GetSortIndex()].TextKey);

    protected override void Wake() => ButtonSort.onClick = () =>
    {
        PlayerPrefsEncrypt.SetInt(Setting, (GetSortIndex() + 1) % Orders.Length);
        OnLanguageChange();
        Changed?.Invoke();
    };

    static int GetSortIndex() => Math.Clamp(PlayerPrefsEncrypt.GetInt(Setting), 0, Orders.Length - 1);
}
