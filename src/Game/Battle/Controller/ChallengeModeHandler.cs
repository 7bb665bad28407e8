/*
 * Sets up challenge runs and prices their revivals. OnInit finds the challenge row, prepares its
 * mission and merges the row's rule types into one config for the run record. Revivals are limited
 * by count, and each price depends on how many were used.
 */
namespace Brimwold;

/// <summary>A chapter with rules that make it harder.</summary>
public sealed class ChallengeModeHandler : GameModeHandlerBase
{
    public override bool CollectsGameOverReward() => false;
    public override bool CanRevive() => BattleManager.ReviveUsedCount < Constant.diamond_revive_challenge_times;
    public override int GetReviveDiamondCost() => GetPrice(Constant.diamond_revive_challenge_cost);
    public override int GetReviveCoinCost() => GetPrice(Constant.coin_revive_challenge);

    public override bool CanReviveByAd(out AdShowStatus status)
    {
        status = AdShowStatus.eNone;
        return false;
    }

    public override MainPageType GetMainPageIndex() => MainPageType.eChallenge;

    protected override void OnInit()
    {
        // On resuming, GameModeManager passes the mission id as Param, so the challenge id has to
        // come from the saved run.
        int id = IsResume ? GameDataHub.Battle.RunData.ChallengeId : (int)Param!;
        var row = CsvAssistant.GetchallengeCsv().GetRowByKey(id)!;
        Prepare(row.MissionID);
        Run.ChallengeId = id;
        Run.RuleConfig = row.challengeList
            .Select(type => BattleRuleConfig.Parse(CsvAssistant.GetchallengeTypeCsv().GetRowByKey(type)!.Param))
            .Aggregate(new BattleRuleConfig(), BattleRuleConfig.Merge);
        Tell(id, row.Level, Challenge.IsFinished(id));
    }

    static int GetPrice(int[] prices)
    {
        const int never = 9999;
        int used = BattleManager.ReviveUsedCount;
        // With prices 30 and 60, the second revival costs 60; a third finds no price, logs an
        // error and gets 9999.
        if (used < prices.Length) return prices[used];
        GLog.LogError("ReviveTime Error:UsedCount:{0} TotalCount :{1}", used, prices.Length);
        return never;
    }
}
