namespace Brimwold;

/// <summary>Equipment has a badge for its level. It stays hidden unless the owner of the cell brings something that tells the level.</summary>
public sealed class UIItemEquipDisplay : UIItemBinder
{
    public override void OnInit()
    {
        base.OnInit();
        Item.CreateEquip();
        if (Args is null or Brimwold.ItemData) Item.Equip?.SetLevel(1);
    }
}
