namespace Brimwold;

/// <summary>Harder runs of the chapters.</summary>
public static class Challenge
{
    const int NeedsChapter = 1, NeedsChallenge = 2;

    static ChapterProgressData Progress => GameDataHub.User.Chapter;

    /// <summary>False also for an id that does not exist.</summary>
    public static bool IsFinished(int challengeId) => Progress.IsChallengePassed(challengeId);
    public static bool IsRewardReceived(int challengeId) => Progress.IsChallengeRewardTaken(challengeId);

    /// <summary>The player has won it, and has still to open its chest.</summary>
    public static bool HasChest(int challengeId) => IsFinished(challengeId) && !IsRewardReceived(challengeId);

    /// <summary>One that is open still has it for the player: each reward comes once.</summary>
    public static bool CanBring(int itemId) => CsvAssistant.GetchallengeCsv().GetTable().Exists(row =>
        IsUnlock(row.ChallengeID) && !IsRewardReceived(row.ChallengeID) && RewardRules.GetRewards(row.Reward).Exists(reward => reward.DropId == itemId));

    public static bool IsUnlock(int challengeId)
    {
        var unlock = CsvAssistant.GetchallengeCsv().GetRowByKey(challengeId)?.unlock;
        switch (unlock)
        {
            case [NeedsChallenge, var id]: return IsFinished(id);
            case [NeedsChapter, var chapter]: return chapter < Progress.GetCurrentChapterId();
            default:
                GLog.LogError("BrimwoldOutside.Challenge.IsUnlock[id:{0}] type[{1}] error.", challengeId, unlock?.FirstOrDefault());
                return false;
        }
    }
}
