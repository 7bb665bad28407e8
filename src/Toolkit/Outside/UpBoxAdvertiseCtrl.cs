namespace Brimwold;

/// <summary>Leads to the box with better odds, or to that of the month.</summary>
public sealed class UpBoxAdvertiseCtrl : UpBoxAdsBase
{
    protected override string Section =>
        ActivityId == Const.ActivityID.MonthlyUpBoxID ? ShopSectionData.MonthlyEquipUpBox.Key : ShopSectionData.EquipUpBox.Key;
}
