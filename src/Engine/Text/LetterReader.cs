using System.Runtime.InteropServices;
using System.Text;

namespace Brimwold.Engine;

/// <summary>Takes the tags out of a text: what remains are letters with their colours.</summary>
sealed class LetterReader
{
    readonly List<Letter> _letters = [];
    readonly List<Color?> _colors = [];
    readonly List<(int Index, string Name)> _icons = [];
    string _language = "";
    bool _capitals;

    public Span<Letter> Letters => CollectionsMarshal.AsSpan(_letters);

    /// <summary>Names of the pictures that belong into the text, each with the place of its tag.</summary>
    public IReadOnlyList<(int Index, string Name)> Icons => _icons;

    /// <param name="first">Colour of what stands before the first line break.</param>
    public void Read(string text, string language, bool capitals, Color? first, bool plain = false)
    {
        (_language, _capitals) = (language, capitals);
        _letters.Clear();
        _icons.Clear();
        _colors.Clear();
        _colors.Add(first);
        bool arabic = false;
        for (int i = 0; i < text.Length;)
        {
            if (text[i] == '<' && !plain && Tag(text, i) is > 0 and int length) { i += length; continue; }
            if (text[i] == '\n' || text[i] == '\\' && !plain && i + 1 < text.Length && text[i + 1] == 'n')
            {
                _colors[0] = null;
                Add('\n', i);
                i += text[i] == '\n' ? 1 : 2;
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out int used);
            arabic |= Arabic.Is(rune.Value);
            if (capitals) AddCapital(rune, i);
            else Add(rune.Value, i);
            i += used;
        }
        if (arabic) Arabic.Join(_letters);
        foreach (ref var letter in Letters) letter.Glyph ??= Fonts.Get(letter.Character, language);
    }

    void Add(int character, int index) => _letters.Add(new() { Character = character, Index = index, Tint = _colors[^1] });

    void AddCapital(Rune rune, int index)
    {
        switch (rune.Value)
        {
            case 'i' when _language == "TUR": Add('İ', index); break;
            case 'ı': Add('I', index); break;
            case 'ß':
                Add('S', index);
                Add('S', index);
                break;
            default: Add(Rune.ToUpperInvariant(rune).Value, index); break;
        }
    }

    /// <summary>Length of the tag that begins here, 0 when it is plain text.</summary>
    int Tag(string text, int start)
    {
        var rest = text.AsSpan(start + 1);
        int end = rest.IndexOfAny('<', '>');
        if (end < 1 || rest[end] != '>') return 0;
        var tag = rest[..end];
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
        return end + 2;
    }
}
