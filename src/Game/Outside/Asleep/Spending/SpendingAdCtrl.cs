/*
 * Advertises a spending event and leads to its panel. Subclasses supply Event, which may be null
 * and may change between showing and tapping, so each method checks it for itself. OnShow chooses
 * between the countdown and the dates, OnLanguageChange writes the dates, and the jump button asks
 * again whether the event runs.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Announces an event for spending, and leads to it.</summary>
public abstract class SpendingAdCtrl : UIBase
{
    public ButtonCtrl CloseBtn = null!, JumpBtn = null!;
    public ButtonCtrl? CloseMask;

    /// <summary>The days from which to which it runs.</summary>
    public Node? TimeBar;
    public Text StartTime = null!, EndTime = null!;

    /// <summary>In place of them when it belongs to no season.</summary>
    public TimeCountDownCtrl? TimeCountDown;

    protected abstract SpendingEvent? Event { get; }

    public override void OnInit()
    {
        CloseBtn.onClick = CloseSelf;
        if (CloseMask != null) CloseMask.onClick = CloseSelf;
        JumpBtn.onClick = OnJumpBtnClick;
    }

    public override void OnShow()
    {
        if (TimeCountDown == null) return;
        // Also true when there is no event at all; the countdown is then given 0 as its end.
        bool counts = Event is not { ActivityID: not 0 };
        TimeCountDown.Node.Active = counts;
        GameTools.SetActiveSafe(TimeBar, !counts);
        if (counts) TimeCountDown.ShowTimeCountDown(Event?.EndTimeStamp ?? 0);
    }

    public override void OnLanguageChange()
    {
        if (Event == null) return;
        StartTime.Value = LanguageManager.Instance.FormatDate(Event.StartTimeStamp);
        EndTime.Value = LanguageManager.Instance.FormatDate(Event.EndTimeStamp);
    }

    public override void OnClose() => QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);

    void OnJumpBtnClick()
    {
        CloseSelf();
        // Without an event or an end the tap only closes the window; an event that is over brings
        // a tip instead of its panel.
        if (Event is not { EndTimeStamp: not 0 } known) return;
        if (known.IsRunning) QevGame.UI.TryOpenPopDelayFirst(UILayerMode.eMain, known.GetPanelWindowId());
        else GameUtils.Tips.ShowTipsInfo(MultiLanguageAssistant.GetLanguage("IAPReward_Warning"), TipsLogType.eInfo);
    }
}
