using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the savings that grow with the player's level.</summary>
public sealed class MainUILevelInvestBtnCtrl : MainUIButtonBase
{
    public ButtonCtrl LvInvestBtn = null!;
    public RedNodeCtrl RedNode = null!;

    public override void Init() => Bind(LvInvestBtn, RedNode, WindowID.LevelInvestPanel);
    public override bool IsShow() => false;
}
