/*
 * Checks the pixels Painter produces: sliced sprites, sheet cells, clips, pies, texture changes
 * and outlines. Each test runs through Card.Run on the graphics thread, draws into a small picture
 * and reads single pixels. Painter coordinates have y upwards while bitmap rows count downwards,
 * which Lit converts.
 */
using System.Numerics;
using SkiaSharp;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class PainterTests
{
    static readonly Place Here = new(Matrix3x2.Identity);

    [Fact]
    public void JointsOfSlicedPicturesAreNeitherLeftOutNorDrawnTwice() => Card.Run(() =>
    {
        // Half clear: a gap would be darker, an overlap lighter.
        var measures = new PictureMeasures(new(16, 16), default, new Margins(5, 4, 6, 3), new Dictionary<string, Vector2>());
        var sprite = new Sprite("half", measures) { Cut = new Cut(Card.Plain(Color.White.WithAlpha(.5f)), new(0, 0, 1, 1)) };
        // Size 4 is less than any two of the margins together, so the borders have to shrink.
        foreach (float size in new[] { 4f, 10.7f, 23.4f, 50 })
            foreach (float scale in new[] { .37f, 1, 1.618f })
            {
                // Crooked scales and offsets put the joints between pixel edges, where gaps and
                // overlaps would show.
                var place = new Place(Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(3.3f, 2.7f));
                using var picture = Card.Draw(90, 90, painter => painter.Sprite(sprite, new Rect(0, 0, size, size * .9f), place, new Paint()));
                // Black and one grey; a faulty joint would add a third colour.
                Assert.Equal(2, picture.Pixels.Distinct().Count());
            }
    });

    [Fact]
    public void ACellOfASheetIsWhereItWasDrawnThoughClearEdgesAreNotPacked() => Card.Run(() =>
    {
        // Three cells of 10 × 10, clear but for the right half of the first, the second, and the left half of the third.
        var measures = new PictureMeasures(new(30, 10), default, null, new Dictionary<string, Vector2>());
        // The packed part starts at 5 of 30 pixels and is 20 wide, so the outer halves of the
        // first and last cell have no pixels in the texture.
        var sheet = new Sprite("sheet", measures) { Cut = new Cut(Card.Plain(Color.White), new(1 / 6f, 0, 2 / 3f, 1)) };
        using var picture = Card.Draw(120, 40, painter =>
        {
            for (int cell = 0; cell < 3; cell++) painter.Cell(sheet, 3, 1, cell, new(cell * 40, 0, 40, 40), Here, new Paint());
        });
        // Each cell is drawn 40 wide; this looks at the middle of each half of 20.
        Assert.Equal([false, true, true, true, true, false], Enumerable.Range(0, 6).Select(half => Lit(picture, half * 20 + 10, 20)));
    });

    [Fact]
    public void ClipsNarrowEachOtherAlsoWhenTurned() => Card.Run(() =>
    {
        using var picture = Card.Draw(100, 100, painter =>
        {
            painter.PushClip(new(10, 10, 60, 60), Here);
            // A square standing on its corner at (50, 50), which reaches 28.3 to each side.
            painter.PushClip(new(-20, -20, 40, 40), new Place(Matrix3x2.CreateRotation(MathF.PI / 4) * Matrix3x2.CreateTranslation(50, 50)));
            painter.Fill(new(0, 0, 100, 100), Here, new Paint());
            painter.PopClip();
            painter.PopClip();
            // Lies outside both clips and shows only if both were taken off again.
            painter.Fill(new(90, 90, 10, 10), Here, new Paint());
        });
        Assert.True(Lit(picture, 50, 50) && Lit(picture, 50, 26) && Lit(picture, 68, 50));
        // The first and last points are inside the turned square but beyond 70, the edge of the
        // first clip. The other two are inside the first clip but outside the turned square.
        Assert.False(Lit(picture, 72, 50) || Lit(picture, 33, 33) || Lit(picture, 66, 33) || Lit(picture, 50, 74));
        Assert.True(Lit(picture, 95, 95));
    });

    [Theory]
    [InlineData(.1f, "1000")]
    [InlineData(.4f, "1100")]
    [InlineData(.6f, "1110")]
    [InlineData(.9f, "1111")]
    public void APieGrowsClockwiseFromTheTop(float amount, string quarters) => Card.Run(() =>
    {
        var region = Card.Plain(Color.White);
        using var picture = Card.Draw(100, 100, painter => painter.Quad(region, new(0, 0, 100, 100), Here, new Paint { Pie = amount }));
        // Right after the start of each quarter.
        var seen = new[] { (55, 90), (90, 45), (45, 10), (10, 55) }.Select(at => Lit(picture, at.Item1, at.Item2) ? '1' : '0');
        Assert.Equal(quarters, string.Concat(seen));
    });

    [Fact]
    public void MoreTexturesThanTheCardTakesAtOnceKeepTheirOrder() => Card.Run(() =>
    {
        var regions = Enumerable.Range(0, 20).Select(i => Card.Plain(new Color(i / 20f, 1, 0))).ToArray();
        using var picture = Card.Draw(200, 10, painter =>
        {
            for (int i = 0; i < 20; i++) painter.Quad(regions[19 - i], new(i * 10, 0, 10, 10), Here, new Paint());
            // Covers the first row, which has the colours reversed. If the order were lost, the
            // field at the left could show red 242 instead of 0.
            for (int i = 0; i < 20; i++) painter.Quad(regions[i], new(i * 10, 0, 10, 10), Here, new Paint());
        });
        for (int i = 0; i < 20; i++) Assert.Equal(i / 20f * 255, picture.GetPixel(i * 10 + 5, 5).Red, 1f);
    });

    [Fact]
    public void PicturesOfAFullAtlasAreShownBeforeOthersTakeTheirPlace() => Card.Run(() =>
    {
        // A page of 32 has room for just one picture of 28, so the second and third Add each empty
        // it, which makes Generation 2. Quads already asked for must be drawn before their pixels
        // are replaced.
        var atlas = new DynamicAtlas(pageSize: 32, maxPages: 1);
        Region Add(byte red) => atlas.Add(28, 28, Enumerable.Range(0, 28 * 28 * 4).Select(i => (i % 4) switch { 0 => red, 3 => (byte)255, _ => (byte)0 }).ToArray());
        using var picture = Card.Draw(30, 10, painter =>
        {
            for (int i = 0; i < 3; i++) painter.Quad(Add((byte)(100 + i * 50)), new(i * 10, 0, 10, 10), Here, new Paint());
        });
        Assert.Equal([100, 150, 200], new[] { 5, 15, 25 }.Select(x => (int)picture.GetPixel(x, 5).Red));
        Assert.Equal(2, atlas.Generation);
    });

    [Fact]
    public void AFigureFadesWithItsRimAsAWhole() => Card.Run(() =>
    {
        var figure = new Node();
        var outline = figure.Add<Outline>();
        (outline.Rim, outline.Color) = (new Color(0, 0, 1), Color.White.WithAlpha(.5f));
        // The squares span -3 to 1 and -1 to 3. Faded one by one they would give a red of about
        // 191 where they overlap, instead of 128.
        foreach (float x in new[] { -1, 1 }) new Node("part", figure) { LocalPosition = new(x, 0, 0) }.Add<Square>();
        // 1920 pixels for 20 units make 96 pixels a unit.
        new Node().Add<Camera>().HalfHeight = 10;
        using var picture = SKBitmap.FromImage(Offscreen.Picture(1080, 1920));
        // The parts overlap in the middle and touch the rim 3 units from it, 96 pixels each.
        Assert.Equal(new SKColor(128, 0, 0), picture.GetPixel(540, 960));
        // The figure ends 288 pixels from the middle: 280 is still inside, 291 on the rim and 297
        // beyond it.
        Assert.Equal(new SKColor(128, 0, 0), picture.GetPixel(540 + 280, 960));
        Assert.Equal(new SKColor(0, 0, 128), picture.GetPixel(540 + 291, 960));
        Assert.Equal(SKColors.Black, picture.GetPixel(540 + 297, 960));
    });

    /// <summary>
    /// With a height of 100, 90 up is row 9 of the bitmap.
    /// </summary>
    static bool Lit(SKBitmap picture, int x, int up) => picture.GetPixel(x, picture.Height - 1 - up).Red > 128;

    sealed class Square : Drawable
    {
        protected internal override void Draw(Painter painter, in Place place) => painter.Fill(new(-2, -2, 4, 4), place, new Paint(new Color(1, 0, 0)));
    }
}
