/*
 * Supplies what is particular to diamonds in a spending event: the translated total, the shop
 * section to jump to and the window.
 */
namespace Brimwold;

/// <summary>Counts diamonds.</summary>
public sealed class AccumulateGemsData : SpendingEvent
{
    public int CurrentTotalGems { get; set; }

    public override string Total => MultiLanguageAssistant.GetLanguage("AccumulateGemsPanel_CostGemsDesc", CurrentTotalGems);
    public override string ShopSection => ShopSectionData.DiamondBox_CN.Key;
    public override WindowID GetPanelWindowId() => WindowID.AccumulateGemsPanel;
}
