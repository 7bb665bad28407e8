using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Brimwold.Engine;

/// <summary>A vector picture, read and ready to be drawn at any size. May be used on any thread, one at a time.</summary>
public sealed class SvgPicture : IDisposable
{
    /// <summary>Stands where a picture is missing or damaged.</summary>
    public static ReadOnlySpan<byte> Placeholder => """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64">
          <path d="M4,4H60V60H4ZM4,4L60,60M60,4L4,60" fill="none" stroke="#FF00FF" stroke-width="6"/>
        </svg>
        """u8;

    readonly SKSvg _svg = new();
    readonly SKPicture _picture;

    /// <param name="file">For the message of the <see cref="ContentException"/> when it is damaged.</param>
    public SvgPicture(string file, Stream content)
    {
        try
        {
            _picture = _svg.Load(content) ?? throw new ContentException(new(file, 0, 0, "nothing to draw"));
        }
        catch (XmlException e) { throw new ContentException(new(file, e.LineNumber, e.LinePosition, e.Message)); }
        catch (Exception e) when (e is not ContentException) { throw new ContentException(new(file, 0, 0, $"no SVG picture: {e.Message}")); }
    }

    /// <summary>Fills the canvas from corner to corner.</summary>
    public void Draw(SKCanvas canvas, int width, int height)
    {
        var area = _picture.CullRect;
        canvas.Save();
        canvas.Scale(width / area.Width, height / area.Height);
        canvas.Translate(-area.Left, -area.Top);
        canvas.DrawPicture(_picture);
        canvas.Restore();
    }

    public void Dispose() => _svg.Dispose();
}
