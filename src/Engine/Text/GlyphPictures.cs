using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>A drawn glyph: where its pixels lie, and how far from the pen, y up.</summary>
readonly record struct GlyphPicture(Region Region, int Left, int Bottom, int Width, int Height);

/// <summary>Glyphs as pictures: made when they are first shown at a size, and kept while there is room.</summary>
static class GlyphPictures
{
    /// <summary>The ink stands once more this far below the letter, in thousandths of the em.</summary>
    const int Drop = 50;

    readonly record struct Key(Glyph Glyph, int Px, int Phase, int Stroke, bool Ink);

    static readonly Dictionary<Key, GlyphPicture> Known = [];
    static DynamicAtlas _atlas = new();
    static int _generation;

    /// <summary>Grows when all pictures that were handed out are void.</summary>
    public static int Generation => _atlas.Generation;

    /// <summary>The size at which glyphs are drawn for this one. The steps are too small to be seen.</summary>
    public static int Step(float px)
    {
        int step = 1;
        while (px / step > 64) step *= 2;
        return Math.Max(1, (int)MathF.Round(px / step)) * step;
    }

    /// <summary>Into how many places a pixel is divided for letters of this size.</summary>
    public static int Phases(int px) => px < 24 ? 4 : px < 48 ? 2 : 1;

    /// <param name="px">A size that <see cref="Step"/> gave.</param>
    /// <param name="phase">Which part of a pixel lies left of the pen.</param>
    /// <param name="stroke">Width of the line round the letter, in thousandths of the em.</param>
    /// <param name="ink">For the outline, which also stands below the letter.</param>
    public static GlyphPicture Get(Glyph glyph, int px, int phase, int stroke, bool ink)
    {
        if (_generation != _atlas.Generation) Forget();
        var key = new Key(glyph, px, phase, stroke, ink);
        if (Known.TryGetValue(key, out var picture)) return picture;
        picture = Draw(key);
        // The atlas may have made room by clearing all older pictures.
        if (_generation != _atlas.Generation) Forget();
        return Known[key] = picture;
    }

    public static void Clear()
    {
        Known.Clear();
        _atlas = new();
        _generation = 0;
    }

    static void Forget()
    {
        Known.Clear();
        _generation = _atlas.Generation;
    }

    static GlyphPicture Draw(Key key)
    {
        float em = key.Px / 1000f, scale = (float)key.Glyph.Scale * em, x = key.Phase / (float)Phases(key.Px), drop = key.Ink ? Drop * em : 0;
        var bounds = key.Glyph.Outline!.Bounds;
        float edge = key.Stroke * em / 2 + 1;
        int left = (int)MathF.Floor(bounds.Left * scale + x - edge), right = (int)MathF.Ceiling(bounds.Right * scale + x + edge);
        int top = (int)MathF.Floor(bounds.Top * scale - edge), bottom = (int)MathF.Ceiling(bounds.Bottom * scale + drop + edge);

        using var bitmap = new SKBitmap(new SKImageInfo(right - left, bottom - top, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint
        {
            Color = SKColors.White, IsAntialias = true, StrokeJoin = SKStrokeJoin.Round,
            Style = key.Stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill, StrokeWidth = key.Stroke / (float)key.Glyph.Scale,
        };
        canvas.Clear();
        for (float y = drop; ; y = 0)
        {
            canvas.SetMatrix(SKMatrix.CreateScaleTranslation(scale, scale, x - left, y - top));
            canvas.DrawPath(key.Glyph.Outline, paint);
            if (y == 0) break;
        }
        return new(_atlas.Add(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan()), left, -bottom, bitmap.Width, bitmap.Height);
    }
}
