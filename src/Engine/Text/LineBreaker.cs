using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>Finds where the lines of a text may end, and where they do at a given width. All widths are thousandths of the em.</summary>
sealed class LineBreaker
{
    /// <summary>Letters that stay together.</summary>
    readonly record struct Piece(int Start, int End, double Width, double LooseBefore, double LooseBehind, bool Blank, double BreakCost);

    const double Tolerance = .5;
    // What it costs to end a line elsewhere than behind a sign, in the middle of a text.
    const double TornText = 4e6, TornIdeographs = 1e7, TornKanji = 2e7, TornWord = 6e7;
    // Part of it, before a number or a word in other letters.
    const double BeforeNumber = .65;

    readonly List<Piece> _pieces = [];
    readonly List<(int FirstPiece, int Start)> _paragraphs = [];
    readonly List<Range> _lines = [];
    bool _isJapanese;
    // Cheapest way to set what begins at a piece in so many lines, and the piece before which the first of them ends.
    (double Cost, int End)[] _plans = [];

    /// <summary>The letters of each line, without the blanks at its ends.</summary>
    public ReadOnlySpan<Range> Lines => CollectionsMarshal.AsSpan(_lines);

    /// <param name="room">Words that are longer are torn; 0 = none.</param>
    public void Read(ReadOnlySpan<Letter> letters, double room = 0)
    {
        _pieces.Clear();
        _paragraphs.Clear();
        _isJapanese = false;
        foreach (ref readonly var letter in letters) _isJapanese |= (letter.Glyph.Signs & Signs.Hiragana) != 0;
        int start = 0;
        _paragraphs.Add((0, 0));
        for (int i = 0; i <= letters.Length; i++)
        {
            bool end = i == letters.Length || letters[i].Character == '\n';
            if (i > start && (end || !Together(letters[i - 1].Glyph, letters[i].Glyph) || room > 0 && Width(letters[start..(i + 1)]) > room + Tolerance))
            {
                AddPiece(letters, start, i);
                start = i;
            }
            if (!end || i == letters.Length) continue;
            start = i + 1;
            _paragraphs.Add((_pieces.Count, start));
        }
    }

    /// <summary>Sets the lines, none longer than there is room; 0 = breaks only where the text asks for them.</summary>
    /// <param name="even">Makes the lines of each paragraph equally long, and rather breaks them behind a sign.</param>
    public void Break(ReadOnlySpan<Letter> letters, double room, bool even = false)
    {
        _lines.Clear();
        for (int i = 0; i < _paragraphs.Count; i++)
        {
            var (first, start) = _paragraphs[i];
            int end = i + 1 < _paragraphs.Count ? _paragraphs[i + 1].FirstPiece : _pieces.Count, line = _lines.Count;
            Fill(first, end, start, room);
            if (even && _lines.Count > line + 1) Even(first, end, room, line);
        }
        foreach (ref var line in CollectionsMarshal.AsSpan(_lines)) line = Trim(letters, line);
    }

    /// <summary>Width of letters in a row, with the white at both ends.</summary>
    public static double Width(ReadOnlySpan<Letter> letters)
    {
        double width = 0;
        Glyph? last = null;
        foreach (ref readonly var letter in letters)
        {
            width += letter.Glyph.Kerning(last) + letter.Glyph.Advance;
            last = letter.Glyph;
        }
        return width;
    }

    void AddPiece(ReadOnlySpan<Letter> letters, int start, int end)
    {
        Glyph first = letters[start].Glyph, last = letters[end - 1].Glyph;
        _pieces.Add(new(start, end, Width(letters[start..end]), first.LooseBefore, last.LooseBehind,
            (first.Signs & Signs.Blank) != 0, BreakCost(last.Signs, end < letters.Length ? letters[end].Glyph.Signs : Signs.None)));
    }

    /// <summary>Japanese has no blanks: a word mostly ends with hiragana, and the next one begins with another script.</summary>
    double BreakCost(Signs last, Signs next) =>
        (last & Signs.Pause) != 0 ? 0 :
        (last & Signs.Ideograph) == 0 ? TornText :
        _isJapanese && (next & Signs.Hiragana) != 0 ? TornWord :
        _isJapanese && (last & Signs.Hiragana) != 0 ? TornText :
        (_isJapanese ? TornKanji : TornIdeographs) * ((next & Signs.Ideograph) == 0 ? BeforeNumber : 1);

    static bool Together(Glyph last, Glyph next)
    {
        Signs a = last.Signs, b = next.Signs, both = a & b;
        if (((a | b) & Signs.Blank) != 0) return false;
        return (b & Signs.NoStart) != 0 || (a & (Signs.Opening | Signs.Digit)) != 0 || (both & Signs.Katakana) != 0 || ((a | b) & Signs.Ideograph) == 0;
    }

    void Fill(int first, int end, int start, double room)
    {
        int last = start;
        double width = 0;
        bool empty = true;
        for (int i = first; i < end; i++)
        {
            var piece = _pieces[i];
            if (!empty && room > 0 && !piece.Blank && width + piece.Width - piece.LooseBehind > room + Tolerance)
            {
                _lines.Add(start..last);
                empty = true;
            }
            if (empty && piece.Blank) continue;
            if (empty) (start, width, empty) = (piece.Start, -piece.LooseBefore, false);
            width += piece.Width;
            last = piece.End;
        }
        _lines.Add(start..last);
    }

    void Even(int first, int end, double room, int line)
    {
        while (_pieces[end - 1].Blank) end--;
        int count = _lines.Count - line, pieces = end - first + 1;
        double goal = 0;
        for (int i = first; i < end; i++) goal += _pieces[i].Width;
        goal /= count;

        if (_plans.Length < count * pieces) _plans = new (double, int)[Math.Max(count * pieces, 2 * _plans.Length)];
        for (int left = 1; left <= count; left++)
            for (int i = first; i <= end; i++) _plans[(left - 1) * pieces + i - first] = Plan(first, i, end, left, room, goal);

        for (int left = count, start = first; left > 0; left--)
        {
            while (_pieces[start].Blank) start++;
            int next = _plans[(left - 1) * pieces + start - first].End;
            _lines[^left] = _pieces[start].Start.._pieces[next - 1].End;
            start = next;
        }
    }

    /// <summary>Where the first of the lines that are left should end.</summary>
    (double Cost, int End) Plan(int first, int start, int end, int left, double room, double goal)
    {
        while (start < end && _pieces[start].Blank) start++;
        (double Cost, int End) best = (double.MaxValue, end);
        double width = start < end ? -_pieces[start].LooseBefore : 0;
        for (int next = start + 1; next <= end; next++)
        {
            var piece = _pieces[next - 1];
            width += piece.Width;
            double length = width - piece.LooseBehind;
            if (length > room + Tolerance && next > start + 1) break;
            if (piece.Blank || next == end != (left == 1)) continue;
            double cost = (length - goal) * (length - goal);
            if (left > 1)
            {
                cost += piece.BreakCost + _plans[(left - 2) * (end - first + 1) + next - first].Cost;
            }
            if (cost < best.Cost) best = (cost, next);
        }
        return best;
    }

    static Range Trim(ReadOnlySpan<Letter> letters, Range line)
    {
        int start = line.Start.Value, end = line.End.Value;
        while (end > start && (letters[end - 1].Glyph.Signs & Signs.Blank) != 0) end--;
        return start..end;
    }
}
