using Brimwold.Engine;
using SkiaSharp;

namespace Brimwold.Content;

/// <summary>Every picture can be read, has measures that make sense, and shows something; what flies and bursts in battle is not cut off at its border.</summary>
static class PictureChecks
{
    /// <summary>Pixels of the longer side: enough to see whether there is anything.</summary>
    const float Size = 64;

    /// <summary>Pixels around a picture in which something of it may lie.</summary>
    const int Around = 40;

    /// <summary>Here nothing is meant to run over the border.</summary>
    static readonly string[] Free = ["art/bullets/", "art/drops/", "art/fx/"];

    public static IEnumerable<Problem> Draw() =>
        ContentFiles.Of("art", ".svg").AsParallel().AsOrdered().Select(Draw).OfType<Problem>();

    static Problem? Draw(string path)
    {
        try
        {
            var size = PictureMeasures.Read(path, Assets.Files!.ReadText(path)!).Size;
            using var content = Assets.Files!.Open(path)!;
            using var picture = new SvgPicture(path, content);
            float scale = Size / Math.Max(size.X, size.Y);
            int width = (int)MathF.Ceiling(size.X * scale), height = (int)MathF.Ceiling(size.Y * scale);
            var pixels = PicturePixels.Draw(width, height, trim: true, canvas => picture.Draw(canvas, width, height));
            if (pixels.Box.IsEmpty) return new(path, 0, 0, "shows nothing");
            return Array.Exists(Free, path.StartsWith) && IsCut(picture, (int)size.X, (int)size.Y) ? new(path, 0, 0, "its border cuts off a part of what is drawn") : null;
        }
        catch (ContentException e) { return e.Problem; }
    }

    /// <summary>Whether anything can be seen beyond the border, but for the rim of a line and the end of a glow.</summary>
    static bool IsCut(SvgPicture picture, int width, int height)
    {
        const int few = 4, faint = 128;
        using var bitmap = new SKBitmap(width + 2 * Around, height + 2 * Around);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(Around, Around);
        canvas.ClipRect(new(-1, -1, width + 1, height + 1), SKClipOperation.Difference);
        picture.Draw(canvas, width, height);
        return bitmap.Pixels.Count(static pixel => pixel.Alpha > faint) > few;
    }
}
