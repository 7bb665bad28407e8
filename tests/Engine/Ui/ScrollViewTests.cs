/*
 * Checks how a ScrollView moves its content under drags, flicks, the wheel and a Position set from
 * code. The views come from PutScroll and are 600 high with rows of 100, so 20 rows leave 1400
 * units to scroll. Pushed measures how far the content has left its start, and Rest runs updates
 * until the view stands still. Velocities are per second, at 60 updates to the second.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class ScrollViewTests : InterfaceTest
{
    /// <summary>How far the content was pushed up from its start.</summary>
    static float Pushed(ScrollView view) => view.Content!.Node.LocalPosition.Y - view.Node.Box!.Area.Top;

    /// <summary>
    /// Stops after 1000 updates at the latest, so a view that never settles fails a comparison
    /// instead of hanging the run.
    /// </summary>
    static float Rest(ScrollView view)
    {
        for (int i = 0; i < 1000 && view.IsMoving; i++) App.Step();
        return Pushed(view);
    }

    [Fact]
    public void ContentFollowsTheFingerExactly()
    {
        var view = PutScroll(Screen, 20);
        App.Step();
        Down(300, 300);
        Move(300, 350);
        float first = Pushed(view);
        // The way that made it a drag is not made up for.
        Assert.Equal(30, first, .01);
        foreach (float y in new[] { 400, 460, 455, 390 })
        {
            Move(300, y);
            // Goes up and down again: from here on the content keeps the same distance to the
            // finger, in both directions.
            Assert.Equal(y - 350, Pushed(view) - first, .01);
        }
    }

    [Fact]
    public void FlickGlidesOnAtTheSpeedOfItsLastMoments()
    {
        var view = PutScroll(Screen, 200);
        App.Step();
        // Slow at first, then 20 units in each update.
        Drag(new(300, 200), new(300, 240), 40, release: false);
        for (int i = 1; i <= 10; i++) Move(300, 240 + 20 * i);
        float before = Pushed(view);
        Up(300, 440);
        // 20 units in each of 60 updates make 1200 a second. The mean of the whole drag, 240 units
        // in 50 updates, would give only 288.
        Assert.Equal(1200, view.Velocity.Y, 60.0);
        float step = Pushed(view) - before;
        // The update that lifts the finger already glides, so the content does not halt for a
        // moment.
        Assert.Equal(20, step, 2.0);
        Assert.InRange(Rest(view) - before, 500, 650);
    }

    [Fact]
    public void FingerThatRestsBeforeItLeavesThrowsNothing()
    {
        var view = PutScroll(Screen, 200);
        App.Step();
        Drag(new(300, 200), new(300, 400), 5, release: false);
        // The drag was fast, 40 units in each update, but ten updates of rest leave nothing of
        // that speed.
        Steps(10);
        float before = Pushed(view);
        Up(300, 400);
        Assert.Equal(before, Rest(view));
    }

    [Fact]
    public void TouchStopsAGlideAndIsNoTap()
    {
        var view = PutScroll(Screen, 200);
        var button = view.Content!.Node.Add<Button>();
        int clicks = 0;
        button.Clicked += () => clicks++;
        App.Step();
        Drag(new(300, 200), new(300, 500), 5);
        Steps(5);
        // This touch catches the content while it glides, so lifting it again must not press the
        // button that lies there.
        Down(300, 300);
        float stopped = Pushed(view);
        Steps(5);
        Assert.Equal(stopped, Pushed(view));
        Up(300, 300);
        Assert.Equal(stopped, Rest(view));
        Assert.Equal(0, clicks);
        // Now the view is at rest, and the same touch is an ordinary click.
        Tap(300, 300);
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EndPullsBackOrHolds(bool elastic)
    {
        var view = PutScroll(Screen, 20);
        view.Elastic = elastic;
        App.Step();
        Drag(new(300, 600), new(300, 300), 10, release: false);
        float pulled = -Pushed(view);
        // The finger went 300 units, but an elastic view gives way by much less than that. The
        // other kind does not move at all.
        if (elastic) Assert.InRange(pulled, 80, 200);
        else Assert.Equal(0, pulled);
        Up(300, 300);
        Assert.Equal(0, Rest(view), .01);

        // A hard flick runs over the other end by a little at most, and comes back.
        Drag(new(300, 150), new(300, 650), 3);
        float most = 0;
        for (int i = 0; i < 300; i++)
        {
            App.Step();
            most = Math.Max(most, Pushed(view));
        }
        // The end lies at 2000 - 600 = 1400. Only the elastic view may pass it, and by 300 at
        // most.
        Assert.InRange(most, 1400, elastic ? 1700 : 1400);
        Assert.Equal(1400, Rest(view), .01);
    }

    [Fact]
    public void PositionIsReadFromTheContentAndToldAfterEveryMove()
    {
        var view = PutScroll(Screen, 20);
        var told = new List<Vector2>();
        Steps(2);
        view.Scrolled += told.Add;
        Assert.Equal(new(0, 1), view.Position);

        view.Position = new(0, .25f);
        App.Step();
        // Position counts from 1 at the start to 0 at the end, so .25 leaves three quarters of
        // 1400 behind, which is 1050.
        Assert.Equal(1050, Pushed(view), .01);
        view.Content!.AnchoredPosition = new(0, 700);
        App.Step();
        // Too far for a content that has become shorter: it is pulled back.
        view.Content.Height = 1000;
        Steps(100);
        Assert.Equal(.25f, told[0].Y, .001f);
        Assert.Equal(.5f, told[1].Y, .001f);
        Assert.Equal(0, told[^1].Y, .001f);
        // 1000 units of content in a view of 600 leave 400, so the view is now at its end and
        // Position reads 0.
        Assert.Equal(400, Pushed(view), .01);
        int count = told.Count;
        Steps(5);
        Assert.Equal(count, told.Count);

        // Known at once, even when the content grew in this very frame.
        view.Content.Height = 2600;
        view.Position = new(0, 0);
        Assert.Equal(2000, Pushed(view), .01);
    }

    /// <summary>
    /// A view takes the drag if it scrolls that way and still has room. The list stands at its
    /// start, so pulling it down falls to the page, and a way of 200 across and 30 up goes to the
    /// pager.
    /// </summary>
    [Theory]
    [InlineData("down a list in a pager", 0, 200, "list")]
    [InlineData("across a list in a pager", -200, 30, "pager")]
    [InlineData("beyond the start of a list in a longer page", 0, -200, "page")]
    [InlineData("on in a list in a longer page", 0, 200, "list")]
    public void DragBelongsToTheViewThatHasRoomForIt(string where, float x, float y, string expected)
    {
        var outer = Put<ScrollView>(Screen, 0, 0, 1000, 1000);
        outer.Content = new Node("content", outer.Node).Add<Box>().At(Align.TopLeft);
        bool pager = where.EndsWith("pager");
        (outer.Horizontal, outer.Vertical) = (pager, !pager);
        outer.Content.Size = pager ? new(3000, 1000) : new(1000, 3000);
        var list = PutScroll(outer.Content.Node, 20);
        list.Node.Box!.At(Align.TopLeft, 200, -200);
        App.Step();
        // In its middle the outer view could move either way, so it is never lack of room there
        // that gives the drag to the list.
        outer.Position = new(.5f, .5f);
        // Brings the list back under the finger at 400, 500, since the line before has moved it
        // along with the content.
        list.Node.Position = new(200, 800, 0);
        Vector3 pagePlace = outer.Content.Node.LocalPosition, listPlace = list.Content!.Node.LocalPosition;

        Drag(new(400, 500), new(400 + x, 500 + y), 5, release: false);
        // If both had moved, the two names would stand together and match no expected value.
        string moved = (list.Content.Node.LocalPosition != listPlace ? "list" : "") + (outer.Content.Node.LocalPosition == pagePlace ? "" : pager ? "pager" : "page");
        Assert.Equal(expected, moved);
    }

    [Fact]
    public void WheelScrollsSoftlyAndStopsAtTheEnds()
    {
        var view = PutScroll(Screen, 20);
        App.Step();
        Input.PointerMove(Input.Mouse, new(300, 300));
        Input.Wheel(-2);
        App.Step();
        float first = Pushed(view);
        Assert.InRange(first, 50, 200);
        // Two steps of the wheel make 400 units, spread over several updates.
        Assert.Equal(400, Rest(view), 1.0);
        Input.Wheel(5);
        Assert.Equal(400, Pushed(view), 1.0);
        // The wheel is heard only in an update. Without this one the view would still be at rest,
        // and Rest would return at once.
        App.Step();
        Assert.Equal(0, Rest(view), .01);
    }

    [Fact]
    public void WheelLeavesAloneWhatAFingerHolds()
    {
        var view = PutScroll(Screen, 20);
        App.Step();
        Drag(new(300, 300), new(300, 400), 40, release: false);
        float held = Pushed(view);
        Input.PointerMove(Input.Mouse, new(300, 300));
        Input.Wheel(-5);
        Steps(10);
        Up(300, 400);
        // Five steps would have been 1000 units, yet the content stays where the finger left it,
        // also after the lift.
        Assert.Equal(held, Rest(view), 1.0);
    }

    [Fact]
    public void SmallContentStaysAtItsStart()
    {
        var view = PutScroll(Screen, 3);
        App.Step();
        Drag(new(300, 300), new(300, 600), 5, release: false);
        Assert.Equal(0, Pushed(view));
        // Content of 300 in a view of 600 has no way to go, and Position still reads as the start.
        Assert.Equal(new(0, 1), view.Position);
    }
}
