namespace Brimwold;

/// <summary>One table, as its page in Tables/ describes it. The build makes its classes from this; the tools pack and check by it.</summary>
public sealed class TableDescription
{
    readonly List<TableColumn> _columns = [];
    readonly Dictionary<(string By, string Value), string[]> _keys = [];

    /// <param name="section">A heading with the name of the table, and below it lists of its columns and of the keys of its objects.</param>
    TableDescription(string section)
    {
        var lines = section.Split('\n');
        Name = lines[0].Trim();
        string[]? head = null;
        foreach (var line in lines)
        {
            var cells = Cut(line);
            if (cells.Length < 3) head = null;
            else if (head == null) head = cells;
            else if (cells[0].StartsWith("---", StringComparison.Ordinal)) continue;
            // One line may describe several columns that are alike.
            else if (head[0] == "Column") _columns.AddRange(cells[0].Split(',').Select(name => new TableColumn(name.Trim(' ', '`'), cells[1].Trim('`'), cells[2], cells[3])));
            else if (head[1] == "Keys")
                foreach (var value in cells[0].Split(' ')) _keys[(head[0], value)] = cells[1].Split([' '], StringSplitOptions.RemoveEmptyEntries);
        }
    }

    public string Name { get; }
    public IReadOnlyList<TableColumn> Columns => _columns;

    /// <summary>The keys that an object has when a column or another key has a certain value; those with ? may be missing. Null when nothing is known of the value.</summary>
    public string[]? KeysOf(string by, string value) => _keys.TryGetValue((by, value), out var keys) ? keys : null;

    public static IEnumerable<TableDescription> Read(string page) =>
        page.Split(["\n## "], StringSplitOptions.None).Select(section => new TableDescription(section)).Where(table => table.Columns.Count > 0);

    /// <summary>The cells of a line; a bar that belongs to a cell is written \|.</summary>
    static string[] Cut(string line) => [.. line.Replace("\\|", "\0").Split('|').Skip(1).Select(cell => cell.Replace('\0', '|').Trim())];
}
