/*
 * Sets up a run on a chapter mission and answers what a revive costs and whether one is left.
 * OnInit picks the mission, then turns the chapter's limited drops into kill thresholds on Run;
 * OnEnterGame marks the chapter data before the base class goes on.
 */
namespace Brimwold;

/// <summary>A chapter, played from the battle page.</summary>
public sealed class MainMissionModeHandler : GameModeHandlerBase
{
    public override bool CollectsGameOverReward() => true;
    public override bool CanRevive() => BattleManager.ReviveUsedCount < Constant.battle_revive_times;
    public override int GetReviveDiamondCost() => Constant.diamond_revive_cost;
    public override int GetReviveCoinCost() => Constant.coin_revive_cost;
    public override bool CanReviveByAd(out AdShowStatus status) => AdsPlatformHelper.TryGetAdStatus(AdPlacement.eRevive, out status);
    public override MainPageType GetMainPageIndex() => MainPageType.eBattle;

    protected override void OnInit()
    {
        var (saved, chapter) = (GameDataHub.Battle.RunData, GameDataHub.User.Chapter);
        // A resumed run takes its mission from the save and leaves Param unread; a new run needs
        // an int there, or the cast throws.
        Prepare(IsResume ? saved.MissionId : (int)Param!);
        chapter.SnapshotDrops();
        var talents = Run.OutsideAttributes!;
        // A drop whose talent is missing counts as none. On resume ShotCount stands for the kills
        // done: with steps of 50 and 60 kills, thresholds 50 and 100 shrink to a single one at 40.
        Run.DropPlan = SpecialDropPlan.Create(
            !talents.MonsterHunter ? [] : IsResume ? saved.DropEquipIds : chapter.SnapshotDropEquipIds,
            !talents.MonsterPredator ? 0 : IsResume ? saved.CoinDropCount : chapter.SnapshotCoinDropCount,
            !talents.MonsterDevourer ? 0 : IsResume ? saved.MeatDropCount : chapter.SnapshotMeatDropCount,
            !talents.MonsterResearcher ? 0 : IsResume ? saved.ScrollDropCount : chapter.SnapshotScrollDropCount,
            IsResume ? GameDataHub.Battle.Counters.ShotCount : 0);
        Tell(Run.MissionId, 0, Run.MissionId < chapter.GetCurrentChapterId());
    }

    protected override void OnEnterGame()
    {
        GameDataHub.User.Chapter.MarkDone();
        base.OnEnterGame();
    }
}
