using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>A texture with several pictures side by side, until it is on the card.</summary>
sealed class PicturePage
{
    /// <summary>Pages do not grow beyond this, but for a single picture that is larger.</summary>
    const int MaxSide = 2048;
    const int PieceSize = 1 << 19;

    /// <summary>Round each picture its outermost pixels are repeated, so that no neighbour shines in, not even when it is drawn smaller.</summary>
    const int Border = 2;

    public readonly record struct Piece(int X, int Y, int Width, int Height);

    readonly record struct Spot(Sprite Sprite, PicturePixels Pixels, int X, int Y);

    readonly List<Spot> _spots = [];
    readonly int _border;
    int _spot, _row;
    Stream? _packed;

    PicturePage(int border) => _border = border;

    public Texture Texture { get; private set; } = null!;

    /// <summary>There is no <see cref="Next"/> piece.</summary>
    public bool IsUploaded => _spot == _spots.Count;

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

    /// <summary>
    /// The next rows to bring to the card, with the border round them: about half a megabyte, so that a large picture stops no frame.
    /// </summary>
    /// <param name="buffer">Is used again each time, and grows when it is too small.</param>
    public Piece Next(ref byte[] buffer)
    {
        var (_, pixels, x, y) = _spots[_spot];
        int width = pixels.Box.Width, height = pixels.Box.Height, stride = (width + 2 * _border) * 4;
        int rows = Math.Min(Math.Max(PieceSize / stride, 1), height - _row);
        int above = _row == 0 ? _border : 0, below = _row + rows == height ? _border : 0;
        if (buffer.Length < (above + rows + below) * stride) buffer = new byte[(above + rows + below) * stride];

        _packed ??= pixels.Open();
        for (int i = 0; i < rows; i++)
        {
            var row = buffer.AsSpan((above + i) * stride, stride);
            _packed.ReadExactly(row.Slice(_border * 4, width * 4));
            for (int k = 0; k < _border; k++)
            {
                row.Slice(_border * 4, 4).CopyTo(row[(k * 4)..]);
                row.Slice((_border + width - 1) * 4, 4).CopyTo(row[((_border + width + k) * 4)..]);
            }
        }
        for (int k = 0; k < above; k++) buffer.AsSpan(above * stride, stride).CopyTo(buffer.AsSpan(k * stride));
        for (int k = 0; k < below; k++) buffer.AsSpan((above + rows - 1) * stride, stride).CopyTo(buffer.AsSpan((above + rows + k) * stride));

        var piece = new Piece(x - _border, y + _row - above, width + 2 * _border, above + rows + below);
        _row += rows;
        if (_row < height) return piece;
        _packed.Dispose();
        _packed = null;
        (_spot, _row) = (_spot + 1, 0);
        return piece;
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
}
