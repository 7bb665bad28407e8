/*
 * Opens the windows for choosing skills and for chests in a running battle, acts on them as a
 * player would, and checks what was learned, what was won and whether the battle goes on.
 * OpenChoice and OpenChest queue the occasion and step until the window is there, since it does
 * not open within the call. While a window blocks the battle Time.Scale is 0; AssertGoesOn checks
 * that it is back at 1 with no blocking panel left. The step counts between the actions let the
 * windows' animations run.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>What stops the battle so that the player chooses or wins skills, with the real windows.</summary>
[Collection("Game")]
public sealed class ChoiceTests : BattleTest
{
    const int SmallChest = 151, Chest = 152, LargeChest = 153;

    public ChoiceTests()
    {
        // The seed makes the offered cards and prizes repeatable from run to run.
        Rand.Seed(1);
        GameTemplates.Register();
        Enter();
        Steps(120);
    }

    static SkillLearnManager Skills => BattleManager.SkillLearn!;

    [Fact]
    public void Only_the_first_choice_counts_and_none_before_the_cards_lie_there()
    {
        var window = OpenChoice();
        int learned = Skills.GetLearnHistory().Count;
        // The window has only just opened, so this choice must come to nothing.
        window.ChooseSkill(0);
        Steps(10);
        Assert.Equal(learned, Skills.GetLearnHistory().Count);
        Steps(30);
        Assert.Equal(0, Time.Scale);
        // Both choices fall into the same step, before the window can close, so the window itself
        // has to turn the second one away.
        window.ChooseSkill(1);
        window.ChooseSkill(0);
        Assert.Equal(learned + 1, Skills.GetLearnHistory().Count);
        Steps(60);
        AssertGoesOn(window);
    }

    /// <summary>The level is reached while the gift is on its way, while the bar fills, and while the level is celebrated.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(80)]
    [InlineData(92)]
    public void The_gift_of_a_talent_takes_the_place_of_no_level(int steps)
    {
        int choices = 0;
        // Counts the choices that are really offered; if gift and level were merged into one, the
        // level would still be right but this count would stay at 1.
        BattleManager.BattleListener.Add(BattleEvent.LevelUpSkillLearn, _ => choices++);
        BattleManager.PlayerState!.SetInvincible(10);
        // No crystals are picked up, so the only experience is what the test gives.
        ItemWorld.World.Paused = true;
        BattleManager.AddStartLevelUp();
        for (int i = 0; i < steps; i++) FightStep();
        BattleManager.PlayerState.AddExp(BattleManager.PlayerState.ExpNeeded + 1);
        Fight(5);
        // One level was gained, from 1 to 2, but there are two choices: one for the gift and one
        // for the level.
        Assert.Equal((2, 2), (BattleManager.PlayerState.Level, choices));
    }

    /// <summary>Or the player would choose anew, and the wave begin without the skill.</summary>
    [Fact]
    public void A_choice_that_was_made_outlives_a_kill()
    {
        var window = OpenChoice();
        Steps(40);
        // Cards that merely lie there leave no trace in the record; only a choice that was made is
        // kept.
        Assert.Empty(GameDataHub.Battle.PlayerRecord.SkillIds);
        window.ChooseSkill(0);
        Steps(90);
        // The record is read while the battle is still running, so the skill has been noted
        // without anybody leaving the battle in good order.
        Assert.Equal(Skills.GetLearnHistory(), GameDataHub.Battle.PlayerRecord.SkillIds);
        Assert.Single(GameDataHub.Battle.PlayerRecord.SkillIds);
    }

    [Fact]
    public void Other_skills_can_be_asked_for_as_often_as_the_hero_may()
    {
        // Set before the window opens, so that its refresh button appears from the start.
        BattleManager.OutsideAttributes!.ReselectCount = 2;
        var window = OpenChoice();
        Steps(40);
        for (int left = 2; left > 0; left--)
        {
            Assert.True(window.RefreshButton.Node.ActiveInTree);
            window.RefreshButton.Click();
            // New cards need time to lie down before the button can be tried again.
            Steps(40);
        }
        Assert.False(window.RefreshButton.Node.ActiveInTree);
        Assert.Equal(2, Skills.ReselectCount);
    }

    /// <summary>He has the scattergun alone.</summary>
    /// <param name="evolves">Groups of weapons, whatever the supply evolves in the game.</param>
    [Theory]
    [InlineData(11021, new[] { 14 }, "10", "摇篮收音机", false)]
    [InlineData(11021, new[] { 1, 35 }, "10", "值夜霰弹枪", true)]
    [InlineData(11021, new[] { 34, 2 }, "01", "热可可", false)]
    [InlineData(11021, new[] { 4 }, "00", null, false)]
    [InlineData(10011, null, "10", "浓咖啡", false)]
    public void A_card_names_what_evolves_with_it_and_ticks_off_what_he_has(int id, int[]? evolves, string hints, string? name, bool owned)
    {
        // Null leaves the row of the table as it is. Otherwise the groups are put in together with
        // matching icons, so 1 and 35 become w01 and w35.
        if (evolves != null)
        {
            var supply = CsvAssistant.GetSupplyCsv().GetRowByKey(id)!;
            (supply.EvoWeaponSkillId, supply.EvoIcon) = (evolves, [.. evolves.Select(group => $"w{group:00}")]);
        }
        var card = OpenChoice().SkillItemArray[0];
        card.Show(id);
        // One digit for each hint, 1 when it is shown. With groups 34 and 2 the result is 01, so a
        // hint keeps its own place when the one before it is hidden.
        Assert.Equal(hints, string.Concat(card.hintCtrls.Select(hint => hint.Node.ActiveInTree ? 1 : 0)));
        Assert.Equal(name != null, card.EnhancedReqParentRect.Active);
        if (name == null) return;
        // The name is on the second line of the text; the tick may be on any of the hints.
        Assert.Equal((name, owned), (card.Text_EnhancedReq.Value.Split('\n')[1], card.hintCtrls.Exists(hint => hint.owned.ActiveInTree)));
    }

    [Fact]
    public void A_card_names_nobody_who_cannot_come_any_more()
    {
        const int gun = 10011, cocoa = 10021, ball = 10101, coffee = 11011, lens = 11061, vest = 11081;
        var card = OpenChoice().SkillItemArray[0];
        Assert.Equal((true, true, true), (Names(ball), Names(vest), Names(coffee)));
        // All places are taken: by neither ball nor vest, but by cocoa and lens.
        foreach (int id in new[] { cocoa, 10031, 10051, 10061, 10071, coffee, 11021, 11031, 11051, lens, 11071 }) Skills.LearnSkill(id);
        // Ball and vest would need a place that is no longer free, while the next levels of cocoa
        // and lens need none.
        Assert.Equal((false, false, true, true), (Names(ball), Names(vest), Names(cocoa + 1), Names(lens + 1)));
        Assert.True(Names(coffee + 1));
        // With the gun already evolved, coffee has nothing left to bring about, so its card must
        // fall silent.
        Skills.LearnSkill(Skills.GetWeaponGroupOf(gun)!.FirstEvolved!.ID);
        Assert.False(Names(coffee + 1));

        bool Names(int id)
        {
            card.Show(id);
            return card.EnhancedReqParentRect.Active;
        }
    }

    /// <summary>
    /// There are six places, and what he holds plus what he still lacks of the pair must fit. With
    /// one of the two and 5 held, the other is the sixth; with neither and 5 held, the second would
    /// be the seventh.
    /// </summary>
    [Theory]
    [InlineData(true, 5, true)]
    [InlineData(true, 6, false)]
    [InlineData(false, 4, true)]
    [InlineData(false, 5, false)]
    public void The_supply_of_a_pair_names_it_while_there_is_room_for_both(bool hasOne, int held, bool names)
    {
        const int first = 10121, supply = 11041;
        // He holds his gun from the start.
        foreach (int id in ((int[])[hasOne ? first : 10021, 10031, 10051, 10061, 10071]).Take(held - 1)) Skills.LearnSkill(id);
        var card = OpenChoice().SkillItemArray[0];
        card.Show(supply);
        Assert.Equal(names, card.EnhancedReqParentRect.Active);
    }

    /// <summary>On a slow machine the light is still on its way to a prize when it is sent to the next one.</summary>
    [Theory]
    [InlineData(1, 8, 60)]
    [InlineData(3, 12, 60)]
    [InlineData(3, 16, 20)]
    [InlineData(5, 22, 60)]
    public void A_chest_is_won_in_the_end(int prizes, int seconds, int rate)
    {
        var window = OpenChest(prizes);
        window.ButtonStart.Click();
        // The limit is in seconds of the game, whatever the rate: 16 seconds at 20 steps each are
        // 320 steps of .05.
        for (int i = 0; i < seconds * rate && !window.SlotResult.Node.Active; i++) App.Step(1f / rate);
        Assert.True(window.SlotResult.Node.Active);
        Take(window);
        AssertGoesOn(window);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_leaves_the_battle_meanwhile_finds_the_next_one_as_new(bool choosing)
    {
        UIBase window = choosing ? OpenChoice() : OpenChest(3);
        // The battle is left while the window still blocks it, so leaving has to close the window
        // and let time run again.
        BattleManager.GameOver(finish: false, immediatelyExit: true);
        BattleManager.GameFinish();
        AssertGoesOn(window);
        Enter();
        Steps(60);
        OpenChoice();
        Steps(40);
        // Exactly one panel blocks: had the abandoned window stayed in the count, there would be
        // two.
        Assert.Equal((0, 1), (Time.Scale, WindowNavigator.BattleWindows.BlockingPanelCount));
    }

    [Fact]
    public void The_show_of_a_chest_can_be_skipped_and_after_three_of_a_kind_it_says_so()
    {
        // At level 99 the skip is not unlocked by progress, so only the run of three chests can
        // bring it.
        CsvAssistant.GetFunctionCfgCsv().GetRowByKey((int)FunctionId.InGameLotteryPanelSkilAnimation)!.unlock_lv = 99;
        for (int i = 0; i < 4; i++)
        {
            var window = OpenChest(1);
            window.ButtonStart.Click();
            Steps(120);
            // Only the fourth chest, i = 3, shows the text. The key is pressed for the others as
            // well, and the result must be there each time.
            Assert.Equal(i == 3, window.TextSkip.Node.ActiveInTree);
            Input.KeyDown(Key.Pad0);
            Steps(2);
            Input.KeyUp(Key.Pad0);
            Assert.True(window.SlotResult.Node.Active);
            Take(window);
        }
    }

    static SkillLearnUICtrl OpenChoice()
    {
        BattleManager.AddPendingLevelUp();
        return Await<SkillLearnUICtrl>(WindowID.InGameSkillLearn);
    }

    static InGameLotteryUICtrl OpenChest(int prizes)
    {
        BattleManager.EnqueueChest(prizes switch { 1 => SmallChest, 3 => Chest, _ => LargeChest });
        var window = Await<InGameLotteryUICtrl>(WindowID.InGameLottery);
        // The callers click the start button at once, so the window is given a little over a
        // second first.
        Steps(70);
        return window;
    }

    static void Take(InGameLotteryUICtrl window)
    {
        var (rewards, gold) = (InGameLotteryUICtrl.LotteryParam)window.TransferData!;
        int before = BattleManager.RewardState!.GetGold();
        Steps(180);
        window.ButtonContinue.Click();
        Steps(5);
        // Only a lower bound, as other gold may come in during the same steps. The amount before
        // is read ahead of the wait, so it does not matter when the prize is paid.
        Assert.InRange(BattleManager.RewardState.GetGold(), before + gold, int.MaxValue);
        Assert.All(rewards, reward => Assert.True(Skills.GetSupplyGroupOf(reward.Id) != null || Skills.GetLearnHistory().Contains(reward.Id)));
    }

    void AssertGoesOn(UIBase window)
    {
        Assert.False(window.IsOpen);
        Assert.Equal((1, 0), (Time.Scale, WindowNavigator.BattleWindows.BlockingPanelCount));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Waits up to two seconds and then throws with the name of the window, so a window that never
    /// opens is not mistaken for a later failure.
    /// </summary>
    static T Await<T>(WindowID id) where T : UIBase
    {
        for (int i = 0; i < 120; i++)
        {
            App.Step();
            if (QevGame.UI.TryGetUI(id, out var window)) return (T)window;
        }
        throw new InvalidOperationException($"{id} did not open");
    }
}
