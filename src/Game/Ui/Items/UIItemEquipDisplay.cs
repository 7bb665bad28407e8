namespace Brimwold;

/// <summary>Equipment wears a badge with its level, when the owner of the cell gives the level with the stack.</summary>
public sealed class UIItemEquipDisplay : UIItemBinder
{
    public override void OnInit()
    {
        base.OnInit();
        if (Args is int level) Item.ShowLevel(level);
    }
}
