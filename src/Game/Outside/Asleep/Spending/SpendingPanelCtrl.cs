/*
 * Lists the tiers of a spending event and sends the player to the shop. Subclasses supply Event;
 * OnShow closes the panel unless the event runs, and otherwise starts the countdown and gives
 * Scroller the rows. OnLanguageChange renews the total and the visible rows.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>The presents of an event for spending, and what is still missing for each.</summary>
public abstract class SpendingPanelCtrl : UIBase
{
    public float CellSize = 110;
    public RowList Scroller = null!;
    public ButtonCtrl CloseBtn = null!, CloseMask = null!;
    public Text TotalText = null!;
    public TimeCountDownCtrl TimeCtrl = null!;

    protected abstract SpendingEvent? Event { get; }

    public override void OnInit() => CloseMask.onClick = CloseBtn.onClick = CloseSelf;

    public override void OnShow()
    {
        if (Event is not { IsRunning: true } running)
        {
            CloseSelf();
            return;
        }
        TimeCtrl.ShowTimeCountDown(running.EndTimeStamp);
        // The rows keep reading the event that ran on showing, even if Event gives another one
        // later.
        Scroller.Show(running.ItemList.Count, _ => CellSize, (i, row) => row.Get<SpendingTierCtrl>()!.SetData(running.ItemList[i], JumpToShop));
    }

    public override void OnLanguageChange()
    {
        TotalText.Value = Event?.Total ?? "";
        Scroller.RefreshVisible();
    }

    public override void OnClose() => QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);

    void JumpToShop()
    {
        // Checked before closing, so that the panel stays when the shop cannot be opened.
        if (Event == null || !MainUIPopSequence.CheckOpenWithTip(FunctionId.Page_Shop)) return;
        CloseSelf();
        QevGame.Event.PushEvent(EventType.GotoShop, Event.ShopSection);
    }
}
