namespace Brimwold;

/// <summary>What a player gets who has bought something on so many days.</summary>
/// <param name="received">The rewards that he has had already.</param>
/// <param name="days">On which he has bought something.</param>
public sealed class DailyChargeRewardData(DailyChargeRewardRow row, IEnumerable<uint> received, uint days)
{
    public readonly DailyChargeRewardRow tableRow = row;
    public readonly bool isGetReward = received.Any(id => id == row.ID);

    /// <summary>It waits for him.</summary>
    public bool catIsGetReward => !isGetReward && days >= tableRow.Need_Times;

    public DropItemData GetReward => new(tableRow.Rewards[0][0], tableRow.Rewards[0][1]);
}
