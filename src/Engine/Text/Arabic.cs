using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Brimwold.Engine;

/// <summary>Arabic letters in the forms that their neighbours ask for, and lines that run from right to left.</summary>
static class Arabic
{
    public const string Language = "KSA";

    const int Stretch = 'ـ', Lam = 'ل';
    const string Letters = "ءآأؤإئابةتثجحخدذرزسشصضطظعغفقكلمنهوىي";
    // These never join the letter behind them: they have only an isolated and a final form.
    const string Loose = "آأؤإاةدذرزوى";
    // Each makes one letter with a lam before it.
    const string Alefs = "آأإا";
    const string Mirrored = "()[]«»<>";

    /// <summary>From a letter to its forms, in this order: isolated, final, initial, medial.</summary>
    static readonly Dictionary<int, (int First, int Count)> Forms = ReadForms();

    public static bool Is(int c) => c is >= 0x600 and <= 0x6FF or >= 0xFE80 and <= 0xFEFC;

    public static void Join(List<Letter> letters)
    {
        var all = CollectionsMarshal.AsSpan(letters);
        int count = 0;
        foreach (var letter in all)
        {
            int ligature = count > 0 && all[count - 1].Character == Lam ? Find(Alefs, letter) : -1;
            if (ligature >= 0) all[count - 1] = letter with { Character = LamAlef(ligature), Index = all[count - 1].Index };
            else all[count++] = letter;
        }
        letters.RemoveRange(count, letters.Count - count);
        all = all[..count];

        bool joined = false;
        for (int i = 0; i < all.Length; i++)
        {
            int c = all[i].Character;
            if (IsMark(c)) continue;
            int next = i + 1;
            while (next < all.Length && IsMark(all[next].Character)) next++;
            bool before = joined && JoinsBackward(c);
            joined = JoinsOnward(c);
            bool behind = joined && next < all.Length && JoinsBackward(all[next].Character);
            if (Forms.TryGetValue(c, out var forms)) all[i].Character = forms.First + (before ? 1 : 0) + (behind ? 2 : 0);
        }
    }

    /// <summary>Puts the letters of a line in the order in which they are drawn from the left: numbers and words of other scripts keep their direction.</summary>
    public static ReadOnlySpan<Letter> Turn(ReadOnlySpan<Letter> line, string language)
    {
        // Words are laid down from the right end; foreign ones wait until their row is complete.
        var turned = new Letter[line.Length];
        int free = line.Length, foreign = 0, foreignEnd = 0;
        for (int start = 0, end; start < line.Length; start = end)
        {
            end = WordEnd(line, start);
            var word = line[start..end];
            if (IsForeign(word) || word[0].Character == ' ' && foreignEnd > foreign)
            {
                if (foreignEnd == foreign) foreign = start;
                foreignEnd = end;
                continue;
            }
            Flush(line);
            for (int i = 0, next; i < word.Length; i = next)
            {
                next = RunEnd(word, i);
                free -= next - i;
                if (next > i + 1) word[i..next].CopyTo(turned.AsSpan(free));
                else turned[free] = Mirror(word[i], language);
            }
        }
        line[foreign..foreignEnd].CopyTo(turned);
        return turned;

        void Flush(ReadOnlySpan<Letter> line)
        {
            int last = foreignEnd;
            while (last > foreign && line[last - 1].Character == ' ') last--;
            free -= last - foreign;
            line[foreign..last].CopyTo(turned.AsSpan(free));
            free -= foreignEnd - last;
            line[last..foreignEnd].CopyTo(turned.AsSpan(free));
            foreign = foreignEnd = 0;
        }
    }

    /// <summary>
    /// What stands to the left of a caret, in a line that was turned. It keeps to the number or foreign word that is being written,
    /// so that each place has one of its own.
    /// </summary>
    public static ReadOnlySpan<Letter> LeftOfCaret(ReadOnlySpan<Letter> turned, int character)
    {
        int last = -1, next = -1;
        for (int i = 0; i < turned.Length; i++)
        {
            int index = turned[i].Index;
            if (index < character && (last < 0 || index > turned[last].Index)) last = i;
            if (index >= character && (next < 0 || index < turned[next].Index)) next = i;
        }
        bool behind = next < 0 || last >= 0 && (IsOnward(turned, last) || !IsOnward(turned, next));
        int at = behind ? last : next;
        return turned[..(IsOnward(turned, at) == behind ? at + 1 : at)];
    }

    /// <summary>Read from the left: only there does a later letter stand to the right of an earlier one.</summary>
    static bool IsOnward(ReadOnlySpan<Letter> turned, int i) =>
        RunsOn(turned[i]) || i > 0 && turned[i - 1].Index < turned[i].Index || i + 1 < turned.Length && turned[i + 1].Index > turned[i].Index;

    /// <summary>A number within an Arabic word is still read from the left, with its point.</summary>
    static int RunEnd(ReadOnlySpan<Letter> word, int start)
    {
        int end = start + 1;
        if (!RunsOn(word[start])) return end;
        for (int i = end; i < word.Length && (RunsOn(word[i]) || word[i].Character is '.' or ',' or ':' or '٫'); i++)
            if (RunsOn(word[i])) end = i + 1;
        return end;
    }

    static bool RunsOn(Letter letter) => Rune.IsDigit(new(letter.Character)) || !Is(letter.Character) && Rune.IsLetter(new(letter.Character));

    /// <summary>A blank stands for itself, as does a sign at the end of a word.</summary>
    static int WordEnd(ReadOnlySpan<Letter> line, int start)
    {
        if (EndsAlone(line, start)) return start + 1;
        int end = start + 1;
        while (end < line.Length && !EndsAlone(line, end)) end++;
        return end;
    }

    static bool EndsAlone(ReadOnlySpan<Letter> line, int i) =>
        line[i].Character == ' ' || (i + 1 == line.Length || line[i + 1].Character == ' ') && line[i].Character is '،' or '؛' or '؟' or '.' or ':' or '!';

    static bool IsForeign(ReadOnlySpan<Letter> word)
    {
        bool foreign = false;
        foreach (ref readonly var letter in word)
        {
            if (Is(letter.Character)) return false;
            foreign |= RunsOn(letter);
        }
        return foreign;
    }

    static Letter Mirror(Letter letter, string language)
    {
        int i = Find(Mirrored, letter);
        if (i < 0) return letter;
        int other = Mirrored[i ^ 1];
        return letter with { Character = other, Glyph = Fonts.Get(other, language) };
    }

    static bool JoinsOnward(int c) => c == Stretch || Forms.TryGetValue(c, out var forms) && forms.Count == 4;
    static bool JoinsBackward(int c) => c == Stretch || Forms.TryGetValue(c, out var forms) && forms.Count > 1;
    static bool IsMark(int c) => Rune.GetUnicodeCategory(new(c)) == UnicodeCategory.NonSpacingMark;

    static int Find(string signs, Letter letter) => letter.Character < 0xFFFF ? signs.IndexOf((char)letter.Character) : -1;

    static int LamAlef(int i) => 0xFEF5 + 2 * i;

    static Dictionary<int, (int, int)> ReadForms()
    {
        // The joined forms stand in one block, letter by letter.
        var forms = new Dictionary<int, (int, int)>();
        int next = 0xFE80;
        foreach (char c in Letters)
        {
            int count = c == 'ء' ? 1 : Loose.Contains(c) ? 2 : 4;
            forms[c] = (next, count);
            next += count;
        }
        for (int i = 0; i < Alefs.Length; i++) forms[LamAlef(i)] = (LamAlef(i), 2);
        return forms;
    }
}
