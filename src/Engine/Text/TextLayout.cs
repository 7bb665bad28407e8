using System.Numerics;

namespace Brimwold.Engine;

/// <summary>A line of a set text: its characters, and where its baseline begins.</summary>
public readonly record struct TextLine(int Start, int End, Vector2 Place, float Width)
{
    internal Range Letters { get; init; }

    /// <summary>Read from the right, but for its numbers and foreign words.</summary>
    internal bool FromRight { get; init; }
}

/// <summary>
/// Chooses the size of a text, breaks it into lines and places them. Places are seen from the lower left corner of the room.
/// One layout can be used again and again; it answers at once and allocates little.
/// </summary>
public sealed class TextLayout
{
    /// <summary>From one line to the next, in em.</summary>
    internal const float LineStep = 1.15f;
    /// <summary>From the upper edge of a line to its baseline, in em.</summary>
    internal const float Ascent = .85f;

    readonly LetterReader _reader = new();
    readonly LineBreaker _breaker = new();
    readonly List<TextLine> _lines = [];
    // What was read last, and what was set: a mere measurement leaves the lines alone.
    TextRequest _read, _request;
    double _longest;

    public TextLayout() { }
    public TextLayout(in TextRequest request) => Set(request);

    /// <summary>The size that was chosen.</summary>
    public float Px { get; private set; }

    /// <summary>What the lines take at this size.</summary>
    public float Width { get; private set; }
    public float Height { get; private set; }

    /// <summary>The room in which the lines are placed; where none was given, what they take.</summary>
    public Vector2 Room => new(_request.Width ?? Width, _request.Height ?? Height);

    /// <summary>The text stands within its room.</summary>
    public bool Fits { get; private set; }

    public IReadOnlyList<TextLine> Lines => _lines;

    /// <summary>Characters that stand within the height of the room, tags and blanks counted: all of them when the text fits.</summary>
    public int VisibleCharacters { get; private set; }

    /// <summary>Grows with every change.</summary>
    internal int Version { get; private set; }

    internal ReadOnlySpan<Letter> Letters => _reader.Letters;

    /// <summary>Of one line, as they stand from left to right.</summary>
    internal ReadOnlySpan<Letter> LettersOf(in TextLine line)
    {
        var letters = Letters[line.Letters];
        return line.FromRight ? Arabic.Turn(letters, _request.Language) : letters;
    }

    static bool IsArabic(ReadOnlySpan<Letter> letters)
    {
        foreach (ref readonly var letter in letters)
            if (Arabic.Is(letter.Character)) return true;
        return false;
    }

    /// <summary>Width of a text at full size, broken only where it asks for it.</summary>
    public float PreferredWidth(in TextRequest request)
    {
        Read(request);
        return (float)Math.Ceiling(_longest * request.Px / 1000);
    }

    public void Set(in TextRequest request)
    {
        if (request == _request) return;
        Read(request);
        _request = request;
        Version++;
        Fit(out double room);
        if (room > 0 && request.Align.Point().X == .5f) _breaker.Break(Letters, room, even: true);
        Place();
    }

    /// <summary>The left end of a character on its baseline: for a picture that belongs there.</summary>
    public Vector2 PlaceOf(int character)
    {
        var line = _lines[LineOf(character)];
        var shown = LettersOf(line);
        for (int i = 0; i < shown.Length; i++)
            if (shown[i].Index == character) return line.Place with { X = line.Place.X + WidthOf(shown[..i]) };
        return line.Place with { X = line.Place.X + WidthOf(Letters[line.Letters.Start.Value..EndBefore(line, character)]) };
    }

    /// <summary>Where a caret stands before a character, or behind the last one.</summary>
    internal Vector2 CaretOf(int character)
    {
        var line = _lines[LineOf(character)];
        if (!line.FromRight) return PlaceOf(character);
        int end = line.Letters.End.Value, blanks = EndBefore(line, character);
        return line.Place with { X = line.Place.X + (blanks > end ? -WidthOf(Letters[end..blanks]) : WidthOf(Arabic.LeftOfCaret(LettersOf(line), character))) };
    }

    internal int LineOf(int character)
    {
        int line = 0;
        while (line + 1 < _lines.Count && _lines[line + 1].Start <= character) line++;
        return line;
    }

    /// <summary>Width of letters in a row, as they are shown.</summary>
    internal float WidthOf(ReadOnlySpan<Letter> letters) => (float)LineBreaker.Width(letters) * Px / 1000;

    /// <summary>The end of the letters before a character. Blanks at the end of a line were cut, but a caret still moves over them.</summary>
    int EndBefore(in TextLine line, int character)
    {
        int end = line.Letters.Start.Value;
        while (end < Letters.Length && Letters[end].Index < character && Letters[end].Character != '\n') end++;
        return end;
    }

    /// <summary>Pictures that belong into the text: the characters at which their tags begin, and the names in them.</summary>
    public IReadOnlyList<(int Index, string Name)> Icons => _reader.Icons;

    void Read(in TextRequest request)
    {
        if (request.HasLettersOf(_read)) return;
        _reader.Read(request);
        _breaker.Read(Letters);
        _read = request;
        _request = default;
        _breaker.Break(Letters, 0);
        _longest = Longest();
    }

    /// <summary>Takes the largest size at which the text fits.</summary>
    void Fit(out double room)
    {
        float least = _request.MinPx > 0 ? _request.MinPx : MathF.Round(_request.Px * .6f);
        for (Px = _request.Px; ; Px--)
        {
            room = _request.Wrap && _request.Width is { } width ? width / Px * 1000 : 0;
            if (_request.Plain && room > 0) _breaker.Read(Letters, room);
            _breaker.Break(Letters, room);
            Width = (float)(Longest() * Px / 1000);
            Height = Px * (1 + LineStep * (_breaker.Lines.Length - 1));
            Fits = !(Width > _request.Width + 1) && !(Height > _request.Height + 1);
            if (Fits || Px - 1 < least) return;
        }
    }

    double Longest()
    {
        double longest = double.MinValue;
        foreach (var line in _breaker.Lines) longest = Math.Max(longest, Length(Letters[line]));
        return longest;
    }

    /// <summary>Without the white that does not count at its ends.</summary>
    static double Length(ReadOnlySpan<Letter> line) =>
        line.IsEmpty ? 0 : LineBreaker.Width(line) - (line[0].Glyph.LooseBefore + line[^1].Glyph.LooseBehind);

    void Place()
    {
        var align = _request.Align.Point();
        // Arabic begins on the right: there its lines stand below each other, wherever the block is.
        float inBlock = align.X == 0 && _breaker.Lines.Length > 1 && IsArabic(Letters) ? 1 : align.X;
        float scale = Px / 1000;
        float top = Height + (Room.Y - Height) * align.Y;
        _lines.Clear();
        VisibleCharacters = _request.Text.Length;
        foreach (var range in _breaker.Lines)
        {
            var letters = Letters[range];
            float length = (float)Length(letters) * scale, loose = letters.IsEmpty ? 0 : (float)letters[0].Glyph.LooseBefore * scale;
            float baseline = top - Px * (Ascent + LineStep * _lines.Count);
            int start = range.Start.Value < Letters.Length ? Letters[range.Start].Index : _request.Text.Length;
            int end = letters.IsEmpty ? start : letters[^1].Index + 1;
            if (!Fits && _lines.Count > 0 && baseline - (1 - Ascent) * Px < -1) VisibleCharacters = Math.Min(VisibleCharacters, start);
            _lines.Add(new(start, end, new((Room.X - Width) * align.X + (Width - length) * inBlock - loose, baseline), length)
            {
                Letters = range, FromRight = IsArabic(letters),
            });
        }
    }
}
