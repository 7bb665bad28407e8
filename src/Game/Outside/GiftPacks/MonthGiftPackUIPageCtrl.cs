using Brimwold.UI;

namespace Brimwold;

/// <summary>The list of the packs, some in each row.</summary>
public sealed class MonthGiftPackUIPageCtrl : Component
{
    public RowList Scroller = null!;

    /// <summary>Of a row.</summary>
    public float CellSize = 110;
    public int RowCount = 3;

    /// <summary>A new record leaves the list where it stands.</summary>
    public void SetData(GiftPackPeriod period, DailyGiftPackData data)
    {
        var packs = data.packs.FindAll(static pack => pack.IsUnlocked());
        Scroller.Show((packs.Count + RowCount - 1) / RowCount, _ => CellSize, (row, node) => node.Get<MonthGiftPackCellCtrl>()!.SetData(period, packs, row * RowCount), keepPlace: true);
    }
}
