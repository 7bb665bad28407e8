/*
 * Fills a list cell with a piece's icon and wires its button; the list's Init hands over to the
 * typed one, which also resets the marks.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>A cell of a list from which the player picks a piece of equipment. A click tells the cell itself.</summary>
public sealed class EquipWishingOneCtrl : ItemRender
{
    public ButtonCtrl CombineButton = null!;
    public Node EquipParent = null!, ChooseSecond = null!, Lock = null!;

    EquipOneCtrl? _icon;

    public override void Init(int index, object data, Action<object>? click, Action<object>? use)
    {
        base.Init(index, data, click, use);
        if (data is EquipItemData item) Init(item);
    }

    /// <summary>
    /// Mark the cell as chosen, locked or disabled only after this, since each filling clears those
    /// states.
    /// </summary>
    public void Init(EquipItemData item)
    {
        // Created only while none is alive, so a refilled cell keeps its icon.
        if (!_icon.Alive()) _icon = UIResourceCreator.CreateEquipOne(EquipParent);
        _icon?.Init(item, false);
        _icon?.UpdateWear();
        CombineButton.onClick = () => OnClickEvent?.Invoke(this);
        SetButtonEnable(true);
        SetChoose(false);
        SetLock(false);
    }

    public void SetChoose(bool chosen) => ChooseSecond.Active = chosen;
    public void SetLock(bool locked) => Lock.Active = locked;
    public void SetButtonEnable(bool enabled) => CombineButton.Enabled = enabled;
}
