using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>A character in the letters of one font. All measures are thousandths of the em at which the text is set.</summary>
sealed class Glyph(Font? font, int character, ushort id, double advance)
{
    /// <summary>Stands for an icon in the text: as wide as the em, and empty.</summary>
    public static readonly Glyph Icon = new(null, '\u2003', 0, 1000);

    /// <summary>Null where nothing is drawn, or only the box for a character that no font has.</summary>
    public Font? Font { get; } = font;
    public int Character { get; } = character;
    public ushort Id { get; } = id;
    public double Advance { get; } = advance;
    public Signs Signs { get; } = SignsOf.Character(character);

    /// <summary>White that does not count when the glyph begins a line, or ends it.</summary>
    public double LooseBefore { get; init; }
    public double LooseBehind { get; init; }

    /// <summary>The letter in units of the font, y down; null when there is nothing to see.</summary>
    public SKPath? Outline { get; init; }

    /// <summary>From the units of the outline to thousandths of the em.</summary>
    public double Scale { get; init; } = 1;

    /// <summary>Distance to the glyph before it, besides the advance of that one.</summary>
    public double Kerning(Glyph? before)
    {
        if (before == null || before == Icon || this == Icon) return 0;
        if (before.Font == Font) return Font?.Kerning(before.Id, Id) ?? 0;
        // Before an Arabic letter stands the full stop that ends its sentence.
        return before.Character == '.' && (Signs & Signs.NoStart) == 0 && !Arabic.Is(Character) ? 120 : 0;
    }

    /// <summary>Width of the stroke that makes the glyph as heavy as our own letters.</summary>
    public int Weight(float px)
    {
        int weight = Font == null ? 0 : px < 40 ? Font.SmallWeight : Font.Weight;
        // The fine joints of Thai and Arabic close soon.
        return Thai.Is(Character) || Arabic.Is(Character) ? Math.Min(weight, 15) : weight;
    }
}
