using System.Buffers.Binary;
using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>One typeface, with the stroke that brings its letters to the weight of our own.</summary>
sealed class Font
{
    const uint KernTable = 0x6B65726E;
    // Letters of other fonts look larger than ours at the same size.
    const double ForeignSize = .94;
    // White beside a sign up to which the line does not move.
    const double KeptWhite = 40;

    readonly SKTypeface _face;
    readonly double _scale;
    readonly Dictionary<int, int> _kerning;
    readonly Dictionary<int, Glyph?> _glyphs = [];

    public Font(SKTypeface face, bool foreign)
    {
        _face = face;
        _scale = (foreign ? ForeignSize : 1) * 1000 / face.UnitsPerEm;
        _kerning = ReadKerning(face);
        if (foreign) (Weight, SmallWeight) = face.FontWeight switch { > 800 => (0, 0), >= 600 => (20, 12), _ => (45, 30) };
    }

    /// <summary>Width of the added stroke in thousandths of an em, from size 40 on and below.</summary>
    public int Weight { get; }
    public int SmallWeight { get; }

    /// <summary>Null when the font has no such character.</summary>
    public Glyph? Get(int character)
    {
        if (_glyphs.TryGetValue(character, out var glyph)) return glyph;
        using var font = new SKFont(_face, _face.UnitsPerEm) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
        return _glyphs[character] = font.GetGlyph(character) is var id and > 0 ? Make(font, character, id) : null;
    }

    public double Kerning(ushort before, ushort id) => _kerning.TryGetValue(before << 16 | id, out int units) ? units * _scale : 0;

    Glyph Make(SKFont font, int character, ushort id)
    {
        double advance = Math.Round(font.GetGlyphWidths([id])[0]) * _scale;
        var outline = font.GetGlyphPath(id);
        if (outline is { IsEmpty: true }) outline = null;
        var ink = outline?.Bounds ?? default;
        var signs = SignsOf.Character(character);
        return new(this, character, id, advance)
        {
            Outline = outline, Scale = _scale,
            LooseBefore = (signs & Signs.Opening) != 0 ? Math.Max(0, ink.Left * _scale - KeptWhite) : 0,
            LooseBehind = (signs & Signs.Closing) != 0 ? Math.Max(0, advance - ink.Right * _scale - KeptWhite) : 0,
        };
    }

    /// <summary>The plain old table of pairs: every platform gives it as it stands in the file.</summary>
    static Dictionary<int, int> ReadKerning(SKTypeface face)
    {
        var pairs = new Dictionary<int, int>();
        if (!face.TryGetTableData(KernTable, out var table) || table.Length < 18 || table[0] != 0 || table[8] != 0) return pairs;
        int count = Math.Min(BinaryPrimitives.ReadUInt16BigEndian(table.AsSpan(10)), (table.Length - 18) / 6);
        for (int i = 0; i < count; i++)
        {
            var pair = table.AsSpan(18 + i * 6);
            pairs[BinaryPrimitives.ReadInt32BigEndian(pair)] = BinaryPrimitives.ReadInt16BigEndian(pair[4..]);
        }
        return pairs;
    }
}
