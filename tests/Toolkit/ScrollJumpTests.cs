/*
 * Builds a scroll view whose few cells are reused for 100 items and checks where ScrollToItem
 * leads. The update callback writes the item number into the name of its cell, and Shown reads the
 * visible items back from those names.
 */
using Qev.UI;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class ScrollJumpTests : GameTest
{
    [Fact]
    public void A_jump_leads_to_the_line_of_an_item_or_to_the_end()
    {
        var screen = new Node("screen");
        screen.Add<Box>();
        screen.Add<Canvas>();
        var node = new Node("view", screen);
        node.Add<Box>().At(Align.BottomLeft).Size = new(300, 250);
        var content = new Node("content", node);
        content.Add<Box>().At(Align.TopLeft).Width = 300;
        var grid = content.Add<Grid>();
        (grid.Columns, grid.Cell, grid.Gap) = (3, new(100, 50), new(0, 10));
        var view = node.Add<ScrollView>();
        var group = (InfinityScrollGroup)node.Add(new InfinityScrollGroup { scrollRect = view, copyItemChild = new Node("cell") { Active = false } });
        content.Add(new InfinityScrollContent { mGroup = group });
        group.RegUpdateCallback(static (item, cell) => cell.Name = $"{item}");
        group.Init(18, 100);
        Steps(2);

        Jump(40);
        Assert.StartsWith("39 40 41", Shown());
        // Items run from 0 to 99, so 100 is none of them and the view stays where it was.
        Jump(100);
        Assert.StartsWith("39 40 41", Shown());
        // Item 99 is alone in the last line, which cannot rise to the top; the view settles at its
        // end instead.
        Jump(99);
        Steps(120);
        Assert.Equal(0, view.Position.Y, .001f);
        Assert.EndsWith("97 98 99", Shown());

        void Jump(int item)
        {
            group.ScrollToItem(item);
            Steps(1);
        }

        // Reused cells need not stand in the order of their items, so the names are sorted as
        // numbers.
        string Shown() => string.Join(" ", content.Children.Where(cell => cell.Active).Select(cell => cell.Name).OrderBy(int.Parse));
    }
}
