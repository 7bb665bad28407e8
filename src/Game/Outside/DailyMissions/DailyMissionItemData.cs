using Proto.Mission;

namespace Brimwold;

/// <summary>One of the daily missions, as it stands today.</summary>
/// <param name="config">Null for the place at the end of the list where others will be.</param>
public sealed class DailyMissionItemData(DailyConfigRow? config)
{
    public const int GoldMission = 1;

    public DailyConfigRow? Config { get; } = config;

    /// <summary>Left today: plays that can be bought, and plays.</summary>
    public int BuyCount { get; private set; }
    public int ChallengeCount { get; private set; }

    /// <summary>When the counts begin anew, and when a closed mission opens; Unix seconds, 0 for neither.</summary>
    public long RefreshTime { get; private set; }
    public long OpenTime { get; private set; }

    public int CostLifeValue { get; private set; }
    public int BuyCostDiamonds { get; private set; }

    public bool IsUnlocked => Config?.MissionType != GoldMission || SystemUnlockManager.Instance.IsFunctionUnlocked(FunctionId.DailyMission_Gold);

    /// <summary>The server alone opens it, whatever the clock says.</summary>
    public bool IsClosed => OpenTime > 0;
    public bool CanPlay => IsUnlocked && !IsClosed && ChallengeCount > 0;

    public void Update(DailyPlayDto play)
    {
        (BuyCount, ChallengeCount) = ((int)play.BuyCnt, (int)play.ChallengeCnt);
        (RefreshTime, OpenTime) = ((long)play.RefreshTime, (long)play.OpenTime);
        (CostLifeValue, BuyCostDiamonds) = ((int)play.ConfigCostLifeValue, (int)play.ConfgBuyCostDiamonds);
    }

    /// <summary>One of its missions; 0 when it has none.</summary>
    public int GetRandomMissionId() => Config?.DailyMissionID is { Length: > 0 } missions ? missions[Rand.Int(0, missions.Length)] : 0;

    /// <summary>When that time has come, the server is asked what the new day brings.</summary>
    public string GetResetTimeText()
    {
        if (RefreshTime < 1) return "";
        if (RefreshTime <= GameUtils.TimeMgr.FakeServeUTC) DailyMissionManager.Instance.RequestMissionInfo();
        return MultiLanguageAssistant.GetLanguage(Config!.ResetTimeLanguageId, FormatCountdown(RefreshTime));
    }

    public string GetLockText() => IsClosed ? MultiLanguageAssistant.GetLanguage(300, FormatCountdown(OpenTime)) : "";
    public string GetChallengeCountText() => MultiLanguageAssistant.GetLanguage(296, ChallengeCount);
    public string GetBuyCountText() => MultiLanguageAssistant.GetLanguage(297, BuyCount);
    public string GetStartButtonText() => MultiLanguageAssistant.GetMultiLanguageById(Config!.startBtnLanguageId);
    public string GetDescText() => MultiLanguageAssistant.GetMultiLanguageById(Config!.DescLanguageId);

    /// <summary>Without whole days.</summary>
    static string FormatCountdown(long until) => $@"{TimeSpan.FromSeconds(Math.Max(until - GameUtils.TimeMgr.FakeServeUTC, 0)):hh\:mm\:ss}";
}
