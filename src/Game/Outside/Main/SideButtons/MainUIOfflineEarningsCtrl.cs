using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to what the patrol has earned. It stands beside the start button, not in a column.</summary>
public sealed class MainUIOfflineEarningsCtrl : MainUIButtonBase
{
    const string GuideTarget = "MainUIOfflineButton";

    public ButtonCtrl Button_Offline = null!;
    public RedNodeCtrl RedCtrl = null!;

    /// <summary>What flies to it ends here.</summary>
    public Node guideMoveTargetTf = null!;

    public override void Init()
    {
        Bind(Button_Offline, RedCtrl, WindowID.OfflineEarningsUIPanel);
        GuideManager.Instance.RegisterTarget(GuideTarget, Button_Offline.Node);
    }

    public override void DeInit() => GuideManager.Instance.UnregisterTarget(GuideTarget);
    public override bool IsShow() => SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.OfflineEarn);
}
