/*
 * Plays short battles through the game's static managers and reads what is left of them, either in
 * the result window or in a run resumed after a restart. Open lays a result made by the test over
 * a battle already entered and returns the window's content. The resume tests save, restart, call
 * ResumeBattle and only then EnterGame. They share that static state, so the "Game" collection
 * keeps them from running in parallel.
 */
namespace Brimwold.Game.Tests;

/// <summary>What a run came to, on the screen and after a restart.</summary>
[Collection("Game")]
public sealed class ResultTests : BattleTest
{
    public ResultTests() => GameTemplates.Register();

    static bool IsLeaving => QevGame.UI.TryGetUI(WindowID.TransitionUI, out _);

    /// <summary>
    /// The content is looked up only after the given steps, as the first child of ContentRoot. A
    /// small number of steps catches the window before it is done.
    /// </summary>
    static GameOverUIContentBase Open(GameOverResult result, int steps = 300)
    {
        Steps(60);
        QevGame.UI.OpenUI(WindowID.InGameGameOver, result);
        QevGame.UI.TryGetUI(WindowID.InGameGameOver, out var window);
        Steps(steps);
        return ((GameOverUICtrl)window!).ContentRoot.Children[0].Get<GameOverUIContentBase>()!;
    }

    [Theory]
    [InlineData(GameMode.MainMission, 1, true)]
    [InlineData(GameMode.Challenge, 11, false)]
    public void The_back_key_leads_home_only_from_a_chapter(GameMode mode, int id, bool leads)
    {
        GameDataHub.Mode.SetMode(mode, id, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
        Open(new(), steps: 6);
        // He still means the battle.
        QevGame.UI.HandleBackButton();
        Input.KeyDown(Key.Pad0);
        Steps(2);
        // The key is let go so that the KeyDown further down is a new press.
        Input.KeyUp(Key.Pad0);
        Assert.False(IsLeaving);
        // Nobody has to wait until all of it lies there.
        Steps(30);
        // From here the modes differ: the back key leaves from MainMission but not from Challenge,
        // where it takes the key press after it.
        QevGame.UI.HandleBackButton();
        Assert.Equal(leads, IsLeaving);
        Input.KeyDown(Key.Pad0);
        Steps(2);
        Assert.True(IsLeaving);
    }

    /// <summary>
    /// 95 seconds are 60 + 35, hence 01:35. FinishRewardItems come first, with a corner text that
    /// differs between defeat and victory, then DropRewards without one. AllRewards holds 20 + 40 =
    /// 60 of item 2 and adds no cell. In the third row the time stays hidden although IsNewRecord
    /// is set.
    /// </summary>
    [Theory]
    [InlineData(false, true, true, "01:35", "2 半薪, 5 半薪, 2, 3010101")]
    [InlineData(false, false, true, "01:35", "2 半薪, 5 半薪, 2, 3010101")]
    [InlineData(true, true, false, "", "2 本章薪水, 5 本章薪水, 2, 3010101")]
    public void A_record_counts_only_in_defeat_and_the_gift_of_the_mission_comes_first(bool won, bool record, bool timed, string time, string loot)
    {
        Enter();
        var content = Open(new()
        {
            Finish = won, SurviveSeconds = 95, IsNewRecord = record, AllRewards = [new(2, 60)],
            FinishRewardItems = [new(2, 20), new(5, 30)], DropRewards = [new(2, 40), new(3010101, 1)],
        });
        Assert.Equal((timed && record, timed), (content.NewRecordRoot.Active, content.BestRoot.Active));
        if (timed) Assert.Equal((time, true), (content.Text_Time.Value, content.TextBestRecord.Value.Contains(time)));
        var cells = content.rewardLayoutGroup!.Children.Where(cell => cell.Active).Select(cell => cell.Get<RewardItemCtrl>()!);
        Assert.Equal(loot, string.Join(", ", cells.Select(cell => $"{cell.RewardData!.DropId} {(cell.CornerText!.Node.Active ? cell.CornerText.Value : "")}".TrimEnd())));
    }

    [Fact]
    public void No_record_is_told_where_nobody_keeps_one()
    {
        GameDataHub.User.Chapter.SetCurrentChapterId(2);
        Enter();
        Assert.False(Open(new()).BestRoot.Active);
    }

    /// <summary>
    /// Each row opens the same empty result, so the figure follows from the monster id given to
    /// TakeDamage. With 0 nobody is named and m11001 appears; 11003 gives m11003; 30022 gives the
    /// figure bull with the id as its skin.
    /// </summary>
    [Theory]
    [InlineData(0, false, "m11001", null)]
    [InlineData(11003, true, "m11003", null)]
    [InlineData(30022, true, "bull", "30022")]
    public void Beside_a_hero_who_has_fallen_stands_who_hit_him_last(int monster, bool named, string figure, string? skin)
    {
        Enter();
        Steps(10);
        BattleManager.PlayerState!.TakeDamage(5, monster, DamageSource.Bullet);
        var content = Open(new());
        Assert.Equal((named, figure, skin), (content.CulpritSign.Active, content.Culprit.Figure, content.Culprit.Skin));
    }

    [Fact]
    public void Nothing_goes_on_in_a_result_that_was_closed_early()
    {
        Enter();
        Steps(60);
        QevGame.UI.OpenUI(WindowID.InGameGameOver, new GameOverResult { Finish = true, AllRewards = [new(2, 60)], DropRewards = [.. Enumerable.Repeat(new ItemData(2, 5), 12)] });
        Steps(120);
        // Closed after 120 steps, where Open waits 300. The steps that follow let whatever is
        // still pending run, and log its error if it touches a closed cell.
        QevGame.UI.CloseAllUI();
        Steps(300);
        Assert.DoesNotContain(Errors, static error => error.Contains(nameof(RewardItemCtrl)));
    }

    /// <summary>In the first chapter nobody can get up.</summary>
    [Fact]
    public void Who_has_fallen_in_three_runs_of_a_chapter_is_offered_help_and_nobody_who_has_gone_home()
    {
        // No gift may show before any of the nine runs, only after the last. So three defeats in
        // chapter 1 do not count, nor do three early exits in chapter 2, and two real defeats
        // there are one too few.
        foreach (var (chapter, leaves) in ((int, bool)[])[(1, false), (1, false), (1, false), (2, true), (2, true), (2, true), (2, false), (2, false), (2, false)])
        {
            Assert.False(LimitGiftManager.Instance.TryShowValidGift());
            GameDataHub.User.Chapter.SetCurrentChapterId(chapter);
            Enter(chapter);
            BattleManager.GameOver(false, leaves);
            BattleManager.GameFinish();
        }
        Assert.True(LimitGiftManager.Instance.TryShowValidGift());
    }

    /// <summary>The wave with which it goes on no longer brings the one who left it.</summary>
    [Fact]
    public void A_chest_that_was_not_open_when_the_run_was_cut_off_is_opened_once_when_it_goes_on()
    {
        const int elite = 20003;
        Enter();
        Steps(60);
        BattleManager.SpawnEntityDrops(elite, new(0, 0, 30), isBoss: false);
        BattleManager.SaveBattleCounters();
        Assert.True(GoesOnWithChest());
        // Cut off again before he has taken what is in it.
        Assert.True(GoesOnWithChest());
        // The test does not save again, so closing the window and the steps after it must be
        // enough for the chest to be gone from the resumed run.
        QevGame.UI.CloseUI(WindowID.InGameLottery);
        Steps(120);
        Assert.False(GoesOnWithChest());

        bool GoesOnWithChest()
        {
            Restart();
            GameDataHub.Mode.ResumeBattle();
            GameDataHub.Mode.Handler!.EnterGame();
            Steps(240);
            return QevGame.UI.TryGetUI(WindowID.InGameLottery, out _);
        }
    }

    [Fact]
    public void A_run_that_was_cut_off_goes_on_with_all_it_had()
    {
        Enter();
        Steps(10);
        var hero = BattleManager.PlayerState!;
        // A level is gained only when ExpNeeded is exceeded, so 3 more leaves experience on the
        // new level to compare, and a skill choice still owed.
        hero.AddExp(hero.ExpNeeded + 3);
        hero.TakeDamage(50, 0, DamageSource.Bullet);
        BattleManager.RewardState!.AddGold(70, false, true);
        BattleManager.RewardState.AddSpecialDrop(31);
        BattleManager.NotifyEntityDead(10001, 7, default);
        var had = Had();
        BattleManager.SaveBattleCounters();
        Restart();
        Assert.True(Battle.CanResumeBattle);
        GameDataHub.Mode.ResumeBattle();
        GameDataHub.Mode.Handler!.EnterGame();
        Steps(10);
        Assert.Equal(had, Had());
        // He had not yet chosen what his new level gives him.
        Steps(120);
        Assert.True(QevGame.UI.TryGetUI(WindowID.InGameSkillLearn, out var choice));
        choice.CloseSelf();
        BattleManager.GameOver(false, false);
        Steps(2);
        Assert.Contains(GameDataHub.Mode.GameOverResult.DropRewards, item => item.ItemId == 31);
        // Once lost, the run can no longer be resumed.
        Assert.False(Battle.CanResumeBattle);

        static (int, int, float, int, int) Had() =>
            (BattleManager.PlayerState!.Level, (int)BattleManager.PlayerState.Exp, BattleManager.PlayerState.Hp, BattleManager.RewardState!.GetGold(), BattleManager.KillCount);
    }
}
