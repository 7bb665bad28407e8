using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the prizes for spent diamonds.</summary>
public sealed class AccumulateGemsMainUICtrl : MainUIButtonBase
{
    public ButtonCtrl ShowBtn = null!;
    public RedNodeCtrl RedCtrl = null!;

    public override void Init() => Bind(ShowBtn, RedCtrl, WindowID.AccumulateGemsPanel);
    public override bool IsShow() => false;
}
