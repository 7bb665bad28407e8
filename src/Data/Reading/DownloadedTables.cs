using Pellack.Framework.Utility.Readers;

namespace Brimwold;

/// <summary>Newer tables for this version of the game, downloaded since it was packed. They count together or not at all.</summary>
public static class DownloadedTables
{
    /// <summary>Whether the tables in a folder can take the place of the packaged ones: each can be read, and all rows find what they refer to.</summary>
    public static bool Fit(string folder)
    {
        var before = CsvReader.Downloads;
        CsvReader.Downloads = folder;
        try
        {
            var tables = CsvAssistant.CreateAll().ToDictionary(entry => entry.Name, entry => entry.Table);
            foreach (var table in tables.Values) table.InitCsv(null);
            // Pictures and sounds came with the game: only tables are new.
            var rules = new TableRules(name => tables.GetValueOrDefault(name + "Csv"), (_, _, _) => true);
            var faults = TableList.All.SelectMany(table => rules.Check(table, Rows(table)).Select(fault => $"{table.Name}: {fault.Column}: {fault.Text}"));
            if (CsvReader.Refused || faults.FirstOrDefault() is not { } fault) return !CsvReader.Refused;
            DataLog.Error($"{folder}: {fault}");
            return false;
        }
        finally { (CsvReader.Downloads, CsvReader.Refused) = (before, false); }
    }

    /// <summary>After a damaged one was met: none of them is read again, but they stay for whoever wants to know.</summary>
    internal static void SetAside()
    {
        try
        {
            var place = CsvReader.Downloads + ".damaged";
            if (Directory.Exists(place)) Directory.Delete(place, true);
            Directory.Move(CsvReader.Downloads!, place);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { DataLog.Error(e.Message); }
        (CsvReader.Downloads, CsvReader.Refused) = (null, false);
    }

    static List<string[]> Rows(TableDescription table)
    {
        List<string[]> rows = [];
        CsvReader.ReadCsv(BasicCsv.Folder + table.Name, text => rows = [.. PackedTable.Read(text)]);
        return rows;
    }
}
