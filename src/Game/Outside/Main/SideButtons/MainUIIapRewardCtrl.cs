using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the thanks for purchases.</summary>
public sealed class MainUIIapRewardCtrl : MainUIButtonBase
{
    public Color WarningColor;
    public ButtonCtrl ShowBtn = null!;
    public RedNodeCtrl RedCtrl = null!;

    public override void Init() => Bind(ShowBtn, RedCtrl, WindowID.IAPRewardPanel);
    public override bool IsShow() => false;
}
