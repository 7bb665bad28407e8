namespace Brimwold;

/// <summary>The common pop-up under an id of its own, for what costs something.</summary>
public sealed class PopCostConfirmPanel : PopCommonUIPanelCtrl;
