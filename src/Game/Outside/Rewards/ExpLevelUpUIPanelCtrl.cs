using Brimwold.UI;

namespace Brimwold;

/// <summary>Announces a new level of the player, which it is opened with, and shows what the level brings. The game is paused meanwhile.</summary>
public sealed class ExpLevelUpUIPanelCtrl : UIBase
{
    const float BadgeScale = 1.5f, BadgeTime = .225f, BadgePause = .3f, CellPause = .2f, EndPause = .23f;

    public TapToCloseCtrl ButtonClose = null!;
    public Text TextLevelUp = null!, TextReachLevel = null!, TextLevel = null!;

    /// <summary>The badge with the level.</summary>
    public Node LevelUpItem = null!;
    public Node RewardRoot = null!;
    public RewardItemCtrl RewardOne = null!;

    int _level;

    /// <summary>The next level may be reached while this one is shown.</summary>
    public override bool TakesNext => true;

    public override void OnInit() => ButtonClose.OnClose = CloseSelf;

    public override void OnShow()
    {
        _level = (int)TransferData!;
        // Whatever he does not get to see comes the next time.
        GameDataHub.User.Info.SetLevelUpStartLevel(_level);
        TextLevel.Value = $"{_level}";
        ButtonClose.Show(false);
        GameModules.SetPause(true);
        QevGame.Sound?.PlayUI(Const.Sound.ExpLevelUp, 1);
        StartRoutine(ShowRewards());
    }

    public override void OnLanguageChange()
    {
        TextLevelUp.Value = MultiLanguageAssistant.GetLanguage("LevelUp_Title", _level);
        TextReachLevel.Value = MultiLanguageAssistant.GetLanguage("LevelUp_ReachLevel");
    }

    public override void OnClose()
    {
        GameModules.SetPause(false);
        QevGame.Event.PushEvent(EventType.UILevelup_Close, _level);
        MainUIPopSequence.DecrementPopCounter(MainUIPopSequence.LevelUpKind);
    }

    IEnumerator<Wait> ShowRewards()
    {
        LevelUpItem.LocalScale = new(BadgeScale);
        LevelUpItem.ScaleTo(1, BadgeTime).Unscaled();
        yield return Wait.RealSeconds(BadgePause);
        // A row tells what comes with the step behind its level.
        var rewards = CsvAssistant.GetLevelCsv().GetRowByKey(Math.Max(_level - 1, 1))?.Rewards ?? [];
        yield return Wait.For(StartRoutine(RewardCells.Show(RewardOne, RewardRoot, GameUtils.Item.ToDropItemDataList(rewards), CellPause)));
        yield return Wait.RealSeconds(EndPause);
        ButtonClose.Show(true);
    }
}
