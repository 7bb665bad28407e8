using System.Buffers;
using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>A drawn piece of a figure, and where it lies.</summary>
/// <param name="area">In which it was drawn.</param>
/// <param name="scale">Pixels for a figure unit.</param>
sealed class FigurePart(PicturePixels pixels, Rect area, float scale) : IDisposable
{
    /// <summary>Larger parts have a texture of their own, so that a few of them do not fill the atlas.</summary>
    const int Large = 1024;

    /// <summary>Side of the small picture in which a part is looked for before it is drawn.</summary>
    const int ProbeSize = 250;

    Texture? _own;

    public Region Region { get; private set; }

    /// <summary>In figure units, y up: a part from its joint, a frame from the ground between the feet.</summary>
    public Rect Area { get; } = new(
        area.X + pixels.Box.Left / scale, area.Top - pixels.Box.Bottom / scale, pixels.Box.Width / scale, pixels.Box.Height / scale);

    /// <summary>Draws what there is in a wide area; only its own pixels are kept.</summary>
    /// <param name="draw">In units of the area, y down.</param>
    public static PicturePixels Draw(Rect area, float scale, Action<SKCanvas> draw)
    {
        float small = Math.Min(scale, ProbeSize / Math.Max(area.Width, area.Height));
        var probe = Draw(new(0, 0, Pixels(area.Width, small), Pixels(area.Height, small)), small).Box;
        if (probe.IsEmpty) return new(new(1, 1), SKRectI.Empty, []);

        float grown = scale / small;
        var box = SKRectI.Ceiling(new SKRect(probe.Left * grown, probe.Top * grown, probe.Right * grown, probe.Bottom * grown), outwards: true);
        var found = Draw(box, scale);
        return found with { Box = found.Box with { Location = found.Box.Location + new SKSizeI(box.Left, box.Top) } };

        PicturePixels Draw(SKRectI box, float scale) => PicturePixels.Draw(box.Width, box.Height, trim: true, canvas =>
        {
            canvas.Translate(-box.Left, -box.Top);
            canvas.Scale(scale);
            canvas.Translate(-area.X, area.Top);
            draw(canvas);
        });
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

    static int Pixels(float length, float scale) => (int)MathF.Ceiling(length * scale);
}
