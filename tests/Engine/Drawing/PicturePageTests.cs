/*
 * Lays six pictures on one page and compares the page's pixels with what was drawn. Picture draws
 * coloured points and pairs the pixels with a sprite; Lay places the pairs, Publish comes before
 * the sprites' Cut is read, and Next hands out the page in pieces until IsUploaded. The test puts
 * the pieces together in an array and looks each picture up there by its Cut.
 */
using SkiaSharp;

namespace Brimwold.Engine.Tests;

public sealed class PicturePageTests
{
    /// <summary>Every pixel of it has another colour, so that none can be mistaken.</summary>
    static SKColor ColorAt(int picture, int x, int y) => new((byte)(x + 1), (byte)(y + 1), (byte)(picture * 20 + 1));

    static (Sprite, PicturePixels) Picture(int number, int width, int height, SKRectI drawn, bool trim)
    {
        var pixels = PicturePixels.Draw(width, height, trim, canvas =>
        {
            // Bottom and Right are exclusive. What lies outside drawn stays transparent, which
            // gives trimming something to cut off.
            for (int y = drawn.Top; y < drawn.Bottom; y++)
                for (int x = drawn.Left; x < drawn.Right; x++) canvas.DrawPoint(x, y, ColorAt(number, x, y));
        });
        return (new Sprite($"{number}", PictureMeasures.Placeholder), pixels);
    }

    [Fact]
    public void EveryPictureIsWholeAndNoNeighbourTouchesIt()
    {
        (int Width, int Height, SKRectI Drawn, bool Trim)[] pictures =
        [
            (40, 30, new(0, 0, 40, 30), true), (64, 64, new(20, 10, 30, 50), true), (64, 64, new(20, 10, 30, 50), false),
            (200, 1500, new(0, 3, 200, 1400), true), (1, 1, new(0, 0, 1, 1), true), (9, 120, new(4, 0, 9, 120), true),
        ];
        var drawn = pictures.Select((p, i) => Picture(i, p.Width, p.Height, p.Drawn, p.Trim)).ToArray();
        var page = Assert.Single(PicturePage.Lay(drawn));
        page.Publish();

        var card = new SKColor[page.Texture.Width, page.Texture.Height];
        byte[] buffer = [];
        while (!page.IsUploaded)
        {
            // Next may replace the buffer, hence the ref and the empty start. A piece comes row by
            // row with four bytes a pixel, so pixel i lies in column i % Width and row i / Width.
            var piece = page.Next(ref buffer);
            for (int i = 0; i < piece.Width * piece.Height; i++)
                card[piece.X + i % piece.Width, piece.Y + i / piece.Width] = new(buffer[i * 4], buffer[i * 4 + 1], buffer[i * 4 + 2], buffer[i * 4 + 3]);
        }
        for (int i = 0; i < pictures.Length; i++)
        {
            var (width, height, box, trim) = pictures[i];
            var (region, part) = drawn[i].Item1.Cut!.Value;
            if (!trim) Assert.Equal(new Rect(0, 0, 1, 1), part);
            int u0 = (int)MathF.Round(region.U0 * page.Texture.Width), v0 = (int)MathF.Round(region.V0 * page.Texture.Height);
            int u1 = (int)MathF.Round(region.U1 * page.Texture.Width), v1 = (int)MathF.Round(region.V1 * page.Texture.Height);
            // The part is a share of the picture counted from below, pixels count from above: with
            // a height of 64 and Top at 54/64, the first row kept is 64 - 54 = 10.
            int left = (int)MathF.Round(part.X * width), top = (int)MathF.Round((1 - part.Top) * height);
            // Trimming may leave an empty rim but must not lose a drawn pixel.
            Assert.True(left <= box.Left && top <= box.Top && left + u1 - u0 >= box.Right && top + v1 - v0 >= box.Bottom);
            // Two pixels around it repeat its edge.
            for (int v = v0 - 2; v < v1 + 2; v++)
                for (int u = u0 - 2; u < u1 + 2; u++)
                {
                    // Outside the region the clamp takes the nearest pixel of its edge: u = u0 - 2
                    // gives x = left.
                    int x = left + Math.Clamp(u, u0, u1 - 1) - u0, y = top + Math.Clamp(v, v0, v1 - 1) - v0;
                    Assert.Equal(box.Contains(x, y) ? ColorAt(i, x, y) : SKColor.Empty, card[u, v]);
                }
        }
    }
}
