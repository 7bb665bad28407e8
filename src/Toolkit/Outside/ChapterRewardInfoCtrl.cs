using System.Numerics;

namespace Brimwold;

/// <summary>The items that a chapter gives, in one row.</summary>
public sealed class ChapterRewardInfoCtrl : Component
{
    public Node m_child = null!;
    public Grid m_grid = null!;

    public void Show(bool shown) => m_child.Active = shown;
    public void SetPosition(Vector3 position) => Node.Position = position;

    /// <param name="cells">Has a pattern for <see cref="RewardItemCtrl"/>.</param>
    public void SetData(List<int> items, LocalEngineObjctPool cells)
    {
        foreach (int id in items)
        {
            var cell = cells.DeQueue<RewardItemCtrl>();
            cell.SetData(id, 1);
            GameTools.SetParentNormal(cell.Node, m_grid.Node);
        }
        m_grid.Columns = items.Count;
    }
}
