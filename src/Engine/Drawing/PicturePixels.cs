using System.IO.Compression;
using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>A drawn picture as it waits for the graphics card: without its clear borders, and packed.</summary>
/// <param name="Size">The whole picture, in pixels.</param>
/// <param name="Box">What is kept of it, rows from the top; empty when nothing was drawn.</param>
public sealed record PicturePixels(SKSizeI Size, SKRectI Box, byte[] Packed)
{
    /// <param name="trim">Leaves out clear borders but for one pixel, in which the edge fades.</param>
    public static PicturePixels Draw(int width, int height, bool trim, Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            draw(canvas);
        }
        var rgba = bitmap.GetPixelSpan();
        var box = trim ? Trim(rgba, width, height) : new SKRectI(0, 0, width, height);
        return new(new(width, height), box, Pack(rgba, width, box));
    }

    /// <summary>Writes the box into a larger picture, premultiplied RGBA, whose rows are <paramref name="stride"/> bytes long.</summary>
    public void Unpack(Span<byte> target, int stride)
    {
        if (Box.IsEmpty) return;
        using var packed = Open();
        for (int y = 0; y < Box.Height; y++) packed.ReadExactly(target.Slice(y * stride, Box.Width * 4));
    }

    /// <summary>The pixels of the box, row by row.</summary>
    internal Stream Open() => new ZLibStream(new MemoryStream(Packed), CompressionMode.Decompress);

    internal static PicturePixels Read(BinaryReader reader)
    {
        int Next() => reader.ReadInt32();
        return new(new(Next(), Next()), new(Next(), Next(), Next(), Next()), reader.ReadBytes(Next()));
    }

    internal void Write(BinaryWriter writer)
    {
        foreach (int value in new[] { Size.Width, Size.Height, Box.Left, Box.Top, Box.Right, Box.Bottom, Packed.Length }) writer.Write(value);
        writer.Write(Packed);
    }

    static SKRectI Trim(ReadOnlySpan<byte> rgba, int width, int height)
    {
        var box = new SKRectI(width, height, 0, 0);
        for (int y = 0; y < height; y++)
        {
            var row = rgba.Slice(y * width * 4, width * 4);
            int first = row.IndexOfAnyExcept((byte)0);
            if (first < 0) continue;
            box = new(Math.Min(box.Left, first / 4), Math.Min(box.Top, y), Math.Max(box.Right, row.LastIndexOfAnyExcept((byte)0) / 4 + 1), y + 1);
        }
        return box.Right == 0 ? SKRectI.Empty : SKRectI.Intersect(SKRectI.Inflate(box, 1, 1), new(0, 0, width, height));
    }

    static byte[] Pack(ReadOnlySpan<byte> rgba, int width, SKRectI box)
    {
        var packed = new MemoryStream();
        using (var stream = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
            for (int y = box.Top; y < box.Bottom; y++) stream.Write(rgba.Slice((y * width + box.Left) * 4, box.Width * 4));
        return packed.ToArray();
    }
}
