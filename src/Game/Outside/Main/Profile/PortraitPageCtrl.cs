namespace Brimwold;

/// <summary>All portraits, or all frames.</summary>
public sealed class PortraitPageCtrl : Component
{
    /// <summary>Height of a row, and how many stand in it.</summary>
    public float CellSize;
    public int RowCount;

    /// <summary>The pattern of the rows.</summary>
    public PortraitOneCellCtrl PortraitItemCtrl = null!;

    readonly List<PortraitItemCtrl> _items = [];

    public void SetData(PortraitType kind, IEnumerable<int> ids, Action<PortraitType, int> onSelect)
    {
        foreach (var line in ids.Chunk(RowCount))
        {
            var row = PortraitItemCtrl.Node.Copy(PortraitItemCtrl.Node.Parent!);
            (row.Active, row.Box!.Height) = (true, CellSize);
            var cells = row.Get<PortraitOneCellCtrl>()!.ItemCtrlList;
            for (int i = 0; i < cells.Count; i++)
            {
                if (i < line.Length)
                {
                    int id = line[i];
                    cells[i].Init(kind, id, () => onSelect(kind, id));
                    _items.Add(cells[i]);
                }
                // Its place stays empty, so that the others stand below those of the rows above.
                else foreach (var part in cells[i].Node.Children) part.Active = false;
            }
        }
    }

    public void CellViewSelected(int id)
    {
        foreach (var item in _items) item.SelectedChanged(item.Id == id);
    }
}
