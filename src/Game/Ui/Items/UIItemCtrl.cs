namespace Brimwold;

/// <summary>
/// A cell of a list of items. It is filled with <see cref="SetData"/>, reacts from <see cref="OnInit"/> on, and is emptied with
/// <see cref="OnDeInit"/> before it goes back to its pool.
/// </summary>
public sealed class UIItemCtrl : Component
{
    public UIItem? m_item;

    /// <summary>Hears the cell, its stack and what came with it.</summary>
    public event Action<UIItemCtrl, ItemData, object?>? onClick;

    ItemData? _data;
    UIItemBinder? _binder;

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

    public void OnDeInit()
    {
        _binder?.OnDeInit();
        if (Item.Alive()) Item.m_onClick = null;
    }

    public void OnRefresh() => _binder?.OnRefresh();

    /// <summary>The same stack so many times.</summary>
    public void SetMultiple(int times)
    {
        if (_data != null && Item.Alive()) Item.SetCount(times * _data.Count);
    }

    public void SetEnableButton(bool enable)
    {
        if (Item.Alive()) Item.SetEnableButton(enable);
    }

    UIItem? Item => m_item ??= Get<UIItem>();
}
