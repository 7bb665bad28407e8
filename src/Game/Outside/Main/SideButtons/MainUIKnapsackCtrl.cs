using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the bag.</summary>
public sealed class MainUIKnapsackCtrl : MainUIButtonBase
{
    public ButtonCtrl KnapsackButton = null!;
    public RedNodeCtrl RedCtrl = null!;

    public override void Init() => Bind(KnapsackButton, RedCtrl, WindowID.KnapsackPanel);
    public override bool IsShow() => true;
}
