/*
 * Lays a sheet with a hole over a button and checks which touches get through and what the mask
 * tells about its target. The button lies on a canvas of order 0 and the sheet on one of order 1,
 * so touches outside the hole land on the sheet. The mask looks at its target as frames pass, so
 * each move is followed by a step before the callbacks are read.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class ImageAreaMaskTests : GameTest
{
    readonly ImageAreaMask _mask;
    readonly Node _button;
    readonly List<string> _told = [];

    /// <summary>A sheet over a button of 200 × 100 whose middle stands at 300, 400.</summary>
    public ImageAreaMaskTests()
    {
        _button = new("button", Canvas(0));
        _button.Add<Box>().At(Align.BottomLeft, 200, 350).Size = new(200, 100);
        _button.Add<TouchArea>();
        App.Step();
        // Asleep until the mask has its target and callbacks, so that it starts with them.
        var sheet = Node.Asleep("sheet");
        sheet.Add<Box>();
        sheet.Add<Image>();
        sheet.Add<TouchArea>();
        _mask = sheet.Add(new ImageAreaMask
        {
            TargetArea = _button.Box, OnTargetPosChange = () => _told.Add("moved"), OnAreaOutOfView = () => _told.Add("out"), OnHideInHierarchy = () => _told.Add("hidden"),
        });
        sheet.Release(Canvas(1));
    }

    /// <summary>
    /// The hole reaches 5 beyond the button on each side, from 195, 345 to 405, 455. Its lower
    /// edges belong to it and its upper ones do not: 404, 454 gets through, but 405 or 455 does
    /// not.
    /// </summary>
    [Theory]
    [InlineData(195, 345, true)]
    [InlineData(300, 400, true)]
    [InlineData(404, 454, true)]
    [InlineData(405, 400, false)]
    [InlineData(300, 455, false)]
    [InlineData(800, 1500, false)]
    public void Only_what_lies_in_the_hole_can_be_touched(float x, float y, bool reaches) =>
        Assert.Equal(reaches, Canvases.Touched(new(x, y)) != _mask.Node);

    [Fact]
    public void The_hole_follows_its_target_and_tells_where_it_is()
    {
        Assert.Equal(new Rect(195, 345, 210, 110), _mask.Image!.Hole);
        // Drops what was told when the hole was first placed.
        _told.Clear();
        Move(.004f, 0);
        Assert.Equal("", Told());
        // A move of .004 is too small to be told; with .006 more, .010 in all, it is.
        Move(.006f, 0);
        Assert.Equal("moved", Told());
        // Brings the upper edge of the hole from 455 to -5, just out of view.
        Move(0, -460);
        Assert.Equal(("out", true), (Told(), _mask.IsAreaOutOfView));
        Move(0, 460);
        Assert.Equal(("moved", false), (Told(), _mask.IsAreaOutOfView));
        _button.Active = false;
        // A hidden target is told as hidden only, although it has moved as well. A destroyed one
        // is told the same way.
        Move(0, 100);
        Assert.Equal("hidden", Told());
        _button.DestroyNow();
        App.Step();
        Assert.Equal("hidden", Told());
    }

    [Fact]
    public void The_hole_stays_over_its_target_when_the_window_is_made_higher()
    {
        Offscreen.Resize(540, 1200);
        Steps(2);
        // The point at 470 lies above the upper edge at 455, so it shows that the hole has neither
        // moved nor grown.
        Assert.Equal((_button, _mask.Node), (Canvases.Touched(new(300, 400)), Canvases.Touched(new(300, 470))));
    }

    void Move(float x, float y)
    {
        _button.Position += new Vector3(x, y, 0);
        App.Step();
    }

    string Told()
    {
        var told = string.Join(' ', _told);
        // Empties the list, so each call returns only what came since the last.
        _told.Clear();
        return told;
    }

    static Node Canvas(int order)
    {
        var node = new Node($"canvas {order}");
        node.Add<Box>();
        node.Add<Canvas>().Order = order;
        return node;
    }
}
