namespace Brimwold;

/// <summary>What equipment adds to the hero above all.</summary>
public sealed class EquipInfoAttributeOne : Component
{
    public Image ImageIcon = null!;
    public Text TextAttr = null!;

    public void Show(EquipItemData item)
    {
        var (name, value) = item.GetMainAttribute();
        ImageIcon.Sprite = SpriteManager.GetEquipUI(name == "Ap" ? "EquipUI_Atk" : "EquipUI_Hp");
        TextAttr.Value = $"+{value}";
    }
}
