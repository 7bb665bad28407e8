/*
 * Writes pictures as PNG files and tells whether one shows anything.
 */
using SkiaSharp;

namespace Brimwold.Desktop;

static class PngFile
{
    public static void Write(string path, SKImage picture)
    {
        // A bare file name has an empty folder part, which CreateDirectory would refuse.
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        png.SaveTo(file);
    }

    public static bool IsBlank(SKImage picture)
    {
        using var pixels = picture.PeekPixels();
        var colors = pixels.GetPixelSpan<uint>();
        // Blank means one colour throughout, whichever it is.
        return !colors.ContainsAnyExcept(colors[0]);
    }
}
