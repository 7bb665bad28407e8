/*
 * Keeps a red dot for achievements on a button that IsShow always hides. Init and DeInit add and
 * remove the same receiver, which reads the dot from PlayerPrefsManager.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the tasks, which this edition keeps to itself.</summary>
public sealed class MainUITaskCtrl : MainUIButtonBase
{
    public ButtonCtrl TaskBtn = null!;
    public RedNodeCtrl RedCtrl = null!;

    public override void Init()
    {
        Bind(TaskBtn, RedCtrl, GameTaskEntry.OpenGameAchievementPanel);
        QevGame.Event.AddReceiver(EventType.MainTaskIcon_RefreshRedDot, OnRedDot);
        // The event tells only of later changes, so the first state is set here.
        ShowRedDot();
    }

    public override void DeInit() => QevGame.Event.RemoveReceiver(EventType.MainTaskIcon_RefreshRedDot, OnRedDot);
    public override bool IsShow() => false;

    void OnRedDot(EventDispatcher.Event evt) => ShowRedDot();
    void ShowRedDot() => RedCtrl.Value = PlayerPrefsManager.Instance.GetAchievementRedDot() ? 1 : 0;
}
