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
    // What is to be built: the glyphs, where their pens stand, and their pictures.
    readonly List<GlyphKey> _keys = [];
    readonly List<(Vector2 Pen, Color? Tint)> _places = [];
    readonly List<GlyphPicture> _pictures = [];

    public IReadOnlyList<TextLayer> Layers => _layers;

    /// <summary>How many of the layers are ink; letters follow.</summary>
    public int InkLayers { get; private set; }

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

    /// <summary>Pixels for one unit of a place.</summary>
    internal static float Scale(Painter painter, in Place place) => MathF.Sqrt(MathF.Abs(place.Matrix.GetDeterminant())) * painter.PixelsPerUnit;

    internal void Draw(Painter painter, in Place place)
    {
        foreach (var layer in _layers) painter.Triangles(layer.Texture, CollectionsMarshal.AsSpan(layer.Corners), place);
    }

    /// <summary>Builds the mesh so that its pictures meet whole pixels when the node's origin does.</summary>
    /// <param name="origin">Lower left corner of the room for which the text was laid out.</param>
    /// <param name="scale">Pixels for one unit.</param>
    internal void Build(TextLayout layout, Vector2 origin, float scale, in TextPaint paint)
    {
        int phases = GlyphPictures.Phases(layout.Px * scale);
        foreach (var line in layout.Lines) AddLine(layout.LettersOf(line), origin + line.Place, layout.Px, scale, phases);
        Finish(layout.Px, scale, paint);
    }

    /// <summary>Adds letters for <see cref="Finish"/>.</summary>
    /// <param name="phases">Into how many places a pixel is divided.</param>
    void AddLine(ReadOnlySpan<Letter> letters, Vector2 start, float px, float scale, int phases)
    {
        float em = px * scale / 1000;
        int size = GlyphPictures.Step(px * scale);
        var pen = start * scale;
        Glyph? last = null;
        foreach (ref readonly var letter in letters)
        {
            var glyph = letter.Glyph;
            pen.X += (float)glyph.Kerning(last) * em;
            if (glyph.Outline != null)
            {
                // Wide characters stand evenly enough on whole pixels.
                int parts = (glyph.Signs & Signs.Ideograph) != 0 ? 1 : phases;
                float x = MathF.Round((pen.X + letter.Shift.X * em) * parts) / parts, pixel = MathF.Floor(x);
                _keys.Add(new(glyph, size, x - pixel, glyph.Weight(px), false));
                _places.Add((new(pixel, MathF.Round(pen.Y) + MathF.Round(letter.Shift.Y * em)), letter.Tint));
            }
            pen.X += (float)glyph.Advance * em;
            last = glyph;
        }
    }

    /// <summary>Makes the triangles of all letters that were added.</summary>
    void Finish(float px, float scale, in TextPaint paint)
    {
        int letters = _keys.Count, ink = (int)MathF.Round(2000 * paint.Ink / px);
        for (int i = 0; ink > 0 && i < letters; i++) _keys.Add(_keys[i] with { Stroke = _keys[i].Stroke + ink, Ink = true });
        GlyphPictures.Get(_keys, _pictures);

        Clear();
        for (int i = letters; i < _keys.Count; i++)
            AddQuad(LayerOf(_pictures[i], 0), _pictures[i], _places[i - letters].Pen, scale, paint.InkColor, paint.InkColor, 0, 1);
        InkLayers = _layers.Count;
        for (int i = 0; i < letters; i++)
        {
            var (pen, tint) = _places[i];
            var (picture, color) = (_pictures[i], tint ?? paint.Color);
            if (tint == null && paint.Shade is { } shade) AddShaded(LayerOf(picture, InkLayers), picture, pen, scale, px * scale / 1000, color, shade);
            else AddQuad(LayerOf(picture, InkLayers), picture, pen, scale, color, color, 0, 1);
        }
        _keys.Clear();
        _places.Clear();
    }

    List<Corner> LayerOf(in GlyphPicture picture, int first)
    {
        var texture = picture.Region.Texture;
        for (int i = first; i < _layers.Count; i++)
            if (_layers[i].Texture == texture) return _layers[i].Corners;
        return AddLayer(texture).Corners;
    }

    /// <summary>In three parts: plain, changing, plain.</summary>
    /// <param name="unit">Pixels for a thousandth of the em.</param>
    static void AddShaded(List<Corner> corners, in GlyphPicture picture, Vector2 pen, float scale, float unit, Color color, Color shade)
    {
        // Where in the picture the shade begins and ends, 0 to 1 and beyond.
        float start = (ShadeTop * unit - picture.Bottom) / picture.Height, end = (ShadeFoot * unit - picture.Bottom) / picture.Height;
        float top = Math.Clamp(start, 0, 1), foot = Math.Clamp(end, 0, 1);
        if (foot > 0) AddQuad(corners, picture, pen, scale, shade, shade, 0, foot);
        if (top > foot)
            AddQuad(corners, picture, pen, scale, Color.Lerp(color, shade, (start - foot) / (start - end)), Color.Lerp(color, shade, (start - top) / (start - end)), foot, top);
        if (top < 1) AddQuad(corners, picture, pen, scale, color, color, top, 1);
    }

    /// <summary>The part of a picture between two heights, 0 to 1.</summary>
    static void AddQuad(List<Corner> corners, in GlyphPicture picture, Vector2 pen, float scale, Color foot, Color top, float from, float to)
    {
        var region = picture.Region;
        var low = pen + new Vector2(picture.Left, picture.Bottom);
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
