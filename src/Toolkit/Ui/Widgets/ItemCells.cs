namespace Brimwold;

/// <summary>Cells of items that are emptied, filled anew, switched off or counted in other ways.</summary>
public static class ItemCells
{
    extension(UIItemCtrl cell)
    {
        /// <summary>Before it goes back to its pool.</summary>
        public void OnDeInit()
        {
            cell._binder?.OnDeInit();
            if (cell.Item.Alive()) cell.Item.m_onClick = null;
        }

        public void OnRefresh() => cell._binder?.OnRefresh();

        /// <summary>The same stack so many times.</summary>
        public void SetMultiple(int times)
        {
            if (cell._data != null && cell.Item.Alive()) cell.Item.SetCount(times * cell._data.Count);
        }

        public void SetEnableButton(bool enable)
        {
            if (cell.Item.Alive()) cell.Item.SetEnableButton(enable);
        }
    }

    extension(UIItemBinder binder)
    {
        public void OnDeInit() => binder.Item.OnDeInit();

        public void OnRefresh()
        {
            binder.OnDeInit();
            binder.OnInit();
        }
    }

    extension(UIItem item)
    {
        public void OnDeInit()
        {
            if (item.m_button.Alive()) item.m_button.onClick = null;
        }

        public void SetEnableButton(bool enable)
        {
            if (item.m_button.Alive()) item.m_button.SetEnable(enable);
        }

        public void SetCountShowType(UIItem.CountShowType type) => item._countShowType = type;
    }
}
