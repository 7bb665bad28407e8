/*
 * Holds a colour as four floats and converts it from text and to packed integers. Hex text and
 * names both become 0xRRGGBBAA, which FromRgba splits into parts. Pack uses the opposite byte
 * order and multiplies by alpha, so its result must not go back into FromRgba. Parts are not
 * limited on construction; Pack clamps them when it writes.
 */
using System.Globalization;

namespace Brimwold.Engine;

/// <summary>A colour with straight alpha, 0 to 1 in each part.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    /// <summary>
    /// Clear is white without alpha, so halfway from Clear to White lies (1, 1, 1, 0.5), with no
    /// grey in between.
    /// </summary>
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(1, 1, 1, 0);

    static readonly Dictionary<string, uint> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["red"] = 0xFF0000, ["green"] = 0x008000, ["blue"] = 0x0000FF, ["white"] = 0xFFFFFF, ["black"] = 0x000000,
        ["yellow"] = 0xFFFF00, ["orange"] = 0xFFA500, ["purple"] = 0x800080, ["grey"] = 0x808080, ["gray"] = 0x808080,
        ["cyan"] = 0x00FFFF, ["magenta"] = 0xFF00FF, ["lime"] = 0x00FF00, ["silver"] = 0xC0C0C0, ["brown"] = 0xA52A2A,
    };

    /// <summary>"#RRGGBB", "#RRGGBBAA" or the name of a colour.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        // On failure the caller is left with white.
        color = White;
        if (text.Length is 7 or 9 && text[0] == '#' && uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, null, out uint v))
        {
            // Six digits get full alpha appended: "#FF8000" becomes 0xFF8000FF.
            color = FromRgba(text.Length == 7 ? v << 8 | 0xFF : v);
            return true;
        }
        // Looks up the span itself, without making a string of it.
        if (!Names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out uint rgb)) return false;
        color = FromRgba(rgb << 8 | 0xFF);
        return true;
    }

    /// <summary>For colours written in code.</summary>
    public static Color Parse(string text) => TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour");

    public static Color FromRgba(uint v) => new((v >> 24) / 255f, (v >> 16 & 255) / 255f, (v >> 8 & 255) / 255f, (v & 255) / 255f);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color a, Color b, float t)
    {
        // Amounts outside 0 to 1 stop at the nearer end.
        t = Math.Clamp(t, 0, 1);
        return new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    }

    /// <summary>Premultiplied, as vertices carry it: red in the lowest byte.</summary>
    public uint Pack(float alpha = 1)
    {
        // k is alpha scaled to bytes, and each part is multiplied by it. Red with alpha 0.5 has k
        // = 127.5, which rounds to 128 for both red and alpha: 0x80000080.
        float a = Math.Clamp(A * alpha, 0, 1), k = a * 255;
        return (uint)(Math.Clamp(R, 0, 1) * k + .5f) | (uint)(Math.Clamp(G, 0, 1) * k + .5f) << 8 | (uint)(Math.Clamp(B, 0, 1) * k + .5f) << 16 | (uint)(k + .5f) << 24;
    }

    /// <summary>
    /// TryParse reads this back, to the nearest 255th, as long as the parts lie within 0 to 1.
    /// </summary>
    public override string ToString() => $"#{(int)(R * 255 + .5f):X2}{(int)(G * 255 + .5f):X2}{(int)(B * 255 + .5f):X2}{(int)(A * 255 + .5f):X2}";
}
