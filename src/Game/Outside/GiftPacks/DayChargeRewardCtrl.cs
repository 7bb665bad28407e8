namespace Brimwold;

/// <summary>The thanks for days with a purchase, beside the packs.</summary>
public sealed class DayChargeRewardCtrl : Component
{
    /// <summary>The pattern of a reward, and where they stand.</summary>
    public DayChargeRewardItemOneCtrl RewardOne = null!;
    public Node RewardBoxConntent = null!;

    public void SetData(DailyGiftPackData data)
    {
        RewardCells.Clear(RewardOne.Node, RewardBoxConntent);
        foreach (var reward in data.chargeRewards)
        {
            var row = RewardOne.Node.Copy(RewardBoxConntent);
            row.Active = true;
            row.Get<DayChargeRewardItemOneCtrl>()!.SetData(reward);
        }
    }
}
