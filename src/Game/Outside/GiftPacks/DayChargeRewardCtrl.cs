namespace Brimwold;

/// <summary>The thanks for days with a purchase, beside the packs.</summary>
public sealed class DayChargeRewardCtrl : Component
{
    /// <summary>The pattern of a reward, and where they stand.</summary>
    public DayChargeRewardItemOneCtrl RewardOne = null!;
    public Node RewardBoxConntent = null!;

    public void SetData(DailyGiftPackData data)
    {
        RewardOne.Node.Active = false;
        foreach (var old in RewardBoxConntent.Children.ToArray())
            if (old != RewardOne.Node) GameTools.DestroyGameObject(old);
        foreach (var reward in data.chargeRewards)
        {
            var row = RewardOne.Node.Copy(RewardBoxConntent);
            row.Active = true;
            row.Get<DayChargeRewardItemOneCtrl>()!.SetData(reward);
        }
    }
}
