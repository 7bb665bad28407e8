/*
 * Drags a pointer over a list that lies inside a larger view and checks which of the two moves.
 * The outer view scrolls along one axis and the list along the other, and ScrollChildExt on the
 * list decides between them.
 */
using System.Numerics;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class ScrollChildTests : ScrollTest
{
    /// <summary>
    /// The list also keeps a slanting drag: 120 across and 80 along still moves it, while 80 across
    /// and 10 along goes to the outer view.
    /// </summary>
    [Theory]
    [InlineData(0, 80, false, true)]
    [InlineData(120, 80, false, true)]
    [InlineData(80, 10, false, false)]
    [InlineData(80, 0, true, true)]
    [InlineData(80, 120, true, true)]
    [InlineData(10, 80, true, false)]
    public void GivesADragToTheViewOfItsDirection(float x, float y, bool sideways, bool inner)
    {
        var screen = new Node("screen");
        screen.Add<Box>();
        screen.Add<Canvas>();
        var view = PutView(screen, horizontal: true);
        (view.Horizontal, view.Vertical) = (!sideways, sideways);
        view.Content!.Size = new(2000, 2000);
        var list = PutView(view.Content.Node, sideways);
        list.Node.Box!.At(Align.TopLeft);
        list.Node.Add<ScrollChildExt>();
        list.Content!.Size = new(2000, 2000);
        Steps(3);
        Input.PointerDown(1, new(200, 100));
        // Four moves, one a frame, lead from half of the offset to twice the offset.
        for (int i = 1; i <= 4; i++)
        {
            Input.PointerMove(1, new Vector2(200, 100) + new Vector2(-x, y) * i / 2);
            Steps(1);
        }
        Assert.Equal(inner, list.Content.AnchoredPosition != default);
        Assert.Equal(!inner, view.Content.AnchoredPosition != default);
    }
}
