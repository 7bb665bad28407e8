using System.Buffers;
using System.Numerics;
using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>The picture of one bone, and where it lies about its joint.</summary>
sealed class FigurePart(PicturePixels pixels, Rect area) : IDisposable
{
    /// <summary>Larger parts have a texture of their own, so that a few of them do not fill the atlas.</summary>
    const int Large = 1024;

    /// <summary>Side of the small picture in which a part is looked for before it is drawn.</summary>
    const int ProbeSize = 250;

    Texture? _own;

    public Region Region { get; private set; }

    /// <summary>In figure units from the joint, y up.</summary>
    public Rect Area { get; } = Part(pixels, area);

    /// <summary>Draws what there is of a part in a wide area; only its own pixels are kept.</summary>
    /// <param name="scale">Pixels for a unit of the area.</param>
    public static PicturePixels Draw(SvgPicture picture, Rect area, float scale)
    {
        int width = (int)MathF.Ceiling(area.Width * scale), height = (int)MathF.Ceiling(area.Height * scale);
        float small = Math.Min(1, ProbeSize / (float)Math.Max(width, height));
        int probeWidth = (int)MathF.Ceiling(width * small), probeHeight = (int)MathF.Ceiling(height * small);
        var probe = PicturePixels.Draw(probeWidth, probeHeight, trim: true, canvas => picture.Draw(canvas, probeWidth, probeHeight)).Box;
        if (probe.IsEmpty) return new(new(width, height), probe, []);

        var box = SKRectI.Intersect(new(0, 0, width, height), SKRectI.Ceiling(SKRect.Create(
            probe.Left * (float)width / probeWidth - 1, probe.Top * (float)height / probeHeight - 1,
            probe.Width * (float)width / probeWidth + 2, probe.Height * (float)height / probeHeight + 2), outwards: true));
        var found = PicturePixels.Draw(box.Width, box.Height, trim: true, canvas =>
        {
            canvas.Translate(-box.Left, -box.Top);
            picture.Draw(canvas, width, height);
        });
        return found with { Size = new(width, height), Box = found.Box with { Location = found.Box.Location + new SKSizeI(box.Left, box.Top) } };
    }

    /// <summary>Brings the pixels to the card; gives their number.</summary>
    public int Send(DynamicAtlas atlas)
    {
        int width = pixels.Box.Width, height = pixels.Box.Height;
        if (_own != null) return 0;
        var rgba = ArrayPool<byte>.Shared.Rent(width * height * 4);
        pixels.Unpack(rgba, width * 4);
        if (Math.Max(width, height) <= Large) Region = atlas.Add(width, height, rgba);
        else
        {
            _own = new Texture(width, height);
            _own.Upload(0, 0, width, height, rgba);
            Region = new(_own, 0, 0, 1, 1);
        }
        ArrayPool<byte>.Shared.Return(rgba);
        return width * height;
    }

    public void Dispose() => _own?.Dispose();

    static Rect Part(PicturePixels pixels, Rect area)
    {
        var unit = area.Size / new Vector2(pixels.Size.Width, pixels.Size.Height);
        var corner = new Vector2(pixels.Box.Left, pixels.Size.Height - pixels.Box.Bottom);
        return Rect.Between(area.Min + corner * unit, area.Min + (corner + new Vector2(pixels.Box.Width, pixels.Box.Height)) * unit);
    }
}
