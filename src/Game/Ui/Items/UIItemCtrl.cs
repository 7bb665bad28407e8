namespace Brimwold;

/// <summary>
/// A cell of a list of items. It is filled with <see cref="SetData"/>, and reacts from <see cref="OnInit"/> on.
/// </summary>
public sealed class UIItemCtrl : Component
{
    public UIItem? m_item;

    /// <summary>Hears the cell, its stack and what came with it.</summary>
    public event Action<UIItemCtrl, ItemData, object?>? onClick;

    internal ItemData? _data;
    internal UIItemBinder? _binder;

    public void SetData(ItemData? itemData, object? args = null)
    {
        _data = itemData;
        if (itemData == null || !Item.Alive()) return;
        _binder = itemData.GetItemType() == ItemType.eEquip ? new UIItemEquipDisplay() : new UIItemBinder();
        _binder.Bind(Item);
        _binder.SetData(itemData, args);
    }

    public void OnInit()
    {
        _binder?.OnInit();
        if (Item.Alive()) Item.m_onClick = (data, args) => onClick?.Invoke(this, data, args);
    }

    internal UIItem? Item => m_item ??= Get<UIItem>();
}
