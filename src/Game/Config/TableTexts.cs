using Brimwold.Engine;

namespace Brimwold;

/// <summary>
/// The texts of all tables, as the game reads them. A release carries them packed; a source folder has them as CSV files:
/// tables/Item.csv or parts of it like tables/Item.battle.csv, and text/ for the table of texts.
/// </summary>
public sealed class TableTexts(IFileSource files)
{
    const string Languages = "Language", MainLanguage = "EN";

    /// <param name="path">Like "CsvData/DynamicCsv/Item". Null when there is no such table.</param>
    public string? Read(string path)
    {
        if (files.ReadText(path + ".bytes") is { } packed) return TextCipher.Decrypt(packed);
        return TableList.Find(path.Split('/')[^1]) is { } table ? PackedTable.Write(table, Rows(table).Select(row => row.Cells)) : null;
    }

    /// <summary>The rows of a table in its source files, with a cell for each column.</summary>
    public IEnumerable<SourceRow> Rows(TableDescription table) => table.Name == Languages ? Texts(table) :
        from path in files.List("tables")
        where path.StartsWith($"tables/{table.Name}.", StringComparison.Ordinal)
        from row in Csv.Parse(files.ReadText(path)!, path).Rows
        select new SourceRow(path, row.Line, [.. table.Columns.Select(column => row[column.Name])]);

    /// <summary>One file for each screen holds the main languages, one file for each other language what is translated.</summary>
    IEnumerable<SourceRow> Texts(TableDescription table)
    {
        var translations = table.Columns.Select(column => column.Name).ToDictionary(column => column, column =>
            Csv.Parse(files.ReadText($"text/languages/{column}.csv") ?? "").Rows.ToDictionary(row => row["id"], row => row["text"]));
        return
            from path in files.List("text")
            where path.Count('/') == 1 && path.EndsWith(".csv", StringComparison.Ordinal)
            let texts = Csv.Parse(files.ReadText(path)!, path)
            from row in texts.Rows
            select new SourceRow(path, row.Line, [.. table.Columns.Select(column => texts.Has(column.Name) ? row[column.Name] :
                translations[column.Name].GetValueOrDefault(row["id"]) is { Length: > 0 } text ? text : row[MainLanguage])]);
    }
}

/// <summary>A row of a table in the file in which it was written.</summary>
public readonly record struct SourceRow(string File, int Line, string[] Cells);
