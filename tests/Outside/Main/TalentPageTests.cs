/*
 * Opens the main screen on the talent page and plays it by taps, against a prepared player of
 * level 2 with known gold and DNA. The constructor prepares that state, unlocks the features,
 * opens the screen and jumps to the tab, in that order. Tests then tap talents through Tap and
 * read the info box through IsForSale and Reason. Reopen leaves the page and returns, so that it
 * places itself anew after a test has changed the player's progress.
 */
using Brimwold.UI;
using Proto.Common;

namespace Brimwold.Game.Tests;

/// <summary>The tree of talents, as the main screen shows it.</summary>
[Collection("Game")]
public sealed class TalentPageTests : NetTest
{
    const int Gold = 1000, Dna = 20;

    public TalentPageTests()
    {
        GameTemplates.Register();
        // Both window updates are hooked to the app's update, so the windows move on only while a
        // test steps.
        App.Update += static () =>
        {
            QevGame.UI.OnUpdate(Time.Delta);
            QevGame.UI.LateUpdate(Time.Delta);
        };
        Prepare(state =>
        {
            state.Items.Add(new ItemDto { RowId = 999, ItemId = Constant.ItemDNAId, Count = Dna });
            (state.Currency.Coins, state.LastRowId, state.Level.Level) = (Gold, 2000, 2);
        });
        SystemUnlockStateManager.Instance.InitUnlockEntries();
        User.SetSystemUnlockMask(long.MaxValue);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eTalent);
        Steps(3);
    }

    static MainUIPageTalent Page => (MainUIPageTalent)((MainUIPanel)Window(WindowID.MainUIPanel)).GetUIMainBase((int)MainPageType.eTalent)!;
    static TalentInfoCtrl Info => Page.TalentInfoCtrl;
    static bool IsForSale => Info.Node.Active && Info.ButtonUnlock.Node.Active;
    static (bool IsTold, string Text) Reason => (Info.TextWait.Node.Active, Info.TextWait.Value);

    static UIBase Window(WindowID id) => QevGame.UI.TryGetUI(id, out var window) ? window! : throw new InvalidOperationException($"{id} is closed");

    /// <summary>
    /// Only talents that have a cell at the moment can be found, and Single throws for one scrolled
    /// out of reach. Finding an item is therefore also a check that the page has moved to it.
    /// </summary>
    static TalentItemCtrl Item(int id) => Page.Node.AllBelow<TalentItemCtrl>().Single(item => item.TalentData?.GetId() == id);

    static void Reopen()
    {
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eBattle);
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eTalent);
        Steps(3);
    }

    /// <summary>
    /// A tap on a talent opens the info box, and a second tap on the same one closes it. The 40
    /// steps let the box and the page settle before anything is read.
    /// </summary>
    static void Tap(int id)
    {
        Item(id).ButtonTalent.Click();
        Steps(40);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_learned_is_paid_once_and_lights_the_lines_also_after_a_lost_answer(bool loses)
    {
        int[] order = [1001, 1002, 2001];
        foreach (int id in order)
        {
            Assert.Equal(1, Item(id).RedCtrl.Value);
            Tap(id);
            // With one answer lost, the purchase must still arrive. The sums below then show that
            // gold and DNA were taken once for each talent and not twice.
            LostAnswers = loses ? 1 : 0;
            Info.ButtonUnlock.Click();
            StepUntil(() => TalentRules.GetTalentData(id)!.GetLockState() == TalentLockState.Unlock);
            Steps(120);
            Assert.Equal((0, false), (Item(id).RedCtrl.Value, Info.Node.Active));
        }
        int gold = order.Sum(id => TalentRules.GetTalentData(id)!.GetGoldCost()), dna = order.Sum(id => TalentRules.GetTalentData(id)!.DnaCost);
        Assert.Equal((Gold - gold, Dna - dna), (User.Info.Gold, ItemInventory.GetDnaCount()));
        // Two ordinary talents raise the first bar to 300 while the second bar has no height and
        // stands near the icon of 2001, within 50.
        Assert.Equal((300, 0), (Page.TalentPageCtrl.MinProgressBarFG.Height, Page.TalentPageCtrl.MaxProgressBarFG.Height));
        Assert.Equal(Item(2001).SkillIcon.Node.Position.Y, Page.TalentPageCtrl.MaxProgressBarFG.Node.Position.Y, 50f);
    }

    [Fact]
    public void Only_the_next_talent_of_a_line_is_for_sale()
    {
        Tap(1001);
        Assert.True(IsForSale);
        Tap(1001);
        Assert.False(Info.Node.Active);
        // 1002 is shown but cannot be bought, since 1001 has not been learned yet.
        Tap(1002);
        Assert.Equal((true, false), (Info.Node.Active, IsForSale));
        const int tooHigh = 1004;
        // Level 1 is below what 1004 asks for. The reason names the level with plenty of gold and
        // with none; only the price turns red when gold is 0.
        User.Info.SetLevel(1);
        foreach (int gold in new[] { 999_999, 0 })
        {
            User.Info.SetGold(gold);
            Tap(tooHigh);
            Assert.Equal((false, gold == 0), (IsForSale, Info.PriceCtrl.PriceText!.Value.Contains("red", StringComparison.Ordinal)));
            Assert.Equal((true, MultiLanguageAssistant.GetLanguage(37003, TalentRules.GetTalentData(tooHigh)!.GetLevelLimit())), Reason);
            Tap(tooHigh);
        }
        const int ahead = 1002;
        // Gold is still 0 from the last round, yet this price is not red, and the reason given is
        // the order of learning.
        Tap(ahead);
        Assert.Equal((false, false), (IsForSale, Info.PriceCtrl.PriceText!.Value.Contains("red", StringComparison.Ordinal)));
        Assert.Equal((true, MultiLanguageAssistant.GetLanguage("Talent_Order")), Reason);
        Tap(ahead);
        Tap(1001);
        Assert.False(Reason.IsTold);
        // 1001 is next in line, so no reason is told and the button works, but without gold it
        // leads to the window for missing material. The current talent stays 0, so nothing was
        // learned.
        Info.ButtonUnlock.Click();
        StepUntil(() => QevGame.UI.TryGetUI(WindowID.PopMaterialNeededPanel, out _));
        Assert.Equal(0, TalentRules.GetCurrentTalentId());
    }

    [Fact]
    public void It_opens_where_the_player_has_come_to_and_moves_to_show_all_that_it_tells()
    {
        User.Talent.SetOrdinaryTalentId(1100);
        Reopen();
        // The arrow on the tab calls for this one.
        Steps(60);
        Assert.Equal(1, Item(2001).RedCtrl.Value);
        User.Talent.SetBigTalentId(2001);
        Reopen();
        // With 2001 learned too, the page opens with the icon of 1100 at its own height, within 5.
        Assert.Equal(Page.Node.Position.Y, Item(1100).SkillIcon.Node.Position.Y, 5f);
        // Few cells exist at a time, however long the tree is, so the list must reuse or drop
        // those out of view.
        Assert.True(Page.Node.AllBelow<TalentLevelScrollerCellCtrl>().Count < 6);
        // The highest talent is the hardest case: its box could reach above the screen, so the
        // page has to move until the top edge of the box lies below the main screen's top.
        var highest = Page.Node.AllBelow<TalentItemCtrl>().MaxBy(item => item.Node.Position.Y)!;
        Tap(highest.TalentData.GetId());
        Steps(60);
        Assert.InRange(Info.Node.Position.Y + Info.Node.Box!.Height, 0, WindowNavigator.GetMainUITopPosition().Y + 1);
    }
}
