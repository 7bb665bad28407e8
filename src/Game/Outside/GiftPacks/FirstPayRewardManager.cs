using Proto.Common;

namespace Brimwold;

/// <summary>The present for the first purchase, as the server told it last.</summary>
public sealed class FirstPayRewardManager : CInstance<FirstPayRewardManager>
{
    bool _isPaid, _isReceived;

    public List<DropItemData> Rewards { get; private set; } = [];

    /// <summary>It waits for the player.</summary>
    public bool CanReceiveFirstPayReward() => _isPaid && !_isReceived;

    public void SetRewards(IEnumerable<RewardDto> rewards) => Rewards = GameUtils.Item.ToDropItemDataList(rewards);
    public void SetServerState(bool paid, bool received) => (_isPaid, _isReceived) = (paid, received);

    /// <summary>The server has confirmed a purchase.</summary>
    public void MarkPaid() => _isPaid = true;
}
