/*
 * Opens the gift packs from a button whose red dot follows MonthGiftPackManager. Init binds the
 * button and listens for changes of the packs; each change runs OnRefresh again, which sets dot
 * and jump together. DeInit must follow Init, or the dispatcher keeps calling this object.
 */
using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>Leads to the gift packs.</summary>
public sealed class MainUIMonthGiftCtrl : MainUIButtonBase
{
    public ButtonCtrl ShowBtn = null!;
    public RedNodeCtrl redNode = null!;

    /// <summary>The icon jumps while something is free.</summary>
    public Animator redAnim = null!;

    public override void Init()
    {
        Bind(ShowBtn, redNode, WindowID.MonthGiftPackagePanel);
        Features.SetPlace(FunctionId.DailyPurchase, ShowBtn.Node);
        QevGame.Event.AddReceiver(EventType.RefreshMonthGiftPackageRedDto, OnPacksChanged);
    }

    public override void DeInit() => QevGame.Event.RemoveReceiver(EventType.RefreshMonthGiftPackageRedDto, OnPacksChanged);

    /// <summary>
    /// Without a connection the button stays hidden, even when the daily purchase is open.
    /// </summary>
    public override bool IsShow() => NetworkManager.IsNetConnect && MonthGiftPackManager.IsDailyPurchaseOpen();
    public override bool IsShowRedDot() => MonthGiftPackManager.Instance.IsMainRedDot();
    public override void OnRefresh(bool shown) => ShowRed(redNode, redAnim, IsShowRedDot());

    void OnPacksChanged(Event evt) => OnRefresh(Node.Active);
}
