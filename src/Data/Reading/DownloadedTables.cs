using Pellack.Framework.Utility.Readers;

namespace Brimwold;

/// <summary>Newer tables for this version of the game, downloaded since it was packed. They count together or not at all.</summary>
public static class DownloadedTables
{
    /// <summary>Whether the tables in a folder can take the place of the packaged ones: each can be read, and all rows find what they refer to.</summary>
    public static bool Fit(string folder)
    {
        var source = new TableSource(folder);
        var tables = CsvAssistant.CreateAll().ToDictionary(entry => entry.Name, entry => entry.Table);
        foreach (var table in tables.Values) table.InitCsv(null, source);
        // Pictures and sounds came with the game: only tables are new.
        var rules = new TableRules(name => tables.GetValueOrDefault(name + "Csv"), (_, _, _) => true);
        var faults = TableList.All.SelectMany(table => rules.Check(table, Rows(table, source)).Select(fault => $"{table.Name}: {fault.Column}: {fault.Text}"));
        if (source.HasRefused || faults.FirstOrDefault() is not { } fault) return !source.HasRefused;
        DataLog.Error($"{folder}: {fault}");
        return false;
    }

    /// <summary>After a damaged one was met: none of them is read again, but they stay for whoever wants to know.</summary>
    internal static void SetAside()
    {
        try
        {
            var place = CsvReader.Source.Downloads + ".damaged";
            if (Directory.Exists(place)) Directory.Delete(place, true);
            Directory.Move(CsvReader.Source.Downloads!, place);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { DataLog.Error(e.Message); }
        CsvReader.Source = TableSource.Packaged;
    }

    static List<string[]> Rows(TableDescription table, TableSource source)
    {
        List<string[]> rows = [];
        CsvReader.ReadCsv(BasicCsv.Folder + table.Name, text => rows = [.. PackedTable.Read(text)], source: source);
        return rows;
    }
}
