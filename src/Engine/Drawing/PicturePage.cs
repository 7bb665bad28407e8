using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>A texture with several pictures side by side, while it is filled and uploaded.</summary>
sealed class PicturePage
{
    /// <summary>Pages do not grow beyond this, but for a single picture that is larger.</summary>
    const int MaxSide = 2048;
    public const int BufferSize = MaxSide * MaxSide * 4;

    /// <summary>Round each picture its outermost pixels are repeated, so that no neighbour shines in, not even when it is drawn smaller.</summary>
    const int Border = 2;

    readonly record struct Spot(Sprite Sprite, PicturePixels Pixels, int X, int Y);

    readonly List<Spot> _spots = [];
    readonly int _border;
    volatile byte[]? _rgba;
    int _uploaded;

    PicturePage(int border) => _border = border;

    public Texture Texture { get; private set; } = null!;

    /// <summary>While it waits for its upload.</summary>
    public byte[]? Rgba => _rgba;
    public bool IsUploaded => _uploaded == Texture.Height;

    public static List<PicturePage> Lay(IEnumerable<(Sprite Sprite, PicturePixels Pixels)> pictures)
    {
        var rest = pictures.Where(p => !p.Pixels.Box.IsEmpty).OrderByDescending(p => p.Pixels.Box.Height).ThenByDescending(p => p.Pixels.Box.Width).ToList();
        // A single picture needs no border: the edge of its texture does the same.
        int border = rest.Count == 1 ? 0 : Border;
        int side = Side(rest.Select(p => p.Pixels.Box), border);
        var pages = new List<PicturePage>();
        while (rest.Count > 0)
        {
            var page = new PicturePage(border);
            var skyline = new Skyline(side);
            rest.RemoveAll(p =>
            {
                var box = p.Pixels.Box;
                if (skyline.Place(box.Width + 2 * border, box.Height + 2 * border) is not { } place) return false;
                page._spots.Add(new(p.Sprite, p.Pixels, place.X + border, place.Y + border));
                return true;
            });
            page.Texture = new(page._spots.Max(s => s.X + s.Pixels.Box.Width) + border, page._spots.Max(s => s.Y + s.Pixels.Box.Height) + border, shrinks: true);
            pages.Add(page);
        }
        return pages;
    }

    /// <summary>Writes the pixels into memory, on a worker thread. An older buffer is used again when it is large enough.</summary>
    public void Fill(byte[]? buffer, ParallelOptions options)
    {
        int size = Texture.Width * Texture.Height * 4;
        var rgba = buffer?.Length >= size ? buffer : new byte[Math.Max(size, BufferSize)];
        if (rgba == buffer) Array.Clear(rgba, 0, size);
        Parallel.ForEach(_spots, options, spot => Fill(rgba, spot));
        _rgba = rgba;
    }

    /// <summary>Sends the next rows to the card, about a megabyte. Gives the buffer back when it was the last.</summary>
    public byte[]? Upload()
    {
        int row = Texture.Width * 4, rows = Math.Min(Math.Max((1 << 20) / row, 1), Texture.Height - _uploaded);
        Texture.Upload(0, _uploaded, Texture.Width, rows, _rgba.AsSpan(_uploaded * row, rows * row));
        _uploaded += rows;
        if (!IsUploaded) return null;
        var buffer = _rgba;
        _rgba = null;
        return buffer;
    }

    public void Publish()
    {
        float width = Texture.Width, height = Texture.Height;
        foreach (var (sprite, pixels, x, y) in _spots)
        {
            var (size, box) = (pixels.Size, pixels.Box);
            sprite.Cut = new Cut(
                new Region(Texture, x / width, y / height, (x + box.Width) / width, (y + box.Height) / height),
                new Rect((float)box.Left / size.Width, 1 - (float)box.Bottom / size.Height, (float)box.Width / size.Width, (float)box.Height / size.Height));
        }
    }

    /// <summary>Of the pages: as small as will hold everything.</summary>
    static int Side(IEnumerable<SKRectI> boxes, int border)
    {
        long area = 0;
        int longest = 0;
        foreach (var box in boxes)
        {
            int width = box.Width + 2 * border, height = box.Height + 2 * border;
            area += width * height;
            longest = Math.Max(longest, Math.Max(width, height));
        }
        int side = 128;
        while (side < MaxSide && (long)side * side < area * 1.1) side *= 2;
        return Math.Max(side, longest);
    }

    void Fill(byte[] rgba, in Spot spot)
    {
        int stride = Texture.Width * 4, width = spot.Pixels.Box.Width * 4, height = spot.Pixels.Box.Height, start = spot.Y * stride + spot.X * 4;
        spot.Pixels.Unpack(rgba.AsSpan(start), stride);
        for (int y = 0; y < height; y++)
        {
            var row = rgba.AsSpan(start + y * stride - _border * 4, width + 2 * _border * 4);
            for (int i = 0; i < _border; i++)
            {
                row.Slice(_border * 4, 4).CopyTo(row[(i * 4)..]);
                row.Slice(_border * 4 + width - 4, 4).CopyTo(row[(_border * 4 + width + i * 4)..]);
            }
        }
        var first = rgba.AsSpan(start - _border * 4, width + 2 * _border * 4);
        var last = rgba.AsSpan(start + (height - 1) * stride - _border * 4, first.Length);
        for (int i = 1; i <= _border; i++)
        {
            first.CopyTo(rgba.AsSpan(start - _border * 4 - i * stride));
            last.CopyTo(rgba.AsSpan(start - _border * 4 + (height - 1 + i) * stride));
        }
    }
}
