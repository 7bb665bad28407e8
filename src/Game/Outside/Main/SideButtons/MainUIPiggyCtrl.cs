using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the piggy bank.</summary>
public sealed class MainUIPiggyCtrl : MainUIButtonBase
{
    public ButtonCtrl PiggyBtn = null!;
    public RedNodeCtrl RedCtrl = null!;

    public override void Init() => Bind(PiggyBtn, RedCtrl, WindowID.PiggyPurchasePanel);
    public override bool IsShow() => false;
}
