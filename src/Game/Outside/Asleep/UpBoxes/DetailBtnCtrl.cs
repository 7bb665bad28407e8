namespace Brimwold;

/// <summary>Explains a piece that a box is opened for.</summary>
public sealed class DetailBtnCtrl : Component
{
    public ButtonCtrl ShowDetailBtn = null!;
    public int EquipID;

    protected override void Wake() => ShowDetailBtn.onClick = () => CommonPropsInfoManager.Instance.ShowPropsInfo(Node.Box!, EquipID, (int)ItemType.eEquip);
}
