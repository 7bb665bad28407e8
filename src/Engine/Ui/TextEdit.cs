using System.Globalization;
using System.Text;

namespace Brimwold.Engine;

/// <summary>
/// A text that is being written: the caret, what is selected, and what keys do to them. What the reader sees as one character
/// is one, of however many parts it consists.
/// </summary>
sealed class TextEdit
{
    public string Text { get; private set; } = "";
    public int Caret { get; private set; }

    /// <summary>Where the selection began; at the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);
    public string Selected => Text[Start..End];

    /// <summary>Most characters; 0 = any number.</summary>
    public int Limit { get; set; }
    public bool Multiline { get; set; }

    /// <summary>What may be written; null = everything.</summary>
    public Func<Rune, bool>? Accepts { get; set; }

    public void Set(string text)
    {
        (Text, Caret, Anchor) = ("", 0, 0);
        Insert(text);
    }

    /// <summary>Puts a text in place of the selection, as far as there is room for it.</summary>
    public void Insert(string text)
    {
        string before = Text[..Start], behind = Text[End..];
        text = Clean(text);
        if (Limit > 0)
        {
            int room = Limit - Length(before) - Length(behind), end = 0;
            while (room-- > 0 && end < text.Length) end += StringInfo.GetNextTextElementLength(text, end);
            text = text[..end];
        }
        Text = before + text + behind;
        Caret = Anchor = before.Length + text.Length;
    }

    /// <summary>Takes the selection away, or else what stands before the caret or behind it.</summary>
    public void Erase(bool forwards, bool word)
    {
        if (Start == End) Anchor = forwards ? Next(Caret, word) : Previous(Caret, word);
        Text = Text.Remove(Start, End - Start);
        Caret = Anchor = Start;
    }

    public void Step(bool forwards, bool word, bool select)
    {
        // Without a selection to go on with, the caret goes to the end of the old one.
        if (Start != End && !select) MoveTo(forwards ? End : Start, false);
        else MoveTo(forwards ? Next(Caret, word) : Previous(Caret, word), select);
    }

    public void MoveTo(int place, bool select)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!select) Anchor = Caret;
    }

    public void Select(int start, int end) => (Anchor, Caret) = (start, end);

    public void SelectWord(int place) => Select(Previous(Next(place, true), true), Next(place, true));

    int Next(int place, bool word)
    {
        if (place >= Text.Length) return Text.Length;
        if (!word) return place + StringInfo.GetNextTextElementLength(Text, place);
        while (place < Text.Length && !IsWord(place)) place++;
        while (place < Text.Length && IsWord(place)) place++;
        return place;
    }

    int Previous(int place, bool word)
    {
        if (word)
        {
            while (place > 0 && !IsWord(place - 1)) place--;
            while (place > 0 && IsWord(place - 1)) place--;
            return place;
        }
        int before = 0;
        for (int at = 0; at < place; at += StringInfo.GetNextTextElementLength(Text, at)) before = at;
        return before;
    }

    bool IsWord(int place) => !char.IsWhiteSpace(Text[place]) && !char.IsPunctuation(Text[place]);

    string Clean(string text)
    {
        var clean = new StringBuilder();
        foreach (var rune in text.ReplaceLineEndings("\n").EnumerateRunes())
        {
            if (rune.Value == '\n' ? !Multiline : Rune.IsControl(rune)) continue;
            if (Accepts?.Invoke(rune) != false) clean.Append(rune.ToString());
        }
        return clean.ToString();
    }

    static int Length(string text) => new StringInfo(text).LengthInTextElements;
}
