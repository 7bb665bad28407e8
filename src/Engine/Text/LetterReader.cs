/*
 * Turns the text of a request into letters that each carry a colour, a place in the text and a
 * glyph. Read walks the text once: Tag takes away what is markup and changes the colour stack or
 * adds an icon, and the rest becomes letters, as capitals if asked. Glyphs are looked up after the
 * walk, between the Arabic and the Thai step. Letters and Icons hold the result until the next
 * Read.
 */
using System.Buffers;
using System.Runtime.InteropServices;
using System.Text;

namespace Brimwold.Engine;

/// <summary>Takes the tags out of a text: what remains are letters with their colours.</summary>
sealed class LetterReader
{
    static readonly SearchValues<char> NotTurkish = SearchValues.Create("qwxQWX");

    readonly List<Letter> _letters = [];
    /// <summary>
    /// A stack with the colour in force on top. It must never be empty during a Read, since Add
    /// takes the last entry and AddBreak sets the first.
    /// </summary>
    readonly List<Color?> _colors = [];
    readonly List<(int Index, string Name)> _icons = [];

    public Span<Letter> Letters => CollectionsMarshal.AsSpan(_letters);

    /// <summary>Names of the pictures that belong into the text, each with the place of its tag.</summary>
    public IReadOnlyList<(int Index, string Name)> Icons => _icons;

    public void Read(in TextRequest request)
    {
        string text = request.Text;
        _letters.Clear();
        _icons.Clear();
        _colors.Clear();
        _colors.Add(request.First);
        bool arabic = false, thai = false;
        for (int i = 0; i < text.Length;)
        {
            // Plain text keeps a written \n as two characters too; only a real line break still
            // counts.
            if (!request.Plain && Tag(text, i) is > 0 and int length)
            {
                i += length;
                continue;
            }
            if (text[i] == '\n')
            {
                AddBreak(i++);
                continue;
            }
            // Broken UTF-16 gives the replacement character and a length of at least 1, so the
            // loop moves on.
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out int used);
            arabic |= Arabic.Is(rune.Value);
            thai |= Thai.Is(rune.Value);
            if (request.Capitals) AddCapital(rune, i, request);
            else Add(rune.Value, i);
            i += used;
        }
        if (arabic) Arabic.Join(_letters);
        foreach (ref var letter in Letters) letter.Glyph ??= Fonts.Get(letter.Character, request.Language);
        if (thai) Thai.PlaceMarks(Letters);
    }

    void Add(int character, int index) => _letters.Add(new() { Character = character, Index = index, Tint = _colors[^1] });

    void AddBreak(int index)
    {
        // The colour from the request ends with the first line, while a colour tag still open
        // stays on top.
        _colors[0] = null;
        Add('\n', index);
    }

    void AddCapital(Rune rune, int index, in TextRequest request)
    {
        switch (rune.Value)
        {
            // In Turkish "bilgi" becomes "BİLGİ", but "twitter" becomes "TWITTER" because of its
            // w.
            case 'i' when request.Language == "TUR" && !IsForeign(request.Text, index): Add('İ', index); break;
            case 'ı': Add('I', index); break;
            case 'ß':
                // Both letters keep the index of the one character they come from.
                Add('S', index);
                Add('S', index);
                break;
            default: Add(Rune.ToUpperInvariant(rune).Value, index); break;
        }
    }

    /// <summary>Whether a Turkish text has the word from another language, such as a name.</summary>
    static bool IsForeign(string text, int index)
    {
        int start = index, end = index;
        while (start > 0 && char.IsLetter(text[start - 1])) start--;
        while (end < text.Length && char.IsLetter(text[end])) end++;
        return text.AsSpan(start..end).ContainsAny(NotTurkish);
    }

    /// <summary>Length of the tag, or written line break, that begins here; 0 when it is plain text.</summary>
    int Tag(string text, int start)
    {
        if (text[start] == '\\' && start + 1 < text.Length && text[start + 1] == 'n')
        {
            AddBreak(start);
            return 2;
        }
        if (text[start] != '<') return 0;
        var rest = text.AsSpan(start + 1);
        int end = rest.IndexOfAny('<', '>');
        // Without a closing bracket before the next opening one, as in "a < b <q=x>", the first
        // stays text.
        if (end < 1 || rest[end] != '>') return 0;
        var tag = rest[..end];
        // An unreadable colour repeats the current one, so that its closing tag has an entry to
        // remove.
        if (tag.StartsWith("color=")) _colors.Add(Color.TryParse(tag[6..], out var color) ? color : _colors[^1]);
        else if (tag is "/color")
        {
            _colors.RemoveAt(_colors.Count - 1);
            if (_colors.Count == 0) _colors.Add(null);
        }
        else if (tag.StartsWith("q="))
        {
            _icons.Add((start, tag[2..].ToString()));
            _letters.Add(new() { Character = Glyph.Icon.Character, Index = start, Glyph = Glyph.Icon });
        }
        else if (!char.IsLetterOrDigit(tag[tag[0] == '/' && tag.Length > 1 ? 1 : 0])) return 0;
        // Adds both brackets: "<b>" has end 1 and length 3. Unknown names vanish like this, while
        // "<->" stays text.
        return end + 2;
    }
}
