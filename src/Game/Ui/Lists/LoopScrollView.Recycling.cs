using System.Numerics;

namespace Brimwold.UI;

public partial class LoopScrollView
{
    /// <summary>A record is shown by the cell at its number modulo their count, so a scroll by a line binds one line anew.</summary>
    readonly List<Node> m_cells = [];

    /// <summary>The first record that has a cell.</summary>
    int m_first;

    /// <summary>A view on lines of this height touches one more than it can hold.</summary>
    int CellsNeeded => Math.Min(m_dataList.Count, ((int)MathF.Ceiling(m_viewSize.Y / LineHeight) + 1) * m_columnCount);

    void OnScrollValueChanged(Vector2 position)
    {
        // While cells are still being made, those that are there stay where they are.
        if (m_cells.Count == 0 || m_cells.Count < CellsNeeded) return;
        int line = Math.Max(0, (int)((m_content.AnchoredPosition.Y - TopPadding) / LineHeight));
        m_first = Math.Min(line * m_columnCount, m_dataList.Count - m_cells.Count);
        for (int record = m_first; record < m_first + m_cells.Count; record++) Bind(m_cells[record % m_cells.Count], record);
    }

    void Bind(Node cell, int record)
    {
        var render = cell.Get<ItemRender>()!;
        if (render.Index == record) return;
        Place(cell, record);
        render.UpdateData(m_dataList[record]);
        if (bUpdateWear) render.UpdateWearUI();
        render.Index = record;
    }
}
