using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the tasks, which this edition keeps to itself.</summary>
public sealed class MainUITaskCtrl : MainUIButtonBase
{
    public ButtonCtrl TaskBtn = null!;
    public RedNodeCtrl RedCtrl = null!;

    public override void Init()
    {
        Bind(TaskBtn, RedCtrl, WindowID.GameAchievementPanel);
        TaskBtn.onClick = GameTaskEntry.OpenGameAchievementPanel;
    }

    public override bool IsShow() => false;
}
