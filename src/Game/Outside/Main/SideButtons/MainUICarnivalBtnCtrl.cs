using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the seven days of tasks and prizes.</summary>
public sealed class MainUICarnivalBtnCtrl : MainUIButtonBase
{
    public ButtonCtrl CarnivalBtn = null!;
    public RedNodeCtrl RedNode = null!;

    public override void Init() => Bind(CarnivalBtn, RedNode, WindowID.CarnivalPanel);
    public override bool IsShow() => false;
}
