using Brimwold.Engine;

namespace Brimwold.Content;

/// <summary>All tables, loaded through the game's own classes, with the places where their rows were written.</summary>
static class TableSources
{
    static readonly Dictionary<string, List<SourceRow>> Tables = [];

    public static IReadOnlyList<SourceRow> Rows(string table) => Tables[table];

    /// <summary>Reads the files again; the game's classes stay empty.</summary>
    public static void Read()
    {
        var texts = new TableTexts(Assets.Files!);
        foreach (var table in TableList.All) Tables[table.Name] = [.. texts.Rows(table)];
        TableTexts.Open(Assets.Files!);
        App.Stopped += CsvAssistant.Clear;
    }

    public static Problem Wrong(SourceRow row, string column, string text) => new(row.File, row.Line, 0, $"{column}: {text}");

    /// <summary>A problem in the row with this key; where the row itself is missing, in the table.</summary>
    public static Problem Wrong(string table, object key, string column, string text)
    {
        var row = Tables[table].Find(row => row.Cells[0] == $"{key}");
        return row.File != null ? Wrong(row, column, text) : new($"tables/{table}.csv", 0, 0, $"{key}: {column}: {text}");
    }
}
