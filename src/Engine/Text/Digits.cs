using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// Short texts in one line that move and change all the time, by the hundred: damage numbers, clocks, counters. They are drawn
/// without a component, a layout or any garbage. Write the number into a span with <c>TryFormat</c>.
/// </summary>
public static class Digits
{
    static readonly TextMesh Mesh = new();
    static Letter[] _letters = new Letter[16];

    /// <param name="px">Size of the em in the units of the place.</param>
    /// <param name="place">Its origin is the point of the line that <paramref name="align"/> names.</param>
    /// <param name="shade">Colour at the foot of the letters.</param>
    public static void Draw(Painter painter, ReadOnlySpan<char> text, float px, in Place place, Color color, Color? shade = null, Align align = Align.Center)
    {
        if (_letters.Length < text.Length) _letters = new Letter[text.Length];
        for (int i = 0; i < text.Length; i++) _letters[i].Glyph = Fonts.Get(text[i], Texts.Language);
        var letters = _letters.AsSpan(0, text.Length);

        // Few sizes, each stretched a little: what grows and shrinks must not fill the atlas.
        float shown = px * TextMesh.Scale(painter, place), size = 16;
        while (size < shown && size < 256) size *= 1.25f;
        float scale = size / px;
        var room = new Vector2((float)LineBreaker.Width(letters) / 1000, 1) * px;
        var start = new Vector2(0, (1 - TextLayout.Ascent) * px) - room * align.Point();
        Mesh.AddLine(letters, start, px, scale, phases: 1);
        Mesh.Finish(px, scale, new TextPaint(color.WithAlpha(1), shade, TextPaint.InkFor(px), TextPaint.DefaultInk));
        Mesh.Draw(painter, place with { Alpha = place.Alpha * color.A });
    }
}
