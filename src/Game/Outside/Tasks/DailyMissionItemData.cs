using Proto.Mission;

namespace Brimwold;

/// <summary>One of the daily missions, as it stands today.</summary>
public sealed class DailyMissionItemData(DailyConfigRow config)
{
    const int GoldMission = 1;

    public DailyConfigRow Config { get; } = config;

    /// <summary>Left today: plays that can be bought, and plays.</summary>
    public int BuyCount { get; private set; }
    public int ChallengeCount { get; private set; }

    /// <summary>When the counts begin anew, and when a closed mission opens; Unix seconds, 0 for neither.</summary>
    public long RefreshTime { get; private set; }
    public long OpenTime { get; private set; }

    public int CostLifeValue { get; private set; }
    public int BuyCostDiamonds { get; private set; }

    public bool IsUnlocked => Config.MissionType != GoldMission || SystemUnlockManager.Instance.IsFunctionUnlocked(FunctionId.DailyMission_Gold);
    public bool CanPlay => IsUnlocked && OpenTime < 1 && ChallengeCount > 0;

    public void Update(DailyPlayDto play)
    {
        (BuyCount, ChallengeCount) = ((int)play.BuyCnt, (int)play.ChallengeCnt);
        (RefreshTime, OpenTime) = ((long)play.RefreshTime, (long)play.OpenTime);
        (CostLifeValue, BuyCostDiamonds) = ((int)play.ConfigCostLifeValue, (int)play.ConfgBuyCostDiamonds);
    }
}
