using static Pellack.Customer.CustomerGenCsv;

namespace Brimwold;

/// <summary>Writes tables in the form in which the game reads them.</summary>
public static class PackedTable
{
    /// <param name="rows">One cell for each column, with commas as they are.</param>
    public static string Write(TableDescription table, IEnumerable<IEnumerable<string>> rows) => string.Join('\n',
    [
        string.Join(',', table.Columns.Select(column => column.Name)),
        string.Join(',', table.Columns.Select(column => column.Type)),
        "",
        .. rows.Select(cells => string.Join(',', cells.Select(cell => cell.Replace(",", Comma)))),
    ]);
}
