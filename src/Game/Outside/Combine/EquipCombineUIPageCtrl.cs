using Brimwold.UI;

namespace Brimwold;

/// <summary>The list of all equipment, out of which the player chooses what to merge.</summary>
public sealed class EquipCombineUIPageCtrl : Component
{
    public RowList Scroller = null!;
    public float CellSize = 110;
    public int RowCount = 5;

    /// <param name="places">What has been chosen so far.</param>
    public void SetData(List<EquipCombineEntry> entries, EquipCombineParent places, Action<EquipCombineOneCtrl> onClick, bool fromTop) =>
        Scroller.Show((entries.Count + RowCount - 1) / RowCount, _ => CellSize, (row, node) =>
        {
            var cells = node.Get<EquipOneCellCtrl>()!.oneCtrlList;
            for (int i = 0; i < cells.Count; i++)
            {
                int index = row * RowCount + i;
                cells[i].Child.Active = index < entries.Count;
                if (index < entries.Count) Show(cells[i], entries[index], places, onClick);
            }
        }, keepPlace: !fromTop);

    static void Show(EquipCombineOneCtrl cell, EquipCombineEntry entry, EquipCombineParent places, Action<EquipCombineOneCtrl> onClick)
    {
        bool isChoosing = places.Main != null;
        int place = places.GetChooseIndex(entry);
        bool isLocked = place < 0 && (isChoosing ? places.FindPlace(entry) < 0 : !EquipManager.HasNextQuality(entry.EquipId));
        cell.Show(entry);
        cell.ShowChoice(place);
        cell.ShowRed(!isChoosing && entry.CanMerge());
        cell.Lock.Active = isLocked;
        // While nothing is chosen, a tap tells why it is locked.
        cell.CombineButton.Enabled = !(isChoosing && isLocked);
        cell.CombineButton.onClick = () => onClick(cell);
    }
}
