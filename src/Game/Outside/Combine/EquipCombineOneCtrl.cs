using Brimwold.UI;

namespace Brimwold;

/// <summary>A piece of equipment to merge: in the list, on its way, and in its place.</summary>
public sealed class EquipCombineOneCtrl : Component
{
    public Node Child = null!, EquipParent = null!, Lock = null!, ChooseFirst = null!, ChooseSecond = null!;
    public ButtonCtrl CombineButton = null!;
    public RedNodeCtrl RedCtrl = null!;

    [NotKept] public EquipCombineEntry? Entry { get; private set; }
    [NotKept] public EquipOneCtrl? Icon { get; private set; }

    public void Show(EquipCombineEntry entry)
    {
        Entry = entry;
        if (!Icon.Alive()) Icon = UIResourceCreator.CreateEquipOne(EquipParent);
        Icon?.Init(entry.Equip, false);
        Icon?.UpdateWear();
    }

    // Another piece may lie where the last one was tapped.
    protected override void Wake() => CombineButton.ButtonClickInterval = ButtonCtrl.SwitchInterval;

    /// <param name="place">Of those that the merge needs; below 0 it lies in none.</param>
    public void ShowChoice(int place)
    {
        ChooseFirst.Active = place == 0;
        ChooseSecond.Active = place > 0;
    }

    /// <summary>A dot for what could rise now.</summary>
    public void ShowRed(bool show)
    {
        RedCtrl.SetType(RedNodeType.eWarning);
        RedCtrl.Value = show ? 1 : 0;
    }
}
