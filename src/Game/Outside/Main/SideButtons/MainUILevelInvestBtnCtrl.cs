/*
 * Opens the level savings, and is shown while their manager allows it. The red mark comes from the
 * player's preferences and is read anew at each refresh.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the savings that grow with the player's level.</summary>
public sealed class MainUILevelInvestBtnCtrl : MainUIButtonBase
{
    public ButtonCtrl LvInvestBtn = null!;
    public RedNodeCtrl RedNode = null!;

    public override void Init()
    {
        Bind(LvInvestBtn, RedNode, LevelInvestManager.Instance.OpenLevelInvestPanel);
        Features.SetPlace(FunctionId.LevelInvest, LvInvestBtn.Node);
    }

    public override bool IsShow() => LevelInvestManager.Instance.CanShow;
    public override bool IsShowRedDot() => PlayerPrefsManager.Instance.GetLevelInvestRedDot();

    public override void OnRefresh(bool shown)
    {
        // Called even when the button is hidden, and before the red mark is read.
        LevelInvestManager.Instance.WatchLevel();
        RedNode.Value = IsShowRedDot() ? 1 : 0;
    }
}
