using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to an offer that closes soon; each kind has a button of its own.</summary>
public sealed class MainUILimitGiftCtrl : MainUIButtonBase
{
    public int LimitType;
    public Color WarningColor;
    public ButtonCtrl ShowBtn = null!;
    public RedNodeCtrl RedCtrl = null!;

    public override void Init() => Bind(ShowBtn, RedCtrl, WindowID.LimitGiftPackagePanel);
    public override bool IsShow() => false;
}
