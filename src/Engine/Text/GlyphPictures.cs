using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>How a glyph is drawn as a picture.</summary>
/// <param name="Px">Size of the em in pixels, one that <see cref="GlyphPictures.Step"/> gave.</param>
/// <param name="Phase">How far right of a whole pixel the pen stands, 0 to 1.</param>
/// <param name="Stroke">Width of the line round the letter, in thousandths of the em.</param>
/// <param name="Ink">The outline, which stands once more below the letter.</param>
readonly record struct GlyphKey(Glyph Glyph, int Px, float Phase, int Stroke, bool Ink);

/// <summary>A drawn glyph: where its pixels lie, and how far from the pen, y up.</summary>
readonly record struct GlyphPicture(Region Region, int Left, int Bottom, int Width, int Height);

/// <summary>Glyphs as pictures: made when they are first shown at a size, and kept while there is room.</summary>
static class GlyphPictures
{
    /// <summary>How far below the letter its ink stands once more, in thousandths of the em.</summary>
    const int Drop = 50;

    /// <summary>Clear pixels between two glyphs of a strip.</summary>
    const int Gap = 2;
    const int StripWidth = 1000;

    static readonly Dictionary<GlyphKey, GlyphPicture> Known = [];
    static readonly HashSet<GlyphKey> Missing = [];
    static readonly DynamicAtlas Atlas = new(maxPages: 2);
    static int _generation;

    /// <summary>Grows when all pictures that were handed out are void.</summary>
    public static int Generation => Atlas.Generation;
    public static Texture FirstPage => Atlas.FirstPage;

    /// <summary>The size at which glyphs are drawn for this one. The steps are too small to be seen.</summary>
    public static int Step(float px)
    {
        int step = 1;
        while (px / step > 64) step *= 2;
        return Math.Max(1, (int)MathF.Round(px / step)) * step;
    }

    /// <summary>Into how many places a pixel is divided for letters of this size.</summary>
    public static int Phases(float px) => px < 24 ? 4 : px < 48 ? 2 : 1;

    /// <summary>Finds the pictures of many glyphs, and draws those that are missing on all cores at once.</summary>
    public static void Get(List<GlyphKey> keys, List<GlyphPicture> pictures)
    {
        // When there is no room for the missing ones all others go too: they are found missing in the second round.
        for (int round = 0; round < 3; round++)
        {
            pictures.Clear();
            Missing.Clear();
            if (_generation != Atlas.Generation) Known.Clear();
            _generation = Atlas.Generation;
            foreach (var key in keys)
            {
                if (!Known.TryGetValue(key, out var picture)) Missing.Add(key);
                pictures.Add(picture);
            }
            if (Missing.Count == 0) return;
            DrawMissing();
        }
    }

    public static void Clear()
    {
        Atlas.Clear();
        Known.Clear();
    }

    static void DrawMissing()
    {
        // Of one height side by side, so that a strip has little waste.
        var keys = Missing.OrderBy(static key => key.Px).ToArray();
        var drawings = new Drawing[keys.Length];
        // A few are drawn sooner than they are handed out.
        var cores = new ParallelOptions { MaxDegreeOfParallelism = 1 + keys.Length / 8 };
        Parallel.For(0, keys.Length, cores, i => drawings[i] = Draw(keys[i]));
        for (int i = 0; i < keys.Length;) i = Send(keys, drawings, i);
        foreach (var drawing in drawings) drawing.Dispose();
    }

    /// <summary>Brings as many glyphs to the card as one strip holds: the card may let each upload wait. Gives the first that is left.</summary>
    static int Send(GlyphKey[] keys, Drawing[] drawings, int first)
    {
        int end = first, width = 0, height = 0;
        for (; end < keys.Length; end++)
        {
            var pixels = drawings[end].Pixels;
            if (end > first && width + pixels.Width + Gap > StripWidth) break;
            (width, height) = (width + pixels.Width + Gap, Math.Max(height, pixels.Height));
        }
        using var strip = new SKBitmap(new SKImageInfo(width - Gap, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var target = strip.GetPixelSpan();
        target.Clear();
        for (int i = first, x = 0; i < end; i++)
        {
            var pixels = drawings[i].Pixels;
            var source = pixels.GetPixelSpan();
            int row = pixels.Width * 4;
            for (int y = 0; y < pixels.Height; y++) source.Slice(y * row, row).CopyTo(target[((y * strip.Width + x) * 4)..]);
            x += pixels.Width + Gap;
        }
        var region = Atlas.Add(strip.Width, height, target);
        for (int i = first, x = 0; i < end; i++)
        {
            var (pixels, left, top) = drawings[i];
            Known[keys[i]] = new(region.Part(x, 0, pixels.Width, pixels.Height), left, -top - pixels.Height, pixels.Width, pixels.Height);
            x += pixels.Width + Gap;
        }
        return end;
    }

    sealed record Drawing(SKBitmap Pixels, int Left, int Top) : IDisposable
    {
        public void Dispose() => Pixels.Dispose();
    }

    static Drawing Draw(GlyphKey key)
    {
        var outline = key.Glyph.Outline!;
        float em = key.Px / 1000f, scale = (float)key.Glyph.Scale * em, drop = key.Ink ? Drop * em : 0;
        var bounds = outline.Bounds;
        float edge = key.Stroke * em / 2 + 1;
        int left = (int)MathF.Floor(bounds.Left * scale + key.Phase - edge), right = (int)MathF.Ceiling(bounds.Right * scale + key.Phase + edge);
        int top = (int)MathF.Floor(bounds.Top * scale - edge), bottom = (int)MathF.Ceiling(bounds.Bottom * scale + drop + edge);

        var pixels = new SKBitmap(new SKImageInfo(right - left, bottom - top, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        using var paint = new SKPaint
        {
            Color = SKColors.White, IsAntialias = true, StrokeJoin = SKStrokeJoin.Round,
            Style = key.Stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill, StrokeWidth = key.Stroke / (float)key.Glyph.Scale,
        };
        canvas.Clear();
        canvas.SetMatrix(SKMatrix.CreateScaleTranslation(scale, scale, key.Phase - left, -top));
        canvas.DrawPath(outline, paint);
        if (key.Ink)
        {
            using var once = SKImage.FromBitmap(pixels);
            canvas.ResetMatrix();
            canvas.DrawImage(once, 0, drop, new SKSamplingOptions(SKFilterMode.Linear));
        }
        return new(pixels, left, top);
    }
}
