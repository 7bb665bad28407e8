/*
 * Checks that a scrolling view can be locked against drags and that Goto glides to a place within
 * its ends. PutView and Flick are inherited; the content is widened to 2000 against a view of 400,
 * so there is room to scroll.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class ScrollRectBaseTests : ScrollTest
{
    readonly ScrollRectBase _view;

    /// <summary>A view of 400 × 300 in the lower left corner.</summary>
    public ScrollRectBaseTests()
    {
        var screen = new Node("screen");
        screen.Add<Box>();
        screen.Add<Canvas>();
        _view = PutView(screen, horizontal: true);
    }

    [Fact]
    public void CannotBeDraggedWhileForbidden()
    {
        int drags = 0, clicks = 0;
        _view.Content!.Width = 2000;
        _view.BeginDrag = _view.Drag = _view.EndDrag = _ => drags++;
        _view.OnClick = () => clicks++;
        _view.DragDisableForce = true;
        // A refused flick must not count as a click either: the one click comes from the press and
        // release on the spot.
        Flick(-50);
        Input.PointerDown(1, new(200, 100));
        Input.PointerUp(1, new(200, 100));
        Steps(1);
        Assert.Equal((0, 1, 0f), (drags, clicks, _view.Content.AnchoredPosition.X));

        _view.DragDisableForce = false;
        Flick(-50);
        Assert.True(drags >= 3);
        Assert.True(_view.Content.AnchoredPosition.X < 0);
    }

    [Theory]
    [InlineData(-500, -500)]
    [InlineData(-9000, -1600)]
    public void GlidesToAPlaceWithinItsEnds(float place, float end)
    {
        _view.Content!.Width = 2000;
        // The furthest place is 400 - 2000 = -1600, so -9000 ends there.
        _view.Goto(place, true);
        Steps(100);
        Assert.Equal(end, _view.Content.AnchoredPosition.X, 3f);
        float rest = _view.Content.AnchoredPosition.X;
        Steps(10);
        Assert.Equal(rest, _view.Content.AnchoredPosition.X);
    }
}
