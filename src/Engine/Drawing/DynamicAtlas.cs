namespace Brimwold.Engine;

/// <summary>
/// Texture pages that fill up with small pictures made at run time: glyphs, parts of rigs.
/// A picture stays until <see cref="Clear"/>; then its owner makes it anew when it is needed.
/// </summary>
/// <param name="shrinks">As for a <see cref="Texture"/>: the pictures are also shown much smaller than they were made.</param>
public sealed class DynamicAtlas(int pageSize = 2048, int maxPages = 4, bool shrinks = false)
{
    readonly List<Page> _pages = [];
    readonly int _gap = shrinks ? 4 : 1;
    byte[] _pixels = [];

    public int PageSize { get; } = pageSize;
    public int MaxPages { get; } = maxPages;

    /// <summary>Grows with every <see cref="Clear"/>: cached regions of an older generation are void.</summary>
    public int Generation { get; private set; }

    /// <summary>Finds room and uploads; clears everything first when all pages are full. Keeps a clear border round the picture.</summary>
    public Region Add(int width, int height, ReadOnlySpan<byte> rgba)
    {
        int wide = width + 2 * _gap, high = height + 2 * _gap;
        if (wide > PageSize || high > PageSize) throw new ArgumentException($"{width} × {height} pixels are more than a page of {PageSize} holds");
        var (page, x, y) = Place(wide, high);
        Upload(page.Texture, x, y, width, height, rgba);
        float size = PageSize;
        return new Region(page.Texture, (x + _gap) / size, (y + _gap) / size, (x + _gap + width) / size, (y + _gap + height) / size);
    }

    public void Clear()
    {
        // What was drawn from the old pictures has to reach the target before they are painted over.
        Graphics.Painter?.Flush();
        foreach (var page in _pages) page.Skyline.Clear();
        Generation++;
    }

    (Page, int X, int Y) Place(int width, int height)
    {
        foreach (var page in _pages)
            if (page.Skyline.Place(width, height) is { } spot) return (page, spot.X, spot.Y);
        if (_pages.Count < MaxPages) _pages.Add(new Page(new Texture(PageSize, PageSize, shrinks), new Skyline(PageSize)));
        else Clear();
        return Place(width, height);
    }

    /// <summary>With its clear border, since older pictures may have lain there.</summary>
    void Upload(Texture texture, int x, int y, int width, int height, ReadOnlySpan<byte> rgba)
    {
        int wide = width + 2 * _gap, high = height + 2 * _gap;
        if (_pixels.Length < wide * high * 4) _pixels = new byte[wide * high * 4];
        else Array.Clear(_pixels, 0, wide * high * 4);
        for (int row = 0; row < height; row++)
            rgba.Slice(row * width * 4, width * 4).CopyTo(_pixels.AsSpan(((row + _gap) * wide + _gap) * 4));
        texture.Upload(x, y, wide, high, _pixels);
    }

    readonly record struct Page(Texture Texture, Skyline Skyline);
}
