namespace Brimwold;

/// <summary>A gold mission. Its monsters are as strong as the player: whoever grows earns more, and fights as hard as before.</summary>
/// <param name="fixedMissionId">0 to draw one.</param>
public sealed class DailyMissionModeHandler(DailyConfigRow config, int fixedMissionId) : GameModeHandlerBase
{
    /// <summary>More gold for each chapter that was won.</summary>
    const float GoldPerChapter = .1f;

    /// <summary>Share of the hero's health that the monsters have as their attack.</summary>
    const float AttackPerHp = .025f;

    public override bool CollectsGameOverReward() => true;
    public override bool CanRevive() => true;
    public override int GetReviveDiamondCost() => Constant.diamond_revive_cost;
    public override int GetReviveCoinCost() => Constant.coin_revive_cost;
    public override bool CanReviveByDiamond() => false;
    public override bool CanReviveByCoin() => false;

    public override bool CanReviveByAd(out AdShowStatus status)
    {
        status = AdShowStatus.eNone;
        return true;
    }

    public override MainPageType GetMainPageIndex() => MainPageType.eBattle;

    protected override void OnInit()
    {
        Prepare(fixedMissionId > 0 ? fixedMissionId : ((DailyMissionItemData)Param!).GetRandomMissionId());
        Run.SetDailyEntry(config.ID, Run.MissionId);
        int chapter = GameDataHub.User.Chapter.GetCurrentChapterId();
        var outside = Run.OutsideAttributes!;
        if (chapter > 1) outside.Attributes.Add(new(Stat.GoldPlusRate, (chapter - 1) * GoldPerChapter));
        var hero = AttributeSet.CreateForEntity(outside.PlayerEntity.ID, outside.Attributes);
        Run.RuleConfig = new() { ApRate = hero.GetMaxHp() * AttackPerHp, MaxHpRate = hero.GetAp() };
        hero.Recycle();
        Tell(chapter, 0, false);
    }
}
