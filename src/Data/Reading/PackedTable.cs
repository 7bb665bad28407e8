using static Pellack.Customer.CustomerGenCsv;

namespace Brimwold;

/// <summary>The form in which the game reads tables: names of the columns, words of their types, notes, then the rows.</summary>
public static class PackedTable
{
    public const int HeaderLines = 3;

    /// <param name="rows">One cell for each column, with commas as they are. A break would end the row, and becomes a space.</param>
    public static string Write(TableDescription table, IEnumerable<IEnumerable<string>> rows) => string.Join('\n',
    [
        string.Join(',', table.Columns.Select(column => column.Name)),
        string.Join(',', table.Columns.Select(column => column.Type)),
        "",
        .. rows.Select(cells => string.Join(',', cells.Select(cell => cell.ReplaceLineEndings(" ").Replace(",", Comma)))),
    ]);

    internal static IEnumerable<string[]> Read(string text) => text.Split('\n').Skip(HeaderLines).Select(ReadRow);
    internal static string[] ReadRow(string line) => Array.ConvertAll(line.Split(','), ConvertCommaSymbol);
}
