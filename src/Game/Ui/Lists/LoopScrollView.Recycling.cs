using System.Numerics;

namespace Brimwold.UI;

public partial class LoopScrollView
{
    /// <summary>A record is shown by the cell at its number modulo their count, so a scroll by a line binds one line anew.</summary>
    readonly List<Node> _cells = [];

    /// <summary>Cells of the records before, for the next ones.</summary>
    readonly Stack<Node> _spare = [];

    /// <summary>The first record that has a cell.</summary>
    int _first;

    /// <summary>A view on lines of this height touches one more than it can hold.</summary>
    int CellsNeeded => Math.Min(_dataList.Count, ((int)MathF.Ceiling(_viewSize.Y / LineHeight) + 1) * _columnCount);

    void OnScrollValueChanged(Vector2 position) => ShowSeen();

    /// <summary>The list follows every move by itself. Whoever brings other records to the old place in one go tells it.</summary>
    public void ShowSeen()
    {
        // While cells are still being made, those that are there stay where they are.
        if (_columnCount == 0 || _createRoutine is { IsOver: false }) return;
        // The window may have got higher, or lower: then a short list would scroll into nothing.
        _viewSize = Node.Box!.Size;
        _content.Height = Length;
        if (_cells.Count == 0) return;
        for (int i = _cells.Count; i < CellsNeeded; i++) CreateItem(i);
        int line = Math.Max(0, (int)((_content.AnchoredPosition.Y - TopPadding) / LineHeight));
        _first = Math.Min(line * _columnCount, _dataList.Count - _cells.Count);
        for (int record = _first; record < _first + _cells.Count; record++) Bind(_cells[record % _cells.Count], record);
    }

    void Bind(Node cell, int record)
    {
        var render = cell.Get<ItemRender>()!;
        if (render.Index == record) return;
        Place(cell, record);
        render.UpdateData(_dataList[record]);
        if (bUpdateWear) render.UpdateWearUI();
        render.Index = record;
    }
}
