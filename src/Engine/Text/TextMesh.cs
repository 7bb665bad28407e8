using System.Numerics;
using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>Corners that share a texture, three for each triangle.</summary>
public sealed class TextLayer
{
    public Texture? Texture { get; set; }
    public List<Corner> Corners { get; } = [];
}

/// <summary>The letters of a text as triangles in the space of its node, layers drawn one over the other: first all ink, then all letters.</summary>
public sealed class TextMesh
{
    // The shade begins in the middle of the capitals and is complete just above the line; thousandths of the em.
    const float ShadeTop = 350, ShadeFoot = 35;

    readonly List<TextLayer> _layers = [], _spare = [];

    public IReadOnlyList<TextLayer> Layers => _layers;

    public TextLayer AddLayer(Texture? texture)
    {
        var layer = _spare.Count > 0 ? _spare[^1] : new TextLayer();
        if (_spare.Count > 0) _spare.RemoveAt(_spare.Count - 1);
        layer.Texture = texture;
        _layers.Add(layer);
        return layer;
    }

    public void Clear()
    {
        foreach (var layer in _layers) layer.Corners.Clear();
        _spare.AddRange(_layers);
        _layers.Clear();
    }

    internal void Draw(Painter painter, in Place place)
    {
        foreach (var layer in _layers) painter.Triangles(layer.Texture, CollectionsMarshal.AsSpan(layer.Corners), place);
    }

    /// <summary>Builds the mesh so that its pictures meet whole pixels when the node's origin does.</summary>
    /// <param name="origin">Lower left corner of the room for which the text was laid out.</param>
    /// <param name="scale">Pixels for one unit.</param>
    internal void Build(TextLayout layout, Vector2 origin, float scale, in TextPaint paint)
    {
        // A glyph for which there was no room any more makes the earlier ones void: the second time there is enough.
        for (int tries = 0; tries < 2; tries++)
        {
            int generation = GlyphPictures.Generation;
            Clear();
            if (paint.Ink > 0) AddLetters(layout, origin, scale, paint, ink: true);
            AddLetters(layout, origin, scale, paint, ink: false);
            if (generation == GlyphPictures.Generation) return;
        }
    }

    void AddLetters(TextLayout layout, Vector2 origin, float scale, in TextPaint paint, bool ink)
    {
        int firstLayer = _layers.Count, step = GlyphPictures.Step(layout.Px * scale), phases = GlyphPictures.Phases(step);
        foreach (var line in layout.Lines)
        {
            var pen = (origin + line.Place) * scale;
            float baseline = MathF.Round(pen.Y);
            Glyph? last = null;
            foreach (ref readonly var letter in layout.LettersOf(line))
            {
                var glyph = letter.Glyph;
                pen.X += (float)glyph.Kerning(last) * layout.Px * scale / 1000;
                if (glyph.Outline != null)
                {
                    int place = (int)MathF.Round(pen.X * phases), pixel = (int)MathF.Floor(place / (float)phases);
                    int stroke = glyph.Weight(layout.Px) + (ink ? (int)MathF.Round(2000 * paint.Ink / layout.Px) : 0);
                    var picture = GlyphPictures.Get(glyph, step, place - pixel * phases, stroke, ink);
                    var low = new Vector2(pixel + picture.Left, baseline + picture.Bottom);
                    var corners = LayerOf(picture.Region.Texture, firstLayer).Corners;
                    if (ink) AddQuad(corners, picture, low, scale, paint.InkColor, paint.InkColor, 0, 1);
                    else if (letter.Tint != null || paint.Shade is not { } shade) AddQuad(corners, picture, low, scale, letter.Tint ?? paint.Color, letter.Tint ?? paint.Color, 0, 1);
                    else AddShaded(corners, picture, low, scale, baseline, layout.Px * scale / 1000, paint.Color, shade);
                }
                pen.X += (float)glyph.Advance * layout.Px * scale / 1000;
                last = glyph;
            }
        }
    }

    TextLayer LayerOf(Texture texture, int first)
    {
        for (int i = first; i < _layers.Count; i++)
            if (_layers[i].Texture == texture) return _layers[i];
        return AddLayer(texture);
    }

    /// <summary>In three parts: plain, changing, plain.</summary>
    static void AddShaded(List<Corner> corners, in GlyphPicture picture, Vector2 low, float scale, float baseline, float unit, Color color, Color shade)
    {
        // Heights of the ends of the shade in the picture, 0 to 1.
        float start = (baseline + ShadeTop * unit - low.Y) / picture.Height, end = (baseline + ShadeFoot * unit - low.Y) / picture.Height;
        float top = Math.Clamp(start, 0, 1), foot = Math.Clamp(end, 0, 1);
        if (foot > 0) AddQuad(corners, picture, low, scale, shade, shade, 0, foot);
        if (top > foot)
            AddQuad(corners, picture, low, scale, Color.Lerp(color, shade, (start - foot) / (start - end)), Color.Lerp(color, shade, (start - top) / (start - end)), foot, top);
        if (top < 1) AddQuad(corners, picture, low, scale, color, color, top, 1);
    }

    /// <summary>The part of a picture between two heights, 0 to 1.</summary>
    static void AddQuad(List<Corner> corners, in GlyphPicture picture, Vector2 low, float scale, Color foot, Color top, float from, float to)
    {
        var region = picture.Region;
        float left = low.X / scale, right = (low.X + picture.Width) / scale;
        float y0 = (low.Y + from * picture.Height) / scale, y1 = (low.Y + to * picture.Height) / scale;
        float v0 = region.V1 + (region.V0 - region.V1) * from, v1 = region.V1 + (region.V0 - region.V1) * to;
        uint below = foot.Pack(), above = top.Pack();
        Corner a = new(new(left, y0), new(region.U0, v0), below), b = new(new(right, y0), new(region.U1, v0), below);
        Corner c = new(new(right, y1), new(region.U1, v1), above), d = new(new(left, y1), new(region.U0, v1), above);
        int start = corners.Count;
        CollectionsMarshal.SetCount(corners, start + 6);
        var added = CollectionsMarshal.AsSpan(corners)[start..];
        (added[0], added[1], added[2], added[3], added[4], added[5]) = (a, b, c, a, c, d);
    }
}

/// <summary>The colours of a text.</summary>
/// <param name="Shade">Colour at the foot of the letters.</param>
/// <param name="Ink">Width of the outline in design units.</param>
readonly record struct TextPaint(Color Color, Color? Shade, float Ink, Color InkColor);
