/*
 * Offers a limited gift of one kind while LimitGiftManager has one showing for LimitType. The
 * manager is asked again on refresh and on tap, so no gift is kept here. When the countdown ends,
 * MainUIIcon_Refresh is pushed.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to an offer that closes soon; each kind has a button of its own.</summary>
public sealed class MainUILimitGiftCtrl : MainUIButtonBase
{
    public LimitGiftTrigger LimitType;
    public ButtonCtrl ShowBtn = null!;
    public TimeCountDownCtrl CountDownCtrl = null!;
    public Animator JumpAnim = null!;

    public override void Init() => ShowBtn.onClick = () =>
    {
        // The gift may have gone since the last refresh; then a tap does nothing.
        if (LimitGiftManager.Instance.TryGetShowing(LimitType, out var gift)) QevGame.UI.OpenUI(WindowID.LimitGiftPackagePanel, gift);
    };

    public override bool IsShow() => LimitGiftManager.Instance.TryGetShowing(LimitType, out _);

    public override void OnRefresh(bool shown)
    {
        if (!shown || !LimitGiftManager.Instance.TryGetShowing(LimitType, out var gift)) return;
        CountDownCtrl.ShowTimeCountDown(gift.EndTime, static () => QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh));
        JumpAnim.Play("MainIconJump", restart: false);
    }
}
