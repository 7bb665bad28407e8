/*
 * Fills one row from a flat list of packs, beginning at first, and hides the items past its end:
 * with 7 packs and first at 6, only the leftmost item shows.
 */
namespace Brimwold;

/// <summary>A row of packs.</summary>
public sealed class MonthGiftPackCellCtrl : Component
{
    public List<MonthGiftPackItemCtrl> ItemCtrlList = [];

    /// <param name="first">The pack at the left.</param>
    public void SetData(GiftPackPeriod period, IReadOnlyList<GiftPackDayData> packs, int first)
    {
        for (int i = 0; i < ItemCtrlList.Count; i++)
        {
            ItemCtrlList[i].Node.Active = first + i < packs.Count;
            if (first + i < packs.Count) ItemCtrlList[i].SetData(period, packs[first + i]);
        }
    }
}
