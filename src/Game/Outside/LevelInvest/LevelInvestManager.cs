using Proto.GrowthFund;

namespace Brimwold;

/// <summary>The level savings: bought once, they pay at certain levels, also at those that the player has behind him.</summary>
public sealed class LevelInvestManager : CInstance<LevelInvestManager>
{
    const int ShopId = 5001;

    /// <summary>Bit n: reward n is claimed.</summary>
    ulong _rewardLog;

    /// <summary>The player's when the server told last.</summary>
    int _level;

    /// <summary>Null until the server has told it.</summary>
    public bool? IsBought { get; private set; }

    /// <summary>First what can be claimed, then what is still to be reached, then the rest, as it was when the server told last.</summary>
    public List<LevelInvestRewardData> Rewards { get; private set; } =
        [.. CsvAssistant.GetGrowthFundCsv().GetTable().Select(row => new LevelInvestRewardData(row.ID, row.Level, [.. row.Rewards.Select(item => new DropItemData(item[0], item[1]))]))];

    /// <summary>Null when the shop does not have it.</summary>
    public static ShopRow? Product => CsvAssistant.GetShopCsv().GetRowByKey(ShopId);

    /// <summary>There is something left in it.</summary>
    public bool CanShow => SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.LevelInvest) && Rewards.Exists(reward => !IsRewardReceived(reward));

    public bool IsRewardReceived(LevelInvestRewardData reward) => (_rewardLog >> reward.ID & 1) != 0;

    /// <param name="fund">Null: nothing is new.</param>
    public void UpdateByDto(GrowthFundDto? fund)
    {
        if (fund == null) return;
        (IsBought, _rewardLog) = (fund.IsBuy, fund.Log);
        OnChanged();
    }

    public void ForgetAccount()
    {
        (IsBought, _rewardLog) = (null, 0);
        PlayerPrefsManager.Instance.SetLevelInvestRedDot(false);
    }

    /// <summary>Asks the server when a level has come that pays: by itself it would tell at the next login only.</summary>
    public void WatchLevel()
    {
        if (IsBought == true && Rewards.Exists(reward => reward.IsReached && reward.Level > _level)) RefreshServerData(force: false);
    }

    /// <summary>The server has confirmed a purchase.</summary>
    public void OnSold(int shopId)
    {
        if (shopId != ShopId) return;
        IsBought = true;
        OnChanged();
    }

    /// <summary>Whether it worked comes to <see cref="OnSold"/>.</summary>
    public static void TryPurchaseLevelInvest()
    {
        if (Product is { } product) ShopTill.Buy(product, EIAPTYpe.LevelInvest, static _ => { });
    }

    /// <summary>Nothing follows when the server does not answer; what is known stays.</summary>
    /// <param name="force">The player waits.</param>
    public static void RefreshServerData(Action? callBack = null, bool force = true) => NetworkManager.RequestGrowthFundGetInfo(answer =>
    {
        Instance.UpdateByDto(answer.GrowthFundDto);
        callBack?.Invoke();
    }, static error => GLog.LogError("GrowthFund: {0}", error), force);

    public static void TryGetReward(LevelInvestRewardData reward, Action onSuccess, Action<PBErrorMsg> onFail) => NetworkManager.RequestGrowthFundReceiveReward((uint)reward.ID, answer =>
    {
        Instance.UpdateByDto(answer.GrowthFundDto);
        QevGame.UI.ShowCommonRewardDtos(answer.CommonData?.Reward);
        onSuccess();
    }, onFail);

    /// <summary>With what the server says now, which may come later than the window.</summary>
    public void OpenLevelInvestPanel()
    {
        if (IsBought == null)
        {
            RefreshServerData(Open);
            return;
        }
        Open();
        RefreshServerData();
    }

    void Open()
    {
        if (IsBought == false) PlayerPrefsManager.Instance.SetLevelInvestRedDot(false);
        QevGame.UI.OpenUI(WindowID.LevelInvestPanel);
    }

    void OnChanged()
    {
        _level = GameDataHub.User.Info.Level;
        Rewards = [.. Rewards.OrderBy(IsRewardReceived).ThenBy(static reward => !reward.IsReached).ThenBy(static reward => reward.Level)];
        // Tells the buttons, too.
        if (IsBought == true) PlayerPrefsManager.Instance.SetLevelInvestRedDot(Rewards.Exists(reward => reward.IsReached && !IsRewardReceived(reward)));
        QevGame.Event.PushEvent(EventType.LevelInvest_RefreshTasks);
    }
}
