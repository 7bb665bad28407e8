/*
 * Checks that a scrolling list keeps the right row nodes in place while it shows a few of up to
 * 500 rows. The constructor builds the screen, the view and two patterns; Show fills the list and
 * notes in _filled which row a node got last. AssertSeen works out by itself, from HeightOf, Top
 * and Gap, which rows must be in view and where, and compares that with the list's nodes.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>A view of 500 × 600 on rows of 40 to 160, 10 apart; each seventh is a headline.</summary>
[Collection("Game")]
public sealed class RowListTests : GameTest
{
    const float Top = 20, Bottom = 30, Gap = 10, Seen = 600;
    readonly ScrollView _view;
    readonly RowList _list;
    readonly Node _line, _headline;
    readonly Dictionary<Node, int> _filled = [];
    int _fills;

    public RowListTests()
    {
        var screen = new Node("screen");
        screen.Add<Box>();
        screen.Add<Canvas>();
        var node = new Node("list", screen);
        node.Add<Box>().At(Align.Center).Size = new(500, Seen);
        var content = new Node("content", node);
        content.Add<Box>().At(Align.TopLeft).Width = 500;
        content.Box!.Pad = new(0, Top, 0, Bottom);
        (content.Add<Column>().Gap, content.Get<Column>()!.Align) = (new(Gap), Align.Top);
        _line = Pattern("line");
        _headline = Pattern("headline");
        _view = node.Add<ScrollView>();
        _list = node.Add<RowList>();

        Node Pattern(string name)
        {
            var pattern = new Node(name, content) { Active = false };
            pattern.Add<Box>().Width = 300;
            return pattern;
        }
    }

    [Fact]
    public void Whatever_can_be_seen_has_its_row_wherever_the_list_is_scrolled()
    {
        Show(500);
        var random = new Random(5);
        // Every 25th step leaps by the whole reach up or down, or not at all. The others move -90
        // to 210 for 60 steps, then -210 to 90 for the next 60, so the list drifts down and up in
        // turn.
        for (int i = 0; i < 300; i++)
        {
            // Slowly, in leaps, and beyond both ends.
            float way = i % 25 == 0 ? (random.Next(3) - 1) * _view.Reach.Y : (random.NextSingle() - (i / 60 % 2 == 0 ? .3f : .7f)) * 300;
            _view.Place = new(0, Math.Clamp(_view.Place.Y + way, -50, _view.Reach.Y + 50));
            Steps(1);
            AssertSeen(500);
        }
        // The two patterns are children here as well. One node per row would give over 500, so the
        // bound shows that nodes are used again.
        Assert.InRange(_view.Content!.Node.ChildCount, 8, 20);
    }

    [Fact]
    public void Reloading_keeps_the_place_and_a_list_that_got_short_ends_at_its_end()
    {
        Show(500);
        _list.JumpTo(250);
        Assert.Equal(StartOf(250), _view.Place.Y + Top, .1);
        Assert.NotNull(_list.RowView(250));
        Assert.Null(_list.RowView(249 - 20));
        float place = _view.Place.Y;
        // A finger may be on it.
        var pressed = _list.RowView(251);
        _list.Reload(keepPlace: true);
        Assert.Equal(place, _view.Place.Y);
        Assert.Same(pressed, _list.RowView(251));
        AssertSeen(500);

        // Twelve rows make 1122, plus 110 for gaps and 50 for padding: 1282, still more than the
        // view's 600. Three make 301 and fit into it.
        Show(12, keepPlace: true);
        Assert.Equal(_view.Reach.Y, _view.Place.Y);
        AssertSeen(12);
        Show(3, keepPlace: true);
        AssertSeen(3);
        Show(0);
        AssertSeen(0);
        Show(500);
        Assert.Equal(0, _view.Place.Y);
        AssertSeen(500);
    }

    [Fact]
    public void A_soft_jump_arrives_exactly()
    {
        Show(500);
        _list.JumpTo(40, smooth: true);
        Steps(5);
        Assert.InRange(_view.Place.Y, 100, StartOf(40) - Top - 100);
        Steps(60);
        Assert.Equal(StartOf(40), _view.Place.Y + Top, .1);
        AssertSeen(500);
    }

    [Fact]
    public void Scrolling_leaves_no_garbage_and_fills_a_row_once()
    {
        Show(500);
        // The first run creates what is needed once, so the second measures scrolling alone.
        Scroll();
        (_fills, long before) = (0, GC.GetAllocatedBytesForCurrentThread());
        Scroll();
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
        // 1000 steps of 20 pass 20000, and a row takes about 110 with its gap, so some 185 rows
        // come into view. Filling them twice would exceed 250.
        Assert.InRange(_fills, 150, 250);

        void Scroll()
        {
            _list.JumpTo(0);
            for (int i = 0; i < 1000; i++)
            {
                _view.Place += new System.Numerics.Vector2(0, 20);
                Steps(1);
            }
        }
    }

    [Fact]
    public void Without_heights_each_row_is_as_high_as_its_pattern_or_as_what_it_shows()
    {
        _headline.Destroy();
        new Node("inner", _line).Add<Box>().Width = 10;
        _line.Box!.HeightRule = 70;
        _list.Show(20, static (_, _) => { });
        Assert.Equal(Top + 20 * 70 + 19 * Gap + Bottom, _view.Content!.Height);

        // From here the line gets its height from its inner box, which Fill sets, so a row's
        // height is known once a node was filled with it.
        _line.Box.HeightRule = Length.Hug();
        _list.Show(20, Fill);
        Assert.Equal(StartOf(20) - Gap + Bottom, _view.Content.Height);
        _list.JumpTo(9);
        Steps(1);
        Assert.Equal(HeightOf(9), _list.RowView(9)!.Box!.Height);
        // The heights of these 20 rows all differ, so exactly one active node may be 133 high,
        // that of row 9.
        Assert.Single(_view.Content.Node.Children, node => node.Active && node.Box!.Height == HeightOf(9));

        static void Fill(int row, Node node) => node.Children[0].Box!.Height = HeightOf(row);
    }

    void Show(int count, bool keepPlace = false) => _list.Show(count, row => row % 7 == 0 ? _headline : _line, HeightOf, (row, node) =>
    {
        _filled[node] = row;
        _fills++;
    }, keepPlace);

    /// <summary>
    /// Runs from 40 to 159 and repeats after 120 rows: row 4 gives 148 % 120 = 28, thus 68.
    /// </summary>
    static float HeightOf(int row) => 40 + row * 37 % 120;

    /// <summary>
    /// Rows 0 and 1 are 40 and 77 high, so row 2 starts at 20 + 50 + 87 = 157.
    /// </summary>
    static float StartOf(int row) => Top + Enumerable.Range(0, row).Sum(before => HeightOf(before) + Gap);

    void AssertSeen(int count)
    {
        float top = _view.Node.Box!.Area.Top, place = _view.Place.Y, start = Top;
        // start moves on in the loop's last part, by the height of the row just passed, so
        // continue does not leave it behind.
        for (int row = 0; row < count; start += HeightOf(row++) + Gap)
        {
            if (start + HeightOf(row) <= place || start >= place + Seen) continue;
            var node = _list.RowView(row);
            Assert.NotNull(node);
            Assert.Equal((row, true, row % 7 == 0 ? "headline" : "line"), (_filled[node], node.Active, node.Name));
            var area = node.Box!;
            Assert.Equal((300, HeightOf(row)), (area.Width, area.Height));
            // In the middle, as the column has its rows.
            var middle = _view.Node.ToLocal(node.Position);
            Assert.Equal(0, middle.X, .1);
            Assert.Equal(top + place - start - HeightOf(row) / 2, middle.Y, .1);
        }
        // Finds nodes that were left active without a row; with a count of 0 this is the whole
        // check.
        Assert.Equal(_view.Content!.Node.Children.Count(node => node.Active), Enumerable.Range(0, count).Count(row => _list.RowView(row) != null));
    }
}
