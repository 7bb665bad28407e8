/*
 * Shared button for spending events: a subclass only supplies Event, which may be null. It is
 * shown while the event runs, and the end of the countdown pushes MainUIIcon_Refresh.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to an event for spending.</summary>
public abstract class MainUISpendingCtrl : MainUIButtonBase
{
    public ButtonCtrl ShowBtn = null!;
    public RedNodeCtrl RedCtrl = null!;
    public TimeCountDownCtrl CountDownCtrl = null!;

    protected abstract SpendingEvent? Event { get; }

    public override void Init() => Bind(ShowBtn, RedCtrl, () =>
    {
        if (Event != null) QevGame.UI.OpenUI(Event.GetPanelWindowId());
    });

    public override bool IsShow() => Event is { IsRunning: true };
    public override bool IsShowRedDot() => Event is { HasRedDot: true };

    public override void OnRefresh(bool shown)
    {
        if (!shown) return;
        RedCtrl.Value = IsShowRedDot() ? 1 : 0;
        // Here shown must imply that Event is not null, as IsShow ensures; the mark only quiets
        // the compiler.
        CountDownCtrl.ShowTimeCountDown(Event!.EndTimeStamp, static () => QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh));
    }
}
