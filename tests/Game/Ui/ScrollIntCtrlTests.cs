/*
 * Checks a list that scrolls sideways and comes to rest with one item enlarged in the middle of
 * the view. A small subclass and a cell that remembers its index stand in for real content;
 * OnUpdateOne fills the cells and OnScrollEnd collects in _ends the items at which the list
 * stopped. Init reports item 0 as well, so the tests clear _ends before the movement they are
 * about.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class ScrollIntCtrlTests : GameTest
{
    const float CellWidth = 300;
    readonly Cells _list;
    readonly List<int> _ends = [];

    /// <summary>A view of 600 × 300 in the lower left corner.</summary>
    public ScrollIntCtrlTests()
    {
        var screen = new Node("screen");
        screen.Add<Box>();
        screen.Add<Canvas>();
        var node = Node.Asleep("list");
        node.Add<Box>().At(Align.BottomLeft).Size = new(600, 300);
        _list = node.Add<Cells>();
        (_list.Horizontal, _list.Vertical) = (true, false);
        _list.Content = new Node("content", node).Add<Box>().At(Align.TopLeft);
        _list.Content.Size = new(600, 300);
        _list.mScrollChild = new Node("cells", _list.Content.Node);
        _list.mScrollChild.Add<Box>();
        _list.copyItem = new Node("pattern", node) { Active = false };
        _list.copyItem.Add<Box>().At(Align.Center).Size = new(CellWidth, 200);
        _list.copyItem.Add<Cell>();
        _list.ShowWidth = 610;
        _list.OnUpdateOne = (index, cell) => cell.Item = index;
        _list.OnScrollEnd = (index, cell) =>
        {
            Assert.Equal(index, cell.Item);
            _ends.Add(index);
        };
        // Release comes last, so the control has its content, pattern and callbacks when it joins
        // the screen.
        node.Release(screen);
    }

    [Theory]
    [InlineData(0, 0, 600)]
    [InlineData(1, 1, 600)]
    [InlineData(20, 3, 6300)]
    public void ShowsTheFirstItemsAtTheStart(int count, int cells, float width)
    {
        // 20 cells of 300 are 6000; with 150 on either side, so that the first and the last can
        // reach the middle, that makes 6300. The width does not fall below the view's 600.
        _list.Init(count);
        Assert.Equal(cells, Shown().Count);
        Assert.Equal(width, _list.Content!.Width);
        Assert.Equal(count > 0 ? [0] : [], _ends);
        if (count > 0) AssertInMiddle(0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void GoesToAnItem(bool animated)
    {
        _list.Init(20);
        _ends.Clear();
        // -1 and 20 lie outside 0 to 19 and must leave no trace; 7 is reported twice although the
        // list already stands there the second time.
        foreach (int item in new[] { -1, 20, 7, 7, 19 })
        {
            _list.GotoInt(item, animated);
            Steps(40);
        }
        Assert.Equal([7, 7, 19], _ends);
        AssertInMiddle(19);
        Assert.Equal([17, 18, 19], Shown().Select(c => c.Item).Order());
    }

    [Theory]
    [InlineData(-130, 5)]
    [InlineData(-200, 6)]
    [InlineData(60, 5)]
    public void ComesToRestOnACell(float way, int item)
    {
        // A cell is 300 wide: -130 is less than half of it and falls back to 5, -200 is more and
        // goes on to 6.
        _list.Init(20);
        _list.GotoInt(5, false);
        _ends.Clear();
        Input.PointerDown(1, new(300, 100));
        for (int i = 1; i <= 20; i++)
        {
            Input.PointerMove(1, new(300 + way * i / 20, 100));
            Steps(1);
        }
        // A finger that rests before it lets go gives no push.
        Steps(20);
        Input.PointerUp(1, new(300 + way, 100));
        Steps(60);
        Assert.Equal([item], _ends);
        AssertInMiddle(item);
    }

    /// <summary>However far and fast it is swept.</summary>
    [Theory]
    [InlineData(-250, 2, 6)]
    [InlineData(-60, 3, 6)]
    [InlineData(280, 3, 4)]
    [InlineData(-90, 40, 6)]
    [InlineData(30, 40, 5)]
    public void OneSwipeLeadsToTheNextOne(float way, int steps, int item)
    {
        // Now -90 in 40 slow steps is enough to turn, although it is less than half a cell; 30 in
        // 40 steps still falls back.
        _list.OneByOne = true;
        _list.Init(20);
        _list.GotoInt(5, false);
        _ends.Clear();
        Input.PointerDown(1, new(300, 100));
        for (int i = 1; i <= steps; i++)
        {
            Input.PointerMove(1, new(300 + way * i / steps, 100));
            Steps(1);
        }
        Input.PointerUp(1, new(300 + way, 100));
        Steps(40);
        Assert.Equal([item], _ends);
        AssertInMiddle(item);
    }

    [Fact]
    public void ForgetsAWayWhenItIsClosed()
    {
        _list.Init(20);
        _ends.Clear();
        _list.GotoInt(15, true);
        // Five steps leave the list on its way, so an end reported later could come only from the
        // movement that DeInit has to drop.
        Steps(5);
        _list.DeInit();
        Steps(60);
        Assert.Empty(_ends);
        Assert.Empty(Shown());
    }

    void AssertInMiddle(int item)
    {
        var cell = Shown().Single(c => c.Item == item);
        // 300 is the middle of the view, which is 600 wide and starts at the screen's left edge.
        Assert.Equal(300, cell.Node.Position.X, .01f);
        Assert.Equal(1.5f, cell.Node.LocalScale.X, .001f);
        Assert.Same(cell.Node, _list.mScrollChild.Children[^1]);
    }

    List<Cell> Shown() => _list.mScrollChild.AllBelow<Cell>();

    sealed class Cells : ScrollIntCtrl<Cell>;

    sealed class Cell : Component
    {
        /// <summary>
        /// -1 is no item, so a cell that was not filled cannot pass for item 0.
        /// </summary>
        public int Item = -1;
    }
}
