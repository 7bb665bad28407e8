/*
 * Checks when a feature counts as open, and how its opening is noted and announced.
 * SystemUnlockManager answers from the rule in the function table, from the mask of bits noted for
 * the player and from the switches in the cloud config. SystemUnlockStateManager works in rounds:
 * CheckUnlockConditions looks for what has newly opened, and ProcessUnlocking returns how many
 * features are to be announced. Tests fill the table before they ask, because the rules come from
 * its rows.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class UnlockTests : RecordTest
{
    const FunctionId Feature = FunctionId.Page_Challenge, Announced = FunctionId.MissionBox, Silent = FunctionId.Task;

    static SystemUnlockManager Rules => SystemUnlockManager.Instance;
    static SystemUnlockStateManager States => SystemUnlockStateManager.Instance;

    /// <summary>
    /// Type 1 wants a chapter beyond unlock_lv: with 3, chapter 3 fails even at wave 39999 and
    /// chapter 4 passes. Type 2 is content with chapter 3 once it is marked done, or with a best
    /// wave of 30005 while the player stands in chapter 1. Type 3 compares the wave: in chapter 2,
    /// 20009 fails and 20010 passes, while chapter 3 passes with wave 0. Type 4 stays closed here.
    /// </summary>
    [Theory]
    [InlineData(1, 3, 3, 39999, true, false)]
    [InlineData(1, 3, 4, 0, false, true)]
    [InlineData(2, 3, 3, 0, false, false)]
    [InlineData(2, 3, 3, 0, true, true)]
    [InlineData(2, 3, 4, 0, false, true)]
    [InlineData(2, 3, 1, 30005, false, true)]
    [InlineData(3, 20010, 1, 20010, true, false)]
    [InlineData(3, 20010, 2, 20009, true, false)]
    [InlineData(3, 20010, 2, 20010, true, true)]
    [InlineData(3, 20010, 3, 0, false, true)]
    [InlineData(4, 0, 9, 0, true, false)]
    public void A_feature_opens_by_its_rule(int unlock_type, int unlock_lv, int chapter, int wave, bool entered, bool open)
    {
        Fill(CsvAssistant.GetFunctionCfgCsv(), new { id = (int)Feature, unlock_type, unlock_lv });
        User.Chapter.SetCurrentChapterId(chapter);
        User.Chapter.SetMaxMissionWave(wave);
        if (entered) User.Chapter.MarkDone();
        Assert.Equal(open, Rules.IsFunctionOpen(Feature));
        // Asking whether a feature is open must not note it as unlocked.
        Assert.False(Rules.IsFunctionUnlocked(Feature));
    }

    [Fact]
    public void What_the_server_has_noted_stays_open_whatever_the_rule_says()
    {
        Fill(CsvAssistant.GetFunctionCfgCsv(), new { id = (int)Feature, unlock_type = 1, unlock_lv = 99 });
        // Bit 40 belongs to something else and must survive: marking adds the feature's bit to the
        // mask and does not replace it.
        User.SetSystemUnlockMask(1L << 40);
        Assert.False(Rules.IsTabOpen((int)MainPageType.eChallenge));
        Rules.MarkFunctionUnlocked(Feature);
        Assert.True(Rules.IsTabOpen((int)MainPageType.eChallenge));
        Assert.Equal(1L << 40 | 1L << (int)Feature, User.Info.SystemUnlockMask);
        // The battle tab is open although this test set neither a bit nor a rule for it.
        Assert.True(Rules.IsTabOpen((int)MainPageType.eBattle));
    }

    [Fact]
    public void A_switch_for_all_players_closes_what_the_server_has_noted()
    {
        // Every feature asked for here has its bit set, so a false answer can come only from the
        // config. The third value stays true in both rounds, because these switches do not touch
        // that feature.
        User.SetSystemUnlockMask(long.MaxValue);
        var config = QuarnCloudConfigManager.Instance.config;
        foreach (bool on in new[] { false, true })
        {
            config.daily_mission = config.month_gift = on;
            Assert.Equal((on, on, true), (Rules.IsFunctionOpen(FunctionId.DailyMission), Rules.IsFunctionOpen(FunctionId.DailyPurchase), Rules.IsFunctionOpen(Feature)));
        }
    }

    [Fact]
    public void Its_sign_flies_to_its_button_where_that_stands_or_stood()
    {
        Assert.Equal(default, Features.PlaceOf(Feature));
        var button = new Node("challenges") { Position = new(100, 50, 0) };
        Features.SetPlace(Feature, button);
        button.Position = new(200, 50, 0);
        Assert.Equal(new(200, 50, 0), Features.PlaceOf(Feature));
        button.DestroyNow();
        // While the button lives, its present position counts. Once it is destroyed, the answer is
        // the place noted by SetPlace, (100, 50, 0), and not the last one it moved to.
        Assert.Equal(new(100, 50, 0), Features.PlaceOf(Feature));
    }

    [Fact]
    public void An_open_feature_is_announced_once_and_comes_back_after_a_restart()
    {
        // The three rows share one rule and differ in how they are told: the first has no
        // unlock_show, the other two have it.
        Fill(CsvAssistant.GetFunctionCfgCsv(),
            new { id = (int)Feature, unlock_type = 1, unlock_lv = 1 },
            new { id = (int)Announced, unlock_type = 1, unlock_lv = 1, unlock_show = 1 },
            new { id = (int)Silent, unlock_type = 1, unlock_lv = 1, unlock_show = 1 });
        States.InitUnlockEntries();
        States.CheckUnlockConditions();
        // At the start the chapter is not yet beyond 1, so nothing is announced.
        Assert.Equal(0, States.ProcessUnlocking());

        User.Chapter.SetCurrentChapterId(2);
        States.CheckUnlockConditions();
        // All three rules now pass, yet the count is 1. The feature without unlock_show goes
        // straight into the mask, and Silent is neither counted nor noted although its row asks to
        // be shown.
        Assert.Equal(1, States.ProcessUnlocking());
        // The window notes what it announces, when the player has seen it.
        Assert.Equal(1L << (int)Feature, User.Info.SystemUnlockMask);
        States.CheckUnlockConditions();
        Assert.Equal(0, States.ProcessUnlocking());

        // Somebody who left before the window came sees it next time.
        States.RefreshUnlockStates();
        States.CheckUnlockConditions();
        Assert.Equal(1, States.ProcessUnlocking());
    }
}
