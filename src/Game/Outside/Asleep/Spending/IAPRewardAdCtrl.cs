namespace Brimwold;

/// <summary>Announces the thanks for what the player pays; each season has a window of its own.</summary>
public sealed class IAPRewardAdCtrl : SpendingAdCtrl
{
    protected override SpendingEvent? Event => IAPRewardManager.Instance.Data;
}
