/*
 * Checks where a PageScroll comes to rest after a flick, with and without locked pages, and when
 * it tells that a movement has ended. Each test fills the view through SetPages first, then sets a
 * page and moves on by steps, as the view settles over several of them.
 */
namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class PageScrollTests : ScrollTest
{
    const float PageWidth = 400;
    readonly Node _screen;
    readonly PageScroll _view;

    /// <summary>A view of 400 × 300 in the lower left corner.</summary>
    public PageScrollTests()
    {
        _screen = new("screen");
        _screen.Add<Box>();
        _screen.Add<Canvas>();
        _view = PutView<PageScroll>(_screen, horizontal: true);
    }

    /// <summary>
    /// Five pages stand at 0, .25, .5, .75 and 1. From .5, page 2, a quick last way of -50 leads on
    /// to 3 and one of 50 back to 1; at page 0 there is nothing before it, so 50 stays there.
    /// </summary>
    [Theory]
    [InlineData(.62f, 1, 3)]
    [InlineData(.1f, 1, 0)]
    [InlineData(1, 1, 4)]
    [InlineData(.5f, -50, 3)]
    [InlineData(.5f, 50, 1)]
    [InlineData(0, 50, 0)]
    public void StopsAtAPage(float from, float lastWay, int page)
    {
        int? told = null;
        SetPages(5);
        _view.EndDragItem = p => told = p;
        // The cast cuts 2.48 to 2: the view starts from the page below and is then moved by hand
        // to the place between two pages.
        _view.SetPage((int)(from * 4), false);
        Steps(2);
        _view.Position = new(from, 1);
        Steps(1);
        Flick(lastWay);
        Assert.Equal(page, told);
        Steps(120);
        Assert.Equal(page / 4f, _view.Position.X, .0001f);
    }

    /// <summary>
    /// Pages 0, 1 and 3 are locked. Going on from 2 passes over 3 to 4; going back finds only
    /// locked pages, so the view returns to 2.
    /// </summary>
    [Theory]
    [InlineData(2, -50, 4)]
    [InlineData(2, 50, 2)]
    public void PassesOverLockedPages(int from, float lastWay, int page)
    {
        int? told = null;
        SetPages(5);
        _view.SetLocks([true, true, false, true, false]);
        _view.EndDragItem = p => told = p;
        _view.SetPage(from, false);
        Steps(1);
        Flick(lastWay);
        Assert.Equal(page, told);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(4, 2)]
    public void TellsOnceThatASmoothWayHasEnded(int pages, int page)
    {
        int arrived = 0;
        SetPages(pages);
        // A jump must not call back: it would add 100 and spoil the count. The smooth call does so
        // once, even though the view is already at its page.
        _view.SetPage(page, false, () => arrived += 100);
        _view.SetPage(page, true, () => arrived++);
        Steps(120);
        Assert.Equal(1, arrived);
        Assert.Equal(-page * PageWidth, _view.Content!.AnchoredPosition.X, .01f);
    }

    void SetPages(int count)
    {
        var grid = new Node("grid", _screen).Add<Grid>();
        // A cell as wide as the view makes one cell one page.
        grid.Cell = new(PageWidth, 300);
        _view.SetWhole(grid, count);
    }
}
