namespace Brimwold;

/// <summary>A place for what the hero wears, with a shadow of what belongs there.</summary>
public sealed class EquipBGCtrl : Component
{
    public Image Image_Icon = null!;
    public EquipOneCtrl Ctrl = null!;

    /// <param name="part">What is worn there.</param>
    public void Init(int part, Action<EquipItemData> click)
    {
        Image_Icon.Sprite = SpriteManager.GetEquipUI($"EquipUI_Type_{part}");
        Get<ButtonCtrl>()!.onClick = () =>
        {
            if (Ctrl.EquipData is { } item) click(item);
        };
        Refresh(null);
    }

    /// <param name="item">Null when nothing is worn.</param>
    public void Refresh(EquipItemData? item)
    {
        Get<ButtonCtrl>()!.Enabled = Ctrl.Node.Active = item != null;
        if (item == null) return;
        Ctrl.Init(item, false);
        Ctrl.RefreshEquipRedDot();
    }
}
