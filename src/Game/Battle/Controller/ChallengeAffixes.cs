namespace Brimwold;

/// <summary>The challenge that is played, and the rules of the run.</summary>
public sealed class ChallengeAffixes : BattleModuleBase
{
    /// <summary>0 outside of challenges.</summary>
    public int ChallengeId { get; private set; }
    public int ChallengeLevel { get; private set; }
    public challengeRow? ChallengeRow { get; private set; }
    public BattleRuleConfig RuleConfig { get; private set; } = new();

    public void SetChallenge(int challengeId)
    {
        ChallengeId = challengeId;
        ChallengeRow = CsvAssistant.GetchallengeCsv().GetRowByKey(challengeId);
        ChallengeLevel = ChallengeRow?.Level ?? ChallengeLevel;
    }

    /// <param name="config">Null for a run without rules of its own.</param>
    public void SetRuleConfig(BattleRuleConfig? config)
    {
        RuleConfig = config ?? new();
        RuleConfig.ApplyRunModifiers();
    }
}
