/*
 * Checks three parts of the game's screens: the hero's figure, a challenge cell and the quality
 * settings. They run on the game's loaded data; a test sets a state, then looks at which animation
 * plays, which nodes are active or which setting is in force.
 */
namespace Brimwold.Game.Tests;

public sealed class SmallCellTests : WidgetTest
{
    public SmallCellTests()
    {
        // Loading comes first and Logged starts empty after it, so what loading logs is not held
        // against a test.
        DataCenter.Instance.LoadAll();
        Logged = [];
    }

    [Theory]
    [InlineData(1, "Skin_Revolver", "Show_Revolver")]
    [InlineData(5, "Skin_Bat", "Show_Bat")]
    [InlineData(99, "Skin_Default", "Idle")]
    public void The_hero_shows_what_he_wears_and_then_stands_still(int skin, string dress, string shown)
    {
        var rig = new Rig { Figure = "hero" };
        var hero = Make<AvatarPlayer>(rig);
        hero.PlayIdle();
        // Skin 99 falls back to the default dress, and PlayShow then leaves him at Idle.
        hero.SetSkin(skin);
        hero.PlayShow();
        Assert.Equal((dress, shown), (rig.Skin, rig.Playing()!.Name));
        Steps(180);
        Assert.Equal("Idle", rig.Playing()!.Name);
        Assert.Empty(Errors);
    }

    [Fact]
    public void He_attacks_while_his_legs_walk_on_and_falls_as_a_whole()
    {
        var rig = new Rig { Figure = "hero" };
        var hero = Make<AvatarPlayer>(rig);
        int attacks = 0;
        hero.SetSkin(1);
        hero.SetMoving(true, playAnimation: true);
        hero.PlayAttack(() => attacks++);
        Steps(60);
        // The walk plays at 2 beside the attack; death plays at 0 and must leave nothing at 2.
        Assert.Equal((1, "Move_Down"), (attacks, rig.Playing(2)!.Name));
        hero.PlayDead();
        Assert.Equal(("Death", null), (rig.Playing(0)!.Name, rig.Playing(2)));
    }

    [Theory]
    [InlineData(false, false, "m_lockNode")]
    [InlineData(true, false, "m_finishNode boxNodeEpic")]
    [InlineData(true, true, "m_finishNode m_finishText")]
    public void A_challenge_is_locked_or_has_a_reward_or_is_done(bool passed, bool taken, string shown)
    {
        // The mask sets bits 1 to 3 and leaves bit 0 clear. The progress is written before
        // SetData, which decides what the cell shows.
        const int hardest = 13, chapter = 1, allLevels = 0b1110;
        var progress = GameDataHub.User.Chapter;
        if (passed)
        {
            progress.ChallengeRecords[chapter] = allLevels;
            progress.SetCurrentChapterId(chapter + 1);
        }
        if (taken) progress.ChallengeRewardLogs[chapter] = allLevels;
        var cell = Make<MainChallengeItemCtrl>("MainChallenge");
        cell.SetData(hardest);
        Node[] marks = [cell.m_lockNode, cell.m_finishNode, cell.m_finishText.Node, cell.boxNodeNormal, cell.boxNodeEpic];
        // The names are joined in the order of marks, so a match also shows that the other marks
        // are off.
        Assert.Equal(shown, string.Join(' ', marks.Where(mark => mark.Active).Select(mark => mark.Name)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Settings_mark_what_is_chosen_among_all_that_can_be()
    {
        var quality = QualityManager.Instance;
        var list = Assets.Load<Template>("UI/Window/SettingUIPanel")!.Create().GetBelow<MainSettingQualityCtrl>()!;
        list.Init();
        // A second Init must not add the options again, which the count below would show.
        list.Init();
        int[] all = [.. quality.GetSupportQualityList()];
        var options = list.ItemRoot.AllBelow<MainSettingQualityItemCtrl>();
        Assert.Equal(all.Length, options.Count);
        // Needs at least two supported levels: with one, FindIndex gives -1 and the next line
        // fails. The options stand in the same order as the levels.
        int other = Array.FindIndex(all, level => level != quality.GetCurrentQuality());
        options[other].Get<ButtonCtrl>()!.Click();
        Steps(3);
        Assert.Equal(all[other], quality.GetCurrentQuality());
        Assert.Same(options[other], Assert.Single(options, option => option.SelectBG!.Active));
    }
}
