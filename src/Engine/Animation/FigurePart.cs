using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>A drawn piece of a figure, and where it lies.</summary>
/// <param name="area">In which it was drawn.</param>
/// <param name="scale">Pixels for a figure unit.</param>
sealed class FigurePart(PicturePixels pixels, Rect area, float scale) : IDisposable
{
    /// <summary>Larger parts have a texture of their own: they would soon fill the atlas, from which nothing is taken off alone.</summary>
    const int Large = 512;

    /// <summary>Side of the small picture in which a part is looked for before it is drawn.</summary>
    const int ProbeSize = 250;

    Texture? _own;
    bool _isOnCard;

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

    public int CardPixels => _isOnCard ? pixels.Box.Width * pixels.Box.Height : 0;

    /// <summary>Brings the pixels to the card, unless they are there; gives their number.</summary>
    public int Send(DynamicAtlas atlas)
    {
        int width = pixels.Box.Width, height = pixels.Box.Height;
        if (_isOnCard) return 0;
        _isOnCard = true;
        if (Math.Max(width, height) <= Large) Region = atlas.Add(pixels);
        else
        {
            _own = new Texture(width, height);
            _own.Upload(0, 0, pixels, border: 0);
            Region = new(_own, 0, 0, 1, 1);
        }
        return width * height;
    }

    public void Leave(DynamicAtlas atlas)
    {
        if (_isOnCard) atlas.Leave(Region);
        _isOnCard = false;
        Dispose();
    }

    public void Dispose()
    {
        _own?.Dispose();
        _own = null;
    }

    static int Pixels(float length, float scale) => (int)MathF.Ceiling(length * scale);
}
