using Brimwold.Engine;

namespace Brimwold.Content;

/// <summary>Every picture can be read, has measures that make sense, and shows something.</summary>
static class PictureChecks
{
    /// <summary>Pixels of the longer side: enough to see whether there is anything.</summary>
    const float Size = 64;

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
            return pixels.Box.IsEmpty ? new(path, 0, 0, "shows nothing") : null;
        }
        catch (ContentException e) { return e.Problem; }
    }
}
