/*
 * Opens the windows around chapters with chosen progress: the boxes, the chapter choice, the newly
 * reached chapter, the challenges and the bubble that lists a box's rewards. Each test stores the
 * user's mission data first where the window depends on it, opens the window and reads its nodes.
 * Most of them end by checking that no errors were collected.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

public sealed class ChapterWindowTests : RewardTest
{
    /// <summary>The last box of a chapter counts once the player is in the next one.</summary>
    [Theory]
    [InlineData(2, 20006, 2, "Button_Get", "通关第1章")]
    [InlineData(2, 20007, 3, "Text_Target", "撑过4分钟")]
    [InlineData(2, 20008, 3, "Button_Get", "撑过4分钟")]
    [InlineData(2, 20016, 5, "Text_Target", "通关第2章")]
    [InlineData(13, 0, 36, "Text_Got", "通关第12章")]
    public void The_next_box_tells_whether_it_can_be_opened(int chapter, int wave, int opened, string tells, string condition)
    {
        // There are three boxes to a chapter, and BoxLog tells how many are opened. With 2 opened
        // the next is the last of chapter 1, ready because the player is in chapter 2. With 5 it
        // is the last of chapter 2, which still has to be passed. With 36 all twelve chapters are
        // emptied.
        User.Chapter.SetFromUserMission(new() { MissionId = (uint)chapter, WaveId = (uint)wave, BoxLog = (uint)opened });
        var window = Open<MissionBoxUIPanel>(WindowID.MissionBoxPanel);
        // Exactly one of the three nodes may be active.
        Assert.Equal([tells], new[] { "Button_Get", "Text_Target", "Text_Got" }.Where(name => window.Node.FindBelow(name)!.Active));
        Assert.Equal(condition, window.Text_Condition.Value);
        Assert.NotEmpty(window.RewardParent.AllBelow<RewardItemCtrl>());
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The index starts at 0, so 0 is chapter 1 and 2 is chapter 3. Index 12 lies behind the last
    /// chapter and is neither open nor locked.
    /// </summary>
    [Theory]
    [InlineData(0, true, false, "1.灯笼巷", 1)]
    [InlineData(2, false, true, "3.王冠广场", 2)]
    [InlineData(12, false, false, "前面没有灯", 2)]
    public void Only_chapters_that_were_reached_can_be_chosen(int index, bool open, bool locked, string title, int chosen)
    {
        User.Chapter.SetFromUserMission(new() { MissionId = 2 });
        var window = Open<MissionSelectUIPanel>(WindowID.MissionSelectUIPanel);
        Assert.Equal("2.拖鞋集市", window.Text_Title.Value);
        window.mScrollInt.GotoInt(index, false);
        Assert.Equal((open, locked, title), (window.unlockNode.Active, window.lockNode.Active, window.Text_Title.Value));
        // The button closes the window in all three cases, but a chapter that was not reached
        // leaves the choice at 2.
        window.Button_Select.onClick!();
        Assert.Equal(chosen, ChapterRules.GetSelectedMission());
        Assert.Null(Find<MissionSelectUIPanel>(WindowID.MissionSelectUIPanel));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_new_chapter_is_chosen_and_can_be_closed_when_it_stands()
    {
        User.Chapter.SetFromUserMission(new() { MissionId = 5 });
        // Another chapter is chosen beforehand, so that the 5 below can come from opening the
        // window.
        ChapterRules.SetSelectedMission(1);
        var window = Open<ChapterUnlockUIPanelCtrl>(WindowID.ChapterUnlockUIPanel);
        Assert.Equal((5, false), (ChapterRules.GetSelectedMission(), window.ButtonClose.child.Active));
        // The close button appears when the entrance has ended, with the canvas fully visible and
        // at height 0.
        Wait(.3f);
        Assert.True(window.ButtonClose.child.Active);
        Assert.Equal((1, 0), (window.ChapterCanvas.Alpha, window.ChapterCanvas.Node.Box!.AnchoredPosition.Y));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_challenge_shows_its_rules_and_ticks_off_what_was_won()
    {
        // Bit 3 is set in the record of chapter 1. Challenge 13 counts as won through it and shows
        // its rewards ticked off, while 11 does not.
        User.Chapter.SetFromUserMission(new() { MissionId = 2, ChallengeRecords = { [1] = 1 << 3 } });
        var window = Open<ChallengeInfoPanel>(WindowID.ChallengeInfoPanel, new ChallengeInfoPanel.Data(13));
        Assert.Equal([true, true, true, false], window.m_typeList.Select(rule => rule.Node.Active));
        Assert.Equal([true, true, true], window.m_rewardList.Where(cell => cell.Node.Active).Select(cell => cell.m_rewardedNode.Active));
        Windows.CloseUI(WindowID.ChallengeInfoPanel);
        window = Open<ChallengeInfoPanel>(WindowID.ChallengeInfoPanel, new ChallengeInfoPanel.Data(11));
        Assert.Single(window.m_typeList, rule => rule.Node.Active);
        Assert.DoesNotContain(window.m_rewardList, cell => cell.Node.Active && cell.m_rewardedNode.Active);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// In the middle the bubble stands at its box. Near an edge it is pushed inwards, from 100 to
    /// 373 with four rewards and from 1000 to 959 with one.
    /// </summary>
    [Theory]
    [InlineData(540, 3, 540)]
    [InlineData(100, 4, 373)]
    [InlineData(1000, 1, 959)]
    public void The_bubble_of_a_box_stays_on_the_screen(float x, int rewards, float middle)
    {
        var window = Open<UIChapterBoxInfo>(WindowID.ChapterBoxInfo, new UIChapterBoxInfo.ChapterBoxInfoParam([.. Enumerable.Range(1, rewards).Select(id => new[] { id, 5 })], new(x, 600, 0)));
        Steps(20);
        Assert.Equal(middle, window.m_imagebg.Node.Position.X, 1f);
        Assert.Equal(rewards, window.m_parentNode.Node.AllBelow<RewardItemCtrl>().Count);
        // The part that points to the box stays at x even when the bubble has moved.
        Assert.Equal(x, window.m_bg.Node.Position.X, .1f);
        Assert.Empty(Errors);
    }
}
