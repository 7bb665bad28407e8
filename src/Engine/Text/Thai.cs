using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Thai marks that would cover each other: a tone stands over the vowel, and both beside the stem of a tall consonant.</summary>
static class Thai
{
    const string TallConsonants = "ปฝฟ";
    const char SaraAm = 'ำ';
    // Thousandths of the em.
    const float Gap = 50, Stem = 140;

    public static bool Is(int c) => c is >= 0xE00 and <= 0xE7F;

    public static void PlaceMarks(Span<Letter> letters)
    {
        bool tall = false;
        for (int i = 0; i < letters.Length; i++)
        {
            int c = letters[i].Character;
            if (!IsAbove(c))
            {
                // A vowel below the consonant leaves it as tall as it is.
                if (c is not (>= 'ุ' and <= 'ฺ')) tall = c < 0xFFFF && TallConsonants.Contains((char)c);
                continue;
            }
            var shift = new Vector2(tall ? -Stem : 0, 0);
            if (IsTone(c) && i > 0 && IsAbove(letters[i - 1].Character)) shift.Y = Lift(letters[i - 1], letters[i]);
            else if (IsTone(c) && i + 1 < letters.Length && letters[i + 1].Character == SaraAm) shift.Y = Lift(letters[i + 1], letters[i]);
            letters[i].Shift = shift;
        }
    }

    static bool IsTone(int c) => c is >= '่' and <= '์';
    static bool IsAbove(int c) => c is 'ั' or >= 'ิ' and <= 'ื' or >= '็' and <= '๎';

    static float Lift(in Letter below, in Letter mark)
    {
        if (below.Glyph.Outline is not { } a || mark.Glyph.Outline is not { } b) return 0;
        return (float)(b.Bounds.Bottom * mark.Glyph.Scale - a.Bounds.Top * below.Glyph.Scale) + below.Shift.Y + Gap;
    }
}
