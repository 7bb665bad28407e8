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
        while (_cells.Count < items.Count) _cells.Add(CopyItem.Node.Copy(GridRoot).Get<RewardItemCtrl>()!);
        RewardCells.Fill(_cells, items);
        return items.Count > 0;
    }
}
