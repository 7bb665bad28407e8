/*
 * Checks a pager that turns by drags and by calls and stands inside a view that scrolls up and
 * down. Place reads the content's offset as a page number with a fraction, so a test can say where
 * a drag ends and compare the final position with a whole page. The constructor goes to page 3
 * before it sets OnChangePage, so _turned holds just the turns of the test itself.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class ScrollPageMoveTests : GameTest
{
    const float Width = 500;
    readonly ScrollPageMoveCtrl _pages;
    readonly List<(int, int)> _turned = [];

    /// <summary>Five pages, of which the fourth is shown, in a view that stands in one that scrolls up and down.</summary>
    public ScrollPageMoveTests()
    {
        var screen = new Node("screen");
        screen.Add<Box>();
        screen.Add<Canvas>();
        var outer = new Node("outer", screen);
        outer.Add<Box>();
        var view = outer.Add<ScrollView>();
        view.Content = new Node("column", outer).Add<Box>().At(Align.TopLeft);
        view.Content.Size = new(1080, 5000);
        var node = Node.Asleep("pages");
        node.Add<Box>().At(Align.TopLeft).Size = new(Width, 1000);
        // A cell of 480 and a gap of 20 make the 500 of Width, so one page further moves the
        // content by exactly one view.
        _pages = node.Add(new ScrollPageMoveCtrl { Horizontal = true, Vertical = false, ContentCellSize = new(480, 1000), ContentSpacing = new(20, 0) });
        _pages.Content = new Node("content", node).Add<Box>().At(Align.TopLeft);
        _pages.Content.Size = new(5 * Width, 1000);
        node.Release(view.Content.Node);
        App.Step();
        _pages.SetPageCount(5);
        _pages.ShowPage(3);
        _pages.OnChangePage = (old, now) => _turned.Add((old, now));
    }

    float Place => -_pages.Content!.AnchoredPosition.X / Width;

    [Theory]
    [InlineData(3, 3.2f, 3)]
    [InlineData(3, 3.3f, 4)]
    [InlineData(3, 2.8f, 3)]
    [InlineData(3, 2.7f, 2)]
    [InlineData(0, 1.1f, 1)]
    [InlineData(0, 1.3f, 2)]
    [InlineData(4, 4, 4)]
    public void A_drag_ends_at_a_whole_page(int page, float end, int chosen)
    {
        // The turn happens between 0.2 and 0.3 of a page: from 3, 3.2 falls back and 3.3 goes on.
        // Pages already passed count in full, so from 0, 1.1 ends at 1 and 1.3 at 2.
        _pages.ShowPage(page);
        Input.PointerDown(1, new(250, 1500));
        App.Step();
        float x = 250;
        // The finger moves by what is still missing: at 3 with 3.2 wanted, (3 - 3.2) * 500 = -100.
        for (int i = 0; i < 30; i++)
        {
            // Until it stands there: the first bit of the way does not count.
            Input.PointerMove(1, new(x += (Place - end) * Width, 1500));
            App.Step();
        }
        Assert.Equal(end, Place, .01f);
        Input.PointerUp(1, new(x, 1500));
        Steps(60);
        Assert.Equal((chosen, (float)chosen, false), (_pages.CurrentPageIndex, Place, _pages.IfAutoMoving));
    }

    [Fact]
    public void Buttons_turn_one_page_in_a_quarter_of_a_second_also_while_the_game_is_paused()
    {
        Time.Scale = 0;
        Assert.True(_pages.TryChangePageToNext(true));
        // CurrentPageIndex stays 3 until the page has arrived, which must happen by step 16.
        Steps(14);
        Assert.Equal((3, true), (_pages.CurrentPageIndex, _pages.IfAutoMoving));
        Steps(2);
        Assert.Equal((true, 4f, false), (_pages.IfLastPage, Place, _pages.TryChangePageToNext(true)));
        Assert.Equal([(3, 4)], _turned);
    }

    [Fact]
    public void A_hand_that_scrolls_the_screen_does_not_stop_the_pages_on_their_way()
    {
        _pages.ChangePageTo(0, true);
        Steps(10);
        Input.PointerDown(1, new(250, 1500));
        for (int i = 1; i <= 10; i++)
        {
            // X stays the same, so this drag is for the outer view, and the way to page 0 must go
            // on under it.
            Input.PointerMove(1, new(250, 1500 + i * 20));
            App.Step();
        }
        Input.PointerUp(1, new(250, 1700));
        Steps(60);
        Assert.Equal(0, Place);
    }
}
