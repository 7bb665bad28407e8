using System.Diagnostics.CodeAnalysis;
using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>A texture with several pictures side by side, until it is on the card.</summary>
[SuppressMessage("Design", "CA1001", Justification = "Its pixels go with the last piece")]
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
    SKBitmap? _pixels;
    int _row;

    PicturePage(int border) => _border = border;

    public Texture Texture { get; private set; } = null!;

    /// <summary>There is no <see cref="Next"/> piece.</summary>
    public bool IsUploaded => _row == Texture.Height;

    /// <summary>Takes long: for a worker thread.</summary>
    public static List<PicturePage> Lay(IEnumerable<(Sprite Sprite, PicturePixels Pixels)> pictures, ParallelOptions? options = null)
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
            page._pixels = new(new SKImageInfo(page.Texture.Width, page.Texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), SKBitmapAllocFlags.ZeroPixels);
            Parallel.ForEach(page._spots, options ?? new(), page.Unpack);
            pages.Add(page);
        }
        return pages;
    }

    /// <summary>The next rows to bring to the card: about half a megabyte, so that a large page stops no frame.</summary>
    /// <param name="buffer">Is used again each time, and grows when it is too small.</param>
    public Piece Next(ref byte[] buffer)
    {
        int stride = Texture.Width * 4;
        var piece = new Piece(0, _row, Texture.Width, Math.Min(Math.Max(PieceSize / stride, 1), Texture.Height - _row));
        if (buffer.Length < piece.Height * stride) buffer = new byte[piece.Height * stride];
        _pixels!.GetPixelSpan().Slice(_row * stride, piece.Height * stride).CopyTo(buffer);
        _row += piece.Height;
        if (IsUploaded) _pixels.Dispose();
        return piece;
    }

    /// <summary>Puts a picture in its place, with the border round it.</summary>
    void Unpack(Spot spot)
    {
        int stride = Texture.Width * 4, width = spot.Pixels.Box.Width, height = spot.Pixels.Box.Height;
        var all = _pixels!.GetPixelSpan();
        int corner = spot.Y * stride + spot.X * 4;
        spot.Pixels.Unpack(all[corner..], stride);
        for (int y = 0; y < height; y++)
        {
            var row = all.Slice(corner + y * stride - _border * 4, (width + 2 * _border) * 4);
            for (int k = 0; k < _border; k++)
            {
                row.Slice(_border * 4, 4).CopyTo(row[(k * 4)..]);
                row.Slice((_border + width - 1) * 4, 4).CopyTo(row[((_border + width + k) * 4)..]);
            }
        }
        int left = corner - _border * 4, length = (width + 2 * _border) * 4, last = left + (height - 1) * stride;
        for (int k = 1; k <= _border; k++)
        {
            all.Slice(left, length).CopyTo(all[(left - k * stride)..]);
            all.Slice(last, length).CopyTo(all[(last + k * stride)..]);
        }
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
