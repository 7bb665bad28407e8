/*
 * Draws a figure with one square arm into pixels and checks where it lands and in which colour,
 * first as a single part about its joint, then as frames of a sheet. Both go through Find, which
 * draws a piece, measures what it covers and reads the middle pixel.
 */
using SkiaSharp;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class FigureDrawingTests : EngineTest
{
    /// <summary>A red or blue square of 10 on the ground, 20 to the right; only the arm moves.</summary>
    const string Picture = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="-50 -50 100 100">
          <defs><path id="shape" d="M0-10h10v10H0z"/><clipPath id="all"><path d="M0-90h90v90H0z"/></clipPath></defs>
          <g id="arm" transform="translate(20,0)">
            <g data-skin="Red" clip-path="url(#all)"><use href="#shape" fill="#F00"/></g>
            <g data-skin="Blue"><use href="#shape" fill="#00F"/></g>
          </g>
        </svg>
        """;

    public FigureDrawingTests() => App.Start(new AppOptions
    {
        Content = new MemoryFiles
        {
            ["Man.svg"] = Picture, ["Man.anim"] = "Lift 1\n  arm y 0 0, 1 -30",
            ["rigs/frames.csv"] = "animation,time,alpha\nLift,0,1\nLift,1,0.5",
        },
    });

    [Theory]
    [InlineData("Red", 255, 0)]
    [InlineData("Blue", 0, 255)]
    [InlineData(null, 0, 0)]
    public void A_part_is_drawn_about_its_joint_in_its_skin(string? skin, byte red, byte blue)
    {
        var figure = Assets.Load<Skeleton>("Man")!;
        var (corner, color) = Find(figure, skin, 0);
        // Alpha is the sum of the two: 255 when a skin is drawn, 0 when none is and Find returns
        // its default.
        Assert.Equal(new SKColor(red, 0, blue, (byte)(red + blue)), color);
        if (skin != null) Assert.Equal(new(0, 0), corner);
    }

    [Fact]
    public void Frames_show_the_figure_at_their_moments()
    {
        var sheet = Assets.Load<FrameSheet>("Man")!;
        Assert.Equal(2, sheet.Frames);
        // The part alone sat at 0, 0; a frame includes the arm's shift of 20. In the second frame
        // y -30 lifts it by 30, as the picture's y runs down, and alpha 0.5 gives about 128.
        Assert.Equal((new SKPoint(20, 0), new SKColor(255, 0, 0)), Find(sheet, "Red", 0));
        var (corner, color) = Find(sheet, "Red", 1);
        Assert.Equal(new(20, 30), corner);
        Assert.Equal(128, color.Alpha, 1.0);
    }

    /// <summary>The lower left corner of what a piece shows, y up, and its colour.</summary>
    static (SKPoint Corner, SKColor Color) Find(IDrawnFigure figure, string? skin, int piece)
    {
        using var drawing = new FigureDrawing(figure.Skeleton, skin);
        var area = figure.AreaOf(piece);
        // At two pixels a unit the square of 10 covers 20 pixels, and one clear pixel is half a
        // unit, which is taken off again below.
        var pixels = FigurePart.Draw(area, 2, canvas => figure.Draw(drawing, piece, canvas));
        if (pixels.Box.IsEmpty) return default;
        // One clear pixel stands round it.
        var found = new FigurePart(pixels, area, 2).Area.Grow(-.5f);
        var rgba = new byte[pixels.Box.Width * pixels.Box.Height * 4];
        pixels.Unpack(rgba, pixels.Box.Width * 4);
        // Four bytes a pixel; the middle lies well away from the square's edges.
        var middle = rgba.AsSpan(((pixels.Box.Height / 2) * pixels.Box.Width + pixels.Box.Width / 2) * 4, 4);
        return (new(found.X, found.Y), new SKColor(middle[0], middle[1], middle[2], middle[3]));
    }
}
