namespace Brimwold;

/// <summary>The materials that raise equipment, as far as the player has them.</summary>
public sealed class EquipScrollCtrl : Component
{
    public Node GridRoot = null!;
    public RewardItemCtrl CopyItem = null!;

    readonly List<RewardItemCtrl> _cells = [];

    /// <returns>False, and nothing is shown, when he has none.</returns>
    public bool Refresh()
    {
        var items = EquipManager.Instance.GetScrollItems();
        Node.Active = items.Count > 0;
        while (_cells.Count < items.Count)
        {
            var cell = CopyItem.Node.Copy(GridRoot).Get<RewardItemCtrl>()!;
            cell.OnClickAction = RewardItemCtrl.ShowInfo;
            _cells.Add(cell);
        }
        for (int i = 0; i < _cells.Count; i++)
        {
            _cells[i].Node.Active = i < items.Count;
            if (i < items.Count) _cells[i].SetData(items[i]);
        }
        return items.Count > 0;
    }
}
