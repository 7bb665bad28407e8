namespace Brimwold;

/// <summary>Thanks for what the player pays; each season has a window of its own.</summary>
public sealed class IAPRewardPanelCtrl : SpendingPanelCtrl
{
    protected override SpendingEvent? Event => IAPRewardManager.Instance.Data;
}
