using System.Numerics;

namespace Brimwold.UI;

public partial class LoopScrollView
{
    // All cells are in one of the two: from the top while the list goes on, from the bottom while it goes back.
    readonly Queue<Node> m_itemQueue = [], m_reverseQueue = [];
    float m_lastPos;

    void OnScrollValueChanged(Vector2 position)
    {
        if (ScrollType != SCROLL_TYPE.SCROLL_TYPE_Vertical) return;
        float now = m_content.AnchoredPosition.Y;
        bool goesOn = now >= m_lastPos;
        m_lastPos = now;
        UpdateVisibleRows(now, goesOn);
    }

    /// <param name="scrolled">How far the content has gone up.</param>
    void UpdateVisibleRows(float scrolled, bool goesOn)
    {
        float top = scrolled - Math.Max(0, TopPadding - m_viewSize.Y);
        int row = (int)(top / LineHeight);
        if (top < 0 || row == m_curRow) return;
        // Pulled over its end, or too short to scroll.
        if (scrolled + m_viewSize.Y > m_content.Height) return;
        if (TopPadding + BottomPadding + LineHeight * Rows(m_dataList.Count) <= m_viewSize.Y) return;
        if (goesOn) RecycleForward(row, scrolled);
        else RecycleBackward(row);
    }

    void RecycleForward(int row, float scrolled)
    {
        if (m_itemQueue.Count == 0) Turn(m_reverseQueue, m_itemQueue);
        if (m_nextIndex >= m_dataList.Count) return;
        for (int step = Math.Abs(row - m_curRow); step > 0 && m_nextIndex < m_dataList.Count; step--) MoveRowDown(scrolled);
        if (m_nextIndex >= m_dataList.Count) GLog.Log("LoopScrollView *** 滚动到底部了");
        m_curRow = row;
    }

    void MoveRowDown(float scrolled)
    {
        for (int i = 0; i < m_columnCount && m_nextIndex < m_dataList.Count; i++)
        {
            float top = m_itemQueue.Peek().Box!.AnchoredPosition.Y - m_content.Pad.Top;
            if (Math.Abs(top - LineHeight) > scrolled)
            {
                // The first row is still seen.
                if (MathF.Ceiling(m_viewSize.Y / LineHeight) >= Rows(m_cellCount)) AddItemRow();
                return;
            }
            Rebind(m_itemQueue, m_nextIndex);
            m_nextIndex++;
        }
    }

    void RecycleBackward(int row)
    {
        if (m_reverseQueue.Count == 0) Turn(m_itemQueue, m_reverseQueue);
        if (m_curRow <= row) return;
        for (int step = m_curRow - row; step > 0 && m_nextIndex > m_cellCount; step--) MoveRowUp();
        m_curRow = row;
    }

    void MoveRowUp()
    {
        // The last row may have fewer cells.
        int cells = m_nextIndex % m_columnCount;
        if (cells == 0) cells = m_columnCount;
        for (; cells > 0 && m_nextIndex > m_cellCount; cells--)
        {
            m_nextIndex--;
            int record = m_nextIndex - m_cellCount;
            m_reverseQueue.Peek().Name = $"item_{record}";
            Rebind(m_reverseQueue, record);
        }
    }

    void AddItemRow()
    {
        for (int i = 0; i < m_columnCount && m_nextIndex < m_dataList.Count; i++) CreateItem(m_nextIndex++);
        m_cellCount = m_itemQueue.Count;
    }

    /// <summary>The first cell of the queue becomes its last one, with another record.</summary>
    void Rebind(Queue<Node> queue, int record)
    {
        var cell = queue.Dequeue();
        queue.Enqueue(cell);
        Place(cell, record);
        var render = cell.Get<ItemRender>()!;
        render.UpdateData(m_dataList[record]);
        if (bUpdateWear) render.UpdateWearUI();
        render.Index = record;
    }

    static void Turn(Queue<Node> from, Queue<Node> into)
    {
        foreach (var cell in from.Reverse()) into.Enqueue(cell);
        from.Clear();
    }
}
