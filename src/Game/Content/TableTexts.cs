using Pellack.Framework.Utility.Readers;

namespace Brimwold;

/// <summary>
/// The texts of all tables, as the game reads them. A release carries them packed; a source folder has them as CSV files:
/// tables/Item.csv or parts of it like tables/Item.battle.csv, and text/ for the table of texts.
/// </summary>
public sealed class TableTexts(IFileSource files)
{
    const string Texts = "Language", MainLanguage = "EN";

    readonly Lazy<ILookup<string, string>> _sources = new(() => files.List("tables").ToLookup(path => path.Split('/', '.')[1]));

    /// <summary>From now on all tables come from this content.</summary>
    public static void Open(IFileSource files)
    {
        var texts = new TableTexts(files);
        (CsvReader.Packaged, CsvReader.PlaceOf) = (texts.Read, texts.PlaceOf);
    }

    /// <param name="path">Like "CsvData/DynamicCsv/Item". Null when there is no such table.</param>
    public string? Read(string path)
    {
        if (files.ReadText(path + ".bytes") is { } packed) return TextCipher.Decrypt(packed);
        return TableList.Find(path[BasicCsv.Folder.Length..]) is { } table ? PackedTable.Write(table, Rows(table).Select(row => row.Cells)) : null;
    }

    string PlaceOf(string path, int row)
    {
        if (files.ReadText(path + ".bytes") != null || TableList.Find(path[BasicCsv.Folder.Length..]) is not { } table) return CsvReader.PackedPlace(path, row);
        var source = Rows(table).ElementAt(row);
        return $"{source.File}, line {source.Line}";
    }

    /// <summary>The rows of a table in its source files, with a cell for each column. A text that lacks a language is English there.</summary>
    public IEnumerable<SourceRow> Rows(TableDescription table) =>
        from path in table.Name == Texts ? files.List("text") : _sources.Value[table.Name]
        where path.EndsWith(".csv", StringComparison.Ordinal)
        from row in Parse(path).Rows
        select new SourceRow(path, row.Line, [.. table.Columns.Select(column => row[column.Name] is "" && table.Name == Texts && column.Name != "key" ? row[MainLanguage] : row[column.Name])]);

    /// <summary>A file that cannot be read costs a line in the log and its rows.</summary>
    Csv Parse(string path)
    {
        try { return Csv.Parse(files.ReadText(path) ?? "", path); }
        catch (ContentException e)
        {
            DataLog.Error(e.Message);
            return Csv.Parse("");
        }
    }
}
