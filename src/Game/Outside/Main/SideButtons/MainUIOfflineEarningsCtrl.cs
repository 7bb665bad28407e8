using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>Leads to what the patrol has earned. It stands beside the start button, not in a column.</summary>
public sealed class MainUIOfflineEarningsCtrl : MainUIButtonBase
{
    const string GuideTarget = "MainUIOfflineButton";

    public ButtonCtrl Button_Offline = null!;
    public RedNodeCtrl RedCtrl = null!;

    /// <summary>Never seen: it tells when there is enough for the red dot.</summary>
    public TimeCountDownCtrl ReceiveRedDotTime = null!;

    /// <summary>What flies to it ends here.</summary>
    public Node guideMoveTargetTf = null!;

    readonly EventDelegate _onUpdate;

    public MainUIOfflineEarningsCtrl() => _onUpdate = _ => OnRefresh(Node.Active);

    public override void Init()
    {
        Bind(Button_Offline, RedCtrl, WindowID.OfflineEarningsUIPanel);
        QevGame.Event.AddReceiver(EventType.UIMain_OfflineEarnsButton_Update, _onUpdate);
        GuideManager.Instance.RegisterTarget(GuideTarget, Button_Offline.Node);
    }

    public override void DeInit()
    {
        QevGame.Event.RemoveReceiver(EventType.UIMain_OfflineEarnsButton_Update, _onUpdate);
        GuideManager.Instance.UnregisterTarget(GuideTarget);
    }

    public override bool IsShow() => SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.OfflineEarn);

    public override void OnRefresh(bool shown)
    {
        bool worthALook = HangUpManager.Instance.IsRedDotTime;
        RedCtrl.Value = worthALook ? 1 : 0;
        if (shown && !worthALook) ReceiveRedDotTime.ShowTimeCountDown(HangUpManager.Instance.HangUpTimestamp + Constant.idle_red_time, () => OnRefresh(true));
    }
}
