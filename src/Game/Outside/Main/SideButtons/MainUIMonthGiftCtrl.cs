using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the packs of the month.</summary>
public sealed class MainUIMonthGiftCtrl : MainUIButtonBase
{
    public ButtonCtrl ShowBtn = null!;
    public RedNodeCtrl redNode = null!;

    public override void Init() => Bind(ShowBtn, redNode, WindowID.MonthGiftPackagePanel);
    public override bool IsShow() => false;
}
