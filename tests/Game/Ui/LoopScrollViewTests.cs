/*
 * Tests a scrolling list that keeps cells for little more than its view shows and binds them to
 * other records as it moves. The constructor builds the view, the padded content, the grid and a
 * switched-off pattern cell by hand; a test then calls Init with records and scrolls, jumps or
 * clears. A record is its own index, so AssertPlace can tell from a cell alone whether it holds
 * the right data in the right place.
 */
using System.Numerics;
using Brimwold.UI;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class LoopScrollViewTests : GameTest
{
    /// <summary>
    /// Line is the step from one line to the next: a cell's 100 plus the gap of 10.
    /// </summary>
    const float ViewHeight = 600, Line = 110;
    readonly ScrollView _view;
    readonly LoopScrollView _list;

    /// <summary>A view of 500 × 600 on cells of 90 × 100, 10 apart, 5 in a line.</summary>
    public LoopScrollViewTests()
    {
        var screen = new Node("screen");
        screen.Add<Box>();
        screen.Add<Canvas>();
        var node = Node.Asleep("list");
        node.Add<Box>().At(Align.Center).Size = new(500, ViewHeight);
        _view = node.Add<ScrollView>();
        _view.Content = new Node("content", node).Add<Box>().At(Align.TopLeft);
        // Left and right leave 500 - 10 = 490, which is five cells of 90 and four gaps of 10. The
        // 20 above and 40 below enter the heights that the tests expect.
        _view.Content.Pad = new(5, 20, 5, 40);
        var grid = _view.Content.Node.Add<Grid>();
        (grid.Columns, grid.Gap, grid.Align) = (5, new(10), Align.TopLeft);
        _list = node.Add<LoopScrollView>();
        _list.CopyItem = new Node("pattern", _view.Content.Node) { Active = false };
        _list.CopyItem.Add<Box>().At(Align.TopLeft).Size = new(90, 100);
        _list.CopyItem.Add<ItemRender>();
        // Put on the screen last, once the view, the content and the pattern that the list needs
        // are in place.
        node.Release(screen);
    }

    [Theory]
    [InlineData(0, 0, 600)]
    [InlineData(23, 23, 600)]
    [InlineData(40, 35, 930)]
    [InlineData(203, 35, 4560)]
    public void MakesTheCellsThatFillTheViewAndALineMore(int records, int cells, float height)
    {
        bool finished = false;
        _list.Init(Records(records), null, null, () => finished = true);

        Assert.True(finished);
        // For 40 records, 600 / 110 touches six lines, one more makes seven, and 7 × 5 = 35 cells.
        // The height is that of eight lines, 8 × 110 - 10 + 60 = 930; without records the content
        // still fills the view's 600.
        Assert.Equal(cells, Cells().Count);
        Assert.Equal(height, _list.GetContent().Height);
        Assert.All(Cells(), AssertPlace);
    }

    [Theory]
    [InlineData(41)]
    [InlineData(203)]
    public void BindsNeighbouringRecordsWhereverItIsScrolled(int records)
    {
        _list.Init(Records(records), null);
        // Seeded with the count, so a failure repeats with the same moves.
        var random = new Random(records);
        float end = _list.GetContent().Height - ViewHeight, place = 0;
        // At every 50th move the list leaps its whole length up or down, or stays. The others lie
        // between -90 and 210 while i / 100 is even and between -210 and 90 while it is odd, so
        // the list drifts to and fro.
        for (int i = 0; i < 400; i++)
        {
            // Slowly, in leaps, and to both ends.
            float way = i % 50 == 0 ? end * (random.Next(3) - 1) : (random.NextSingle() - (i / 100 % 2 == 0 ? .3f : .7f)) * 300;
            ScrollTo(place = Math.Clamp(place + way, 0, end));
            var shown = Cells().Select(c => c.Index).Order().ToList();
            // The indices must run on without a gap, and no record may be bound twice.
            Assert.Equal(Enumerable.Range(shown[0], shown.Count), shown);
            // Whatever can be seen has a cell.
            Assert.InRange(shown[0] / 5 * Line + 20, 0, Math.Max(place, 20));
            // The last cell holds the final record, or its line reaches past the lower edge of the
            // view at place + 600.
            Assert.True(shown[^1] == records - 1 || (shown[^1] / 5 + 1) * Line + 20 > place + ViewHeight);
            Assert.All(Cells(), AssertPlace);
        }
    }

    /// <summary>At once, though the list has not been seen yet.</summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(57, 1210)]
    [InlineData(202, 4560 - ViewHeight)]
    public void JumpsToARecord(int record, float place)
    {
        _list.Init(Records(203), null);
        _list.JumpTo(record);

        Assert.Equal(place, _list.GetContent().AnchoredPosition.Y);
        Assert.Contains(Cells(), cell => cell.Index == Math.Max(record, 0));
        Assert.All(Cells(), AssertPlace);
    }

    [Fact]
    public void MakesCellsOneByOneUntilItIsCleared()
    {
        int finished = 0;
        _list.m_itemCreateInterval = .1f;
        _list.Init(Records(3), null, null, () => finished++);
        Steps(16);
        // With an interval the cells come over several steps, and the callback waits for the last
        // one.
        Assert.InRange(Cells().Count, 2, 3);
        Assert.Equal(0, finished);
        Steps(20);
        Assert.Equal((3, 1), (Cells().Count, finished));

        _list.ClearScrollView();
        _list.Init(Records(3), null, null, () => finished++);
        Steps(10);
        // Cleared halfway: the cells still due must not come, nor the callback, so its count stays
        // at 1.
        _list.ClearScrollView();
        Steps(60);
        Assert.Equal((0, 1), (Cells().Count, finished));
    }

    [Fact]
    public void TakesItsCellsAgainForOtherRecords()
    {
        _list.Init(Records(203), null);
        var cells = Cells().ToHashSet();
        _list.ClearScrollView();
        _list.Init(Records(40), null);
        Assert.All(Cells(), AssertPlace);
        // The cells must be among the objects made for the first records, not new ones.
        Assert.Subset(cells, Cells().ToHashSet());
    }

    [Theory]
    [InlineData(200, 2, 90)]
    [InlineData(300, 1, 0)]
    [InlineData(900, 1, 0)]
    public void SpreadsColumnsOverTheWidth(float width, int columns, float space)
    {
        _list.AutoHorizontalLayout = true;
        _list.ItemSize = new(width, 100);
        _list.Init(Records(4), null);
        // Of the 490 inside the padding, two cells of 200 leave 90 for the one gap between them.
        // At 300 a single column fits; 900 is wider than the view and still gets one.
        Assert.Equal(space, _list.Horizontal_Space);
        Assert.Equal(columns, Cells().Count(c => c.Node.Box!.AnchoredPosition.Y == 0));
    }

    void ScrollTo(float place)
    {
        _list.GetContent().AnchoredPosition = new(0, place);
        // The step lets the list follow the new place before its cells are read.
        Steps(1);
    }

    static void AssertPlace(ItemRender cell)
    {
        Assert.Equal(cell.Index, cell.Data);
        Assert.Equal(new Vector2(cell.Index % 5 * 100, -(cell.Index / 5) * Line), cell.Node.Box!.AnchoredPosition);
    }

    List<ItemRender> Cells() => _list.GetContent().Node.AllBelow<ItemRender>();

    static object[] Records(int count) => [.. Enumerable.Range(0, count).Cast<object>()];
}
