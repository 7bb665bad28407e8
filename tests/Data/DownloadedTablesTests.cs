/*
 * Tests that one unreadable table makes the game refuse a whole download. The constructor prepares
 * the version folder and the packaged tables, the test writes encrypted tables and lets
 * CsvAssistant take a step, and Dispose resets the static state.
 */
using Pellack.Framework.Utility.Readers;

namespace Brimwold.Data.Tests;

[Collection("Data")]
public sealed class DownloadedTablesTests : DataTest
{
    /// <summary>
    /// The version folder lies one level below the root, so that its renamed form is deleted with
    /// the root.
    /// </summary>
    readonly string _root = Directory.CreateTempSubdirectory("brimwold").FullName, _folder;

    public DownloadedTablesTests()
    {
        _folder = Path.Combine(_root, "1.0.0");
        Directory.CreateDirectory(_folder);
        CsvReader.Packaged = path => Write(path[BasicCsv.Folder.Length..], path.EndsWith("/Item") ? ["37"] : []);
    }

    public override void Dispose()
    {
        (CsvReader.Source, CsvReader.Packaged) = (TableSource.Packaged, _ => null);
        CsvAssistant.Clear();
        Directory.Delete(_root, true);
        base.Dispose();
    }

    [Fact]
    public void OneDamagedTableSpeaksAgainstAll()
    {
        // Item is readable and would bring 37 and 38; finding only the packaged 37 shows that it
        // was dropped because of Block.
        Download("Item", "37", "38");
        Download("Block", "1,x");
        CsvReader.Source = new(_folder);
        CsvAssistant.Step(null);
        Assert.Equal(37, Assert.Single(CsvAssistant.GetItemCsv().GetTable()).id);
        Assert.Equal([_folder + ".damaged"], Directory.GetDirectories(_root));
    }

    void Download(string table, params string[] rows) => File.WriteAllText(Path.Combine(_folder, table + ".bytes"), TextCipher.Encrypt(Write(table, rows)));

    /// <summary>Rows with their first cells; the others are empty.</summary>
    static string Write(string name, params string[] rows)
    {
        // Appending a full set of blanks and then cutting gives exactly as many cells as the table
        // has columns, however many the row names.
        var table = TableList.Find(name)!;
        return PackedTable.Write(table, rows.Select(row => row.Split(',').Concat(Enumerable.Repeat("", table.Columns.Count)).Take(table.Columns.Count)));
    }
}
