/*
 * Drives a scroll list that fills a few cells again and again with other items as its content
 * moves. The constructor builds the view and registers a callback that notes each filled item in
 * _filled and names the cell after it. The tests move the content or change the number of items,
 * then compare Take, what was filled, with Shown, what is visible. Take empties the notes, so each
 * check starts afresh.
 */
using System.Numerics;
using Qev.UI;

namespace Brimwold.Game.Tests;

/// <summary>A view of 300 × 250 on lines of three cells, each 100 × 50, 10 apart.</summary>
[Collection("Game")]
public sealed class InfinityScrollTests : GameTest
{
    readonly InfinityScrollGroup _group;
    readonly ScrollView _view;
    readonly List<int> _filled = [];

    public InfinityScrollTests()
    {
        var screen = new Node("screen");
        screen.Add<Box>();
        screen.Add<Canvas>();
        var node = new Node("view", screen);
        node.Add<Box>().At(Align.BottomLeft).Size = new(300, 250);
        var content = new Node("content", node);
        content.Add<Box>().At(Align.TopLeft).Width = 300;
        content.Box!.Pad = new(5, 5, 5, 5);
        var grid = content.Add<Grid>();
        (grid.Columns, grid.Cell, grid.Gap) = (3, new(100, 50), new(0, 10));
        _view = node.Add<ScrollView>();
        _group = (InfinityScrollGroup)node.Add(new InfinityScrollGroup { scrollRect = _view, copyItemChild = new Node("cell") { Active = false } });
        content.Add(new InfinityScrollContent { mGroup = _group });
        _group.RegUpdateCallback<Box>((item, cell) =>
        {
            _filled.Add(item);
            cell.Node.Name = $"{item}";
        });
        _group.Init(18, 100);
        Steps(2);
    }

    [Fact]
    public void Cells_take_turns_while_the_list_is_scrolled()
    {
        // 100 items need 34 lines of 50 + 10; the last has no gap below it and the pad adds 5 + 5,
        // so 2040.
        Assert.Equal(34 * 60 - 10 + 10, _view.Content!.Height);
        Assert.Equal(Enumerable.Range(0, 18), Take());
        Scroll(60);
        Assert.Equal([18, 19, 20], Take());
        Scroll(0);
        Assert.Equal([0, 1, 2], Take());
        // 1200 / 60 = 20 lines down, so the first item is 20 * 3 = 60 and no cell keeps its old
        // one.
        Scroll(1200);
        Assert.Equal(Enumerable.Range(60, 18), Take());
        Assert.Equal("60 61 62", Shown()[..8]);
    }

    [Fact]
    public void Cells_stand_in_lines_within_the_pad()
    {
        var content = _view.Content!;
        Assert.Equal(new(5, -5), Place("0"));
        Assert.Equal(new(205, -65), Place("5"));
        Scroll(1200);
        Assert.Equal(new(5, -5 - 20 * 60), Place("60"));

        Vector2 Place(string cell)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            content.Node.Children.First(node => node.Name == cell).Box!.WorldCorners(corners);
            // Copied out before the next call writes over the same buffer.
            var corner = corners[1];
            content.WorldCorners(corners);
            return new(corner.X - corners[1].X, corner.Y - corners[1].Y);
        }
    }

    [Fact]
    public void Cells_without_an_item_are_hidden_and_come_back_filled()
    {
        Take();
        _group.SetItemCount(4);
        Assert.Equal("0 1 2 3", Shown());
        Assert.Empty(Take());
        _group.SetItemCount(6);
        Assert.Equal([4, 5], Take());
        _group.RefreshAll();
        Assert.Equal(Enumerable.Range(0, 6), Take());
    }

    /// <summary>
    /// The content shrinks from 2040 to 240, 120 or 1020 while it stands at 1700, so the view must
    /// come back by itself; the 120 steps give an elastic one time to do so.
    /// </summary>
    [Theory]
    [InlineData(12, true, "0 1 2 3 4 5 6 7 8 9 10 11")]
    [InlineData(4, true, "0 1 2 3")]
    [InlineData(50, false, "45 46 47 48 49")]
    public void A_list_that_gets_short_while_it_is_scrolled_shows_its_end(int items, bool elastic, string end)
    {
        _view.Elastic = elastic;
        Scroll(1700);
        _group.SetItemCount(items);
        Steps(120);
        Assert.EndsWith(end, Shown());
    }

    void Scroll(float way)
    {
        _view.Content!.AnchoredPosition = new(0, way);
        Steps(1);
    }

    /// <summary>The items that were filled in since the last call.</summary>
    int[] Take()
    {
        int[] filled = [.. _filled];
        _filled.Clear();
        return filled;
    }

    /// <summary>From the first line to the last, as they stand.</summary>
    string Shown() => string.Join(" ", _view.Content!.Node.Children.Where(cell => cell.Active)
        .OrderBy(cell => (-cell.LocalPosition.Y, cell.LocalPosition.X)).Select(cell => cell.Name));
}
