using System.Globalization;

namespace Brimwold;

/// <summary>What rows must satisfy: the words below "Rules" in Tables/*.md.</summary>
/// <param name="tables">The tables to which they refer, by name; null for other words.</param>
/// <param name="finds">
/// Whether something outside the tables exists: "sprite" with an atlas and a name, "sound" with a path, "path" with a folder and a name.
/// </param>
public sealed class TableRules(Func<string, BasicCsv?> tables, Func<string, string, string, bool> finds)
{
    /// <summary>Rules for a column as a whole: argument and cells to what is wrong in which row.</summary>
    static readonly Dictionary<string, Func<string, string[], IEnumerable<(int Row, string Text)>>> ForColumns = new()
    {
        ["unique"] = (_, cells) => Wrong(cells, i => cells[i] != "" && Array.IndexOf(cells, cells[i]) < i, "stands here twice"),
        ["rising"] = (_, cells) => Wrong(cells, i => i > 0 && Number(cells[i]) <= Number(cells[i - 1]), "does not rise"),
        ["counted"] = (_, cells) => Wrong(cells, i => cells[i] != $"{i + 1}", "breaks the row 1, 2, 3 …"),
        ["has"] = (keys, cells) => Expand(keys).Except(cells).Select(key => (-1, $"the game needs {key}")),
    };

    /// <param name="rows">The cells of each row as text.</param>
    public IEnumerable<TableFault> Check(TableDescription table, IReadOnlyList<string[]> rows)
    {
        var cellRules = new CellRules(table, tables, finds);
        var places = table.Columns.Index().ToDictionary(column => column.Item.Name, column => column.Index);
        foreach (var (place, column) in table.Columns.Index())
            foreach (var word in column.Rules.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var (name, argument) = Cut(word);
                var faults = ForColumns.TryGetValue(name, out var rule) ? rule(argument, [.. rows.Select(row => row[place])]) :
                    rows.Index().Select(row => (row.Index, cellRules.Check(word, column.Type, row.Item[place], other => places.TryGetValue(other, out int i) ? row.Item[i] : null)!));
                foreach (var (row, text) in faults)
                    if (text != null) yield return new(row, column.Name, text);
            }
    }

    internal static (string Name, string Argument) Cut(string word) => word.Split(':', 2) is [var name, var argument] ? (name, argument) : (word, "");

    internal static double Number(string value) => double.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>"1..3/7" to 1, 2, 3, 7.</summary>
    static IEnumerable<string> Expand(string keys) => keys.Split('/').SelectMany(one => one.Split("..") is [var first, var last]
        ? Enumerable.Range(int.Parse(first), int.Parse(last) - int.Parse(first) + 1).Select(key => $"{key}") : [one]);

    static IEnumerable<(int, string)> Wrong(string[] cells, Func<int, bool> isWrong, string why) =>
        Enumerable.Range(0, cells.Length).Where(isWrong).Select(i => (i, $"{cells[i]} {why}"));
}
