using System.Text.RegularExpressions;

namespace Brimwold;

/// <summary>One table, as its page in Tables/ describes it. The build makes its classes from this; the tools pack and check by it.</summary>
public sealed class TableDescription(string name, IReadOnlyList<TableColumn> columns)
{
    const string Heading = "## ", Head = "| Column | Type | Rules | Content |";

    static readonly Regex Bar = new(@"(?<!\\)\|"), Quoted = new("`(.+?)`");

    public string Name { get; } = name;
    public IReadOnlyList<TableColumn> Columns { get; } = columns;

    /// <summary>All tables of a page: below each heading the name of a table, anywhere below it the list of its columns.</summary>
    public static List<TableDescription> Read(string page)
    {
        var found = new List<TableDescription>();
        var columns = new List<TableColumn>();
        string name = "";
        bool listing = false;
        foreach (var line in page.Split('\n').Select(line => line.Trim()))
        {
            if (line.StartsWith(Heading, StringComparison.Ordinal)) name = line.Substring(Heading.Length);
            else if (line == Head) found.Add(new(name, columns = []));
            else if (listing && line.StartsWith("| `", StringComparison.Ordinal)) columns.AddRange(Read(Bar.Split(line)));
            listing = line == Head || listing && line.Length > 0;
        }
        return found;
    }

    /// <summary>One line may describe several columns that are alike.</summary>
    static IEnumerable<TableColumn> Read(string[] cells)
    {
        string Cell(int i) => cells[i].Replace("\\|", "|").Trim();
        return Quoted.Matches(cells[1]).Cast<Match>().Select(match => new TableColumn(match.Groups[1].Value, Cell(2).Trim('`'), Cell(3), Cell(4)));
    }
}
