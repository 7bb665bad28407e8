using Brimwold.UI;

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

    extension(ItemRender cell)
    {
        /// <summary>For a cell that is found again by an id.</summary>
        public void Init(string uniqueId, int index, object data, Action<object>? click)
        {
            cell.UpdateData(uniqueId, data, index);
            cell.OnClickEvent = click;
        }

        // What it draws stays as it is.
        public void UpdateData(object data, int index) => (cell.Data, cell.Index) = (data, index);
        public void UpdateData(string uniqueId, object data) => (cell.UniqueId, cell.Data) = (uniqueId, data);
        public void UpdateData(string uniqueId, object data, int index) => (cell.UniqueId, cell.Data, cell.Index) = (uniqueId, data, index);
    }
}
