/*
 * Opens the reward list, the wheel and the bag with given contents and checks what they show. The
 * first two get their data as they open; the bag is filled afterwards by a server answer. Waits
 * let cells and animations finish before places, texts or marks are read.
 */
namespace Brimwold.Game.Tests;

/// <summary>Windows that only show what they are given.</summary>
public sealed class ListWindowTests : RewardTest
{
    /// <summary>
    /// Cells are 120 apart and a short line is centred: four start at -180. A sixth goes to the
    /// left edge of a second line. Sixteen would need four lines, or 480, but 360 are seen, so the
    /// list scrolls.
    /// </summary>
    [Theory]
    [InlineData(1, "0,-60", 120, false)]
    [InlineData(4, "-180,-60 -60,-60 60,-60 180,-60", 120, false)]
    [InlineData(6, "-240,-60 -120,-60 0,-60 120,-60 240,-60 -240,-180", 240, false)]
    [InlineData(16, null, 360, true)]
    public void Rewards_stand_in_lines_of_five_and_each_kind_once(int kinds, string? places, float seen, bool scrolls)
    {
        int[] items = [1, 2, 3, 4, 5, 6, 7, 8, 12, 31, 32, 33, 34, 35, 3010304, 3010405];
        // The first kind is given twice with two pieces each, so there is one cell for it and it
        // reads 4.
        var window = Open<RewardUIPanel>(WindowID.RewardUIPanel, new RewardUITransfer(RewardTitleType.eCommon, [.. items.Take(kinds).Concat(items.Take(1)).Select(static id => new DropItemData(id, 2))]));
        Wait(.5f);
        var cells = window.m_scrollRect.Content!.Node.Children.Where(static cell => cell.Get<UIItemCtrl>() != null).ToArray();
        if (places != null) Assert.Equal(places, string.Join(' ', cells.Select(static cell => $"{cell.Box!.AnchoredPosition.X:0},{cell.Box.AnchoredPosition.Y:0}")));
        // The background is 80 higher than the visible rewards.
        Assert.Equal((kinds, seen, seen + 80, scrolls), (cells.Length, window.rewardNode.Height, window.bg.Height, window.m_scrollRect.Enabled));
        Assert.Equal("4", cells[0].Get<UIItem>()!.m_countTxt!.Value);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_wheel_stops_where_chance_wants_it_and_only_then_lets_him_go()
    {
        // Only field 4 has any weight, so the result is certain; its count equals its index, which
        // makes it easy to recognise.
        List<RewardTurnSlot> slots = [.. Enumerable.Range(0, 6).Select(static i => new RewardTurnSlot { icon = "Wheel_Gold", count = i, weight = i == 4 ? 1 : 0 })];
        var window = Open<RewardTurnUICtrl>(WindowID.RewardTurnUIPanel, slots);
        Wait(1);
        // While the wheel turns the game is paused and the hint for closing is hidden; it is there
        // 2.5 seconds later.
        Assert.Equal((true, false), (GameModules.IsPaused, window.TapCloseCtrl.child.Active));
        Wait(2.5f);
        Assert.True(window.TapCloseCtrl.child.Active);
        // The pointer stands above: there is the field whose own turn the wheel has undone.
        var top = window.RewardCtrlList.MaxBy(static field => field.Node.Position.Y)!;
        Assert.Equal("x4", top.CountText.Value);
        window.CloseSelf();
        Wait(.5f);
        Assert.False(GameModules.IsPaused);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_pack_to_choose_from_is_marked_in_the_bag()
    {
        // Minus one shows that the event has not come yet, since the test expects 1.
        int marked = -1;
        QevGame.Event.AddReceiver(EventType.RefreshMainUIKnapsackRedNode, evt => marked = evt.GetInt(0));
        var window = Open<KnapsackPanelCtrl>(WindowID.KnapsackPanel);
        Assert.True(window.WarningText.Node.Active);
        // The warning of the empty bag goes away when items arrive.
        GameUtils.HandelResponse.HandleResponse_ItemDto([new() { RowId = 1, ItemId = 801, Count = 2 }, new() { RowId = 2, ItemId = 6, Count = 1 }]);
        Wait(.5f);
        Assert.Equal((1, false), (marked, window.WarningText.Node.Active));
        var cells = Scene.All<RewardItemCtrl>().Where(static cell => cell.RewardData != null).OrderBy(static cell => cell.RewardData!.DropId).ToArray();
        // Sorted by item id, 6 comes before 801, and only the latter carries the mark.
        Assert.Equal([false, true], cells.Select(static cell => cell.RedNodeCtrl!.Node.ActiveInTree));
    }
}
