namespace Brimwold.Engine;

/// <summary>
/// Texture pages that fill up with small pictures made at run time: glyphs, parts of rigs.
/// A picture stays until <see cref="Clear"/>; then its owner makes it anew when it is needed. Who says which ones he
/// <see cref="Leave">left</see> gets back the pages that hold little else.
/// </summary>
public sealed class DynamicAtlas(int pageSize = 2048, int maxPages = 4)
{
    /// <summary>Of the clear border round each picture.</summary>
    const int Gap = 1;

    readonly List<Page> _pages = [NewPage(pageSize)];
    byte[] _pixels = [];

    internal Texture FirstPage => _pages[0].Texture;

    /// <summary>Grows with every <see cref="Clear"/>: cached regions of an older generation are void.</summary>
    public int Generation { get; private set; }

    /// <summary>Finds room and uploads; clears everything first when all pages are full. Keeps a clear border round the picture.</summary>
    public Region Add(int width, int height, ReadOnlySpan<byte> rgba)
    {
        var (region, x, y) = Place(width, height);
        Upload(region.Texture, x, y, width, height, rgba);
        return region;
    }

    internal Region Add(PicturePixels pixels)
    {
        var (region, x, y) = Place(pixels.Box.Width, pixels.Box.Height);
        region.Texture.Upload(x, y, pixels, Gap);
        return region;
    }

    /// <summary>Nobody draws this picture any more.</summary>
    internal void Leave(in Region region)
    {
        var (texture, left, top, right, bottom) = region;
        if (_pages.Find(page => page.Texture == texture) is { } page) page.Living -= Area(Pixels(right - left), Pixels(bottom - top));

        int Pixels(float part) => (int)MathF.Round(part * pageSize);
    }

    /// <summary>
    /// Takes out the page on which most was left, when that is more than half of it. The owner adds again what he still shows, and then
    /// disposes of the page.
    /// </summary>
    internal Texture? TakeWornPage()
    {
        var page = _pages.MaxBy(static page => page.Left);
        if (page == null || page.Left <= pageSize * pageSize / 2) return null;
        _pages.Remove(page);
        return page.Texture;
    }

    public void Clear()
    {
        // What was drawn from the old pictures has to reach the target before they are painted over.
        Graphics.Painter?.Flush();
        for (; _pages.Count > 1; _pages.RemoveAt(_pages.Count - 1)) _pages[^1].Texture.Dispose();
        foreach (var page in _pages)
        {
            page.Skyline.Clear();
            page.Living = 0;
        }
        Generation++;
    }

    static int Area(int width, int height) => (width + 2 * Gap) * (height + 2 * Gap);

    static Page NewPage(int size) => new(new Texture(size, size), new Skyline(size));

    /// <returns>Where the picture lies, and the upper left corner of its border.</returns>
    (Region, int X, int Y) Place(int width, int height)
    {
        int wide = width + 2 * Gap, high = height + 2 * Gap;
        if (wide > pageSize || high > pageSize) throw new ArgumentException($"{width} × {height} pixels are more than a page of {pageSize} holds");
        foreach (var page in _pages)
        {
            if (page.Skyline.Place(wide, high) is not var (x, y)) continue;
            page.Living += Area(width, height);
            return (new Region(page.Texture, 0, 0, 1, 1).Part(x + Gap, y + Gap, width, height), x, y);
        }
        if (_pages.Count < maxPages) _pages.Add(NewPage(pageSize));
        else Clear();
        return Place(width, height);
    }

    /// <summary>With its clear border, since older pictures may have lain there.</summary>
    void Upload(Texture texture, int x, int y, int width, int height, ReadOnlySpan<byte> rgba)
    {
        int wide = width + 2 * Gap, high = height + 2 * Gap;
        if (_pixels.Length < wide * high * 4) _pixels = new byte[wide * high * 4];
        else Array.Clear(_pixels, 0, wide * high * 4);
        for (int row = 0; row < height; row++)
            rgba.Slice(row * width * 4, width * 4).CopyTo(_pixels.AsSpan(((row + Gap) * wide + Gap) * 4));
        texture.Upload(x, y, wide, high, _pixels);
    }

    sealed class Page(Texture texture, Skyline skyline)
    {
        public Texture Texture { get; } = texture;
        public Skyline Skyline { get; } = skyline;

        /// <summary>Pixels of pictures that somebody shows, and of those that were left.</summary>
        public int Living { get; set; }
        public int Left => Skyline.Covered - Living;
    }
}
