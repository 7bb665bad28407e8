using SkiaSharp;

namespace Brimwold.Desktop;

static class PngFile
{
    public static void Write(string path, SKImage picture)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        png.SaveTo(file);
    }

    /// <summary>Whether it has hardly more than one colour.</summary>
    public static bool IsBlank(SKImage picture)
    {
        using var pixels = picture.PeekPixels();
        var first = pixels.GetPixelColor(0, 0);
        int others = 0;
        for (int y = 0; y < picture.Height; y += 4)
            for (int x = 0; x < picture.Width; x += 4)
            {
                var other = pixels.GetPixelColor(x, y);
                if (Math.Abs(other.Red - first.Red) + Math.Abs(other.Green - first.Green) + Math.Abs(other.Blue - first.Blue) > 24) others++;
            }
        return others < picture.Width * picture.Height / 16 / 100;
    }
}
