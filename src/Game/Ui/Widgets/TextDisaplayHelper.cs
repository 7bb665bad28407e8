using System.Text;

namespace Brimwold;

/// <summary>
/// Ends lines of a Chinese text earlier where the next one would begin with a closing mark, or where an opening mark or a part of a number
/// would be left behind.
/// </summary>
public static class TextDisaplayHelper
{
    const string NoStart = "！？，。》）：、；+-", Opening = "“《（", Number = "0123456789.";

    /// <summary>Once, for the lines as they stand now.</summary>
    public static void RearrangingText(Text text)
    {
        text.Node.Box?.RebuildNow();
        string now = text.Value, better = Rearrange(now, [.. text.Layout.Lines.Select(line => line.Start)]);
        // A text by key that is fine goes on following the language.
        if (better != now) text.Value = better;
    }

    /// <param name="lines">Where they begin.</param>
    public static string Rearrange(string text, IReadOnlyList<int> lines)
    {
        var breaks = new SortedSet<int>();
        for (int i = 1; i < lines.Count; i++)
        {
            int before = lines[i - 1], start = lines[i];
            if (start >= text.Length || text[start - 1] == '\n' || text.AsSpan(0, start).EndsWith(@"\n")) continue;
            bool isLast = i == lines.Count - 1;
            if (!isLast && Opening.Contains(text[start - 1])) BreakBehind(Opening);
            if (!isLast && Number.Contains(text[start - 1]) && Number.Contains(text[start])) BreakBehind(Number + Opening);
            if (NoStart.Contains(text[start])) BreakBefore();

            // Behind the last one that need not go along.
            void BreakBehind(string along)
            {
                int last = start - 2;
                while (last > before && along.Contains(text[last])) last--;
                if (last > before) breaks.Add(last + 1);
            }

            void BreakBefore()
            {
                int first = start - 1;
                while (first > before && (NoStart.Contains(text[first]) || Opening.Contains(text[first - 1]))) first--;
                if (first > before) breaks.Add(first);
            }
        }
        var rearranged = new StringBuilder(text);
        foreach (int place in breaks.Reverse()) rearranged.Insert(place, '\n');
        return $"{rearranged}";
    }
}
