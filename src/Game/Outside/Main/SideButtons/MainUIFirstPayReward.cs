using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the gift for the first purchase.</summary>
public sealed class MainUIFirstPayReward : MainUIButtonBase
{
    public ButtonCtrl ShowBtn = null!;
    public RedNodeCtrl RedCtrl = null!;

    public override void Init() => Bind(ShowBtn, RedCtrl, WindowID.FirstPayRewardPanel);
    public override bool IsShow() => false;
}
