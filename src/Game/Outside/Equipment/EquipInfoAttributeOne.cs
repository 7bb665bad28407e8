namespace Brimwold;

/// <summary>What equipment adds to the hero above all, and how much more or less that is than what he wears there.</summary>
public sealed class EquipInfoAttributeOne : Component
{
    static readonly Color More = Color.Parse("#8CF07A"), Less = Color.Parse("#FF7A6E");

    public Image ImageIcon = null!;
    public Text TextAttr = null!;
    public Node? Change;
    public Image? ImageChange;
    public Text? TextChange;

    public void Show(EquipItemData item)
    {
        var (name, value) = item.GetMainAttribute();
        ImageIcon.Sprite = SpriteManager.GetEquipUI(name == "Ap" ? "EquipUI_Atk" : "EquipUI_Hp");
        TextAttr.Value = $"+{value}";
        ShowChange(GetChange(item));
    }

    /// <summary>0 for what he wears himself, and where he wears nothing.</summary>
    static int GetChange(EquipItemData item) =>
        !item.IsWearing() && EquipManager.GetWearCountByType(item.GetPart(), out int wearPos) > 0 && EquipManager.Instance.TryGetWornEquip(wearPos, out var worn)
            ? item.GetMainAttribute().Value - worn.GetMainAttribute().Value : 0;

    void ShowChange(int change)
    {
        GameTools.SetActiveSafe(Change, change != 0);
        if (!ImageChange.Alive() || !TextChange.Alive()) return;
        ImageChange.Sprite = SpriteManager.GetEquipUI(change > 0 ? "CardUI_UP" : "Equip_Drop");
        (TextChange.Value, TextChange.Color) = ($"{Math.Abs(change)}", change > 0 ? More : Less);
    }
}
