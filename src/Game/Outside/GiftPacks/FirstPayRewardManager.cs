using Proto.Common;

namespace Brimwold;

/// <summary>The present for the first purchase, as the server told it last.</summary>
public sealed class FirstPayRewardManager : CInstance<FirstPayRewardManager>
{
    /// <summary>Length of the time that its button shows, which begins anew when it is over. 0: it shows none.</summary>
    public int countdownSeconds;

    bool _isPaid, _isReceived, _hasServerInfo;

    public List<DropItemData> Rewards { get; private set; } = [];
    public bool HasRewards => Rewards.Count > 0;

    public bool IsFunctionOpen() => SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.Page_Shop)
        && SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.FirstPayReward) && _hasServerInfo && !_isReceived;

    /// <summary>It waits for the player.</summary>
    public bool CanReceiveFirstPayReward() => _isPaid && !_isReceived;

    public void SetRewards(IEnumerable<RewardDto> rewards) => Rewards = GameUtils.Item.ToDropItemDataList(rewards);

    public void SetServerState(bool paid, bool received)
    {
        (_isPaid, _isReceived, _hasServerInfo) = (paid, received, true);
        NotifyChanged();
    }

    /// <summary>The player has bought something.</summary>
    public void MarkPaid()
    {
        if (!_hasServerInfo) return;
        _isPaid = true;
        NotifyChanged();
    }

    public void ForgetAccount() => (_isPaid, _isReceived, _hasServerInfo) = (false, false, false);

    /// <summary>Stores when the time began, so nobody may ask in every frame.</summary>
    public long GetRemainingCountdown()
    {
        if (!_hasServerInfo || _isPaid || _isReceived) return 0;
        long start = PlayerPrefsManager.Instance.GetFirstPayRewardCountdown(), now = Utils.GetLocalTime();
        if (now >= start && now - start < countdownSeconds) return start + countdownSeconds - now;
        PlayerPrefsManager.Instance.SetFirstPayRewardCountdown(now);
        return countdownSeconds;
    }

    public void RequestShopReceiveFirstPayGift(Action? onSuccess) => NetworkManager.RequestShopReceiveFirstPayGift(answer =>
    {
        QevGame.UI.ShowCommonRewardDtos(answer.CommonData?.Reward);
        _isReceived = answer.IsReceiveFirstPayGift;
        onSuccess?.Invoke();
        NotifyChanged();
    }, null);

    static void NotifyChanged()
    {
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
        QevGame.Event.PushEvent(EventType.MainFirstPayRewardIconUpdate);
    }
}
