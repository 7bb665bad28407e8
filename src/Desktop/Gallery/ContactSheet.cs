/*
 * Shrinks pictures as they come in and draws them, sorted by name, onto one sheet. Several threads
 * may call Add at once, but Draw must wait until they are done, since it sorts and reads the list
 * without the lock. The small copies belong to the sheet until Dispose; the image from Draw
 * belongs to the caller.
 */
using SkiaSharp;

namespace Brimwold.Desktop;

/// <summary>Small copies of many pictures side by side, with their names.</summary>
sealed class ContactSheet : IDisposable
{
    const int Width = 2400, Cell = 420, Gap = 16, Caption = 22;

    readonly List<(string Name, SKImage Picture)> _pictures = [];

    public void Add(string name, SKImage picture)
    {
        // Never enlarges. A picture of 1080 x 2400 gets the scale 420 / 2400 = 0.175 and becomes
        // 189 x 420.
        float scale = Math.Min(1, Math.Min((float)Cell / picture.Height, (Width - 2f * Gap) / picture.Width));
        var size = new SKImageInfo(Math.Max(1, (int)(picture.Width * scale)), Math.Max(1, (int)(picture.Height * scale)));
        using var copy = new SKBitmap(size);
        using var canvas = new SKCanvas(copy);
        canvas.DrawImage(picture, new SKRect(0, 0, size.Width, size.Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        // Only the list needs the lock; the scaling above can run on several threads at once.
        lock (_pictures) _pictures.Add((name, SKImage.FromBitmap(copy)));
    }

    public SKImage Draw()
    {
        // Pictures arrive in any order. Sorting has to come before Arrange, whose places go by
        // index.
        _pictures.Sort((a, b) => string.CompareOrdinal(a.Name, b.Name));
        var places = Arrange(out int wide, out int high);
        using var sheet = new SKBitmap(wide, high);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 15);
        using var ink = new SKPaint { Color = new(0xFFAEB8F2), IsAntialias = true };
        canvas.Clear(new(0xFF2B3362));
        for (int i = 0; i < places.Length; i++)
        {
            canvas.DrawImage(_pictures[i].Picture, places[i], SKSamplingOptions.Default);
            canvas.DrawText(_pictures[i].Name, places[i].X, places[i].Y + _pictures[i].Picture.Height + 16, SKTextAlign.Left, font, ink);
        }
        return SKImage.FromBitmap(sheet);
    }

    public void Dispose()
    {
        foreach (var (_, picture) in _pictures) picture.Dispose();
    }

    /// <summary>In rows from left to right, each as high as its highest picture.</summary>
    SKPoint[] Arrange(out int wide, out int high)
    {
        var places = new SKPoint[_pictures.Count];
        int x = Gap, y = Gap, row = 0;
        wide = Gap;
        for (int i = 0; i < places.Length; i++)
        {
            var picture = _pictures[i].Picture;
            // Captions need some room too.
            int width = Math.Max(picture.Width, 9 * _pictures[i].Name.Length);
            // The first picture of a row never breaks it, or a very wide one would leave an empty
            // row above. Pictures 189 wide with short names stand eleven to a row.
            if (x > Gap && x + width > Width - Gap) (x, y, row) = (Gap, y + row + Caption + Gap, 0);
            places[i] = new(x, y);
            wide = Math.Max(wide, x += width + Gap);
            row = Math.Max(row, picture.Height);
        }
        high = y + row + Caption + Gap;
        return places;
    }
}
