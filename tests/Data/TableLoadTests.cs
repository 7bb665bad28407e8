/*
 * Loads tables from texts written in the tests and checks the rows and the errors that come of
 * them. Load supplies the packaged text and reads it through a new TableSet, which looks into a
 * temporary download folder as well; a test that wants a download writes Rate.bytes there first.
 * The last tests cover what the Plus tables compute from their rows.
 */
using Pellack.Customer;
using Pellack.Framework.Utility.Readers;

namespace Brimwold.Data.Tests;

[Collection("Data")]
public sealed class TableLoadTests : DataTest
{
    /// <summary>
    /// Three lines stand before the rows: names, types and an empty one. Complaints count the rows
    /// from 1 after them.
    /// </summary>
    const string Head = "id,type,equip_id,rate_display\nint,int,int,float\n\n";

    readonly string _downloads = Directory.CreateTempSubdirectory("brimwold").FullName;

        /// <summary>
        /// The packaged source is static and would otherwise still give this test's text to the
        /// next one.
        /// </summary>
        public override void Dispose()
    {
        CsvReader.Packaged = _ => null;
        Directory.Delete(_downloads, true);
        base.Dispose();
    }

    [Fact]
    public void RowsAreFoundByTheTextOfTheirKey()
    {
        // Blanks around a key and the \r at the end of a line are dropped, but leading zeros are
        // not: 7 and 007 are two keys, though both read as the number 7.
        var table = Load<RateCsv>(Head + " 7 ,1,30,0.5 \r\n007,2,31,1");
        Assert.Equal(0.5f, table.GetRowByKey(7)!.rate_display);
        Assert.Same(table.GetRowByKey("007"), table.GetTable()[1]);
        // The number's type does not matter, nor whether it comes alone or in an array.
        Assert.Same(table.GetRowByKey([(uint)7]), table.GetRowByKey(7));
        Assert.Null(table.GetRowByKey(-7));
        Assert.Empty(Load<RateCsv>(Head.TrimEnd('\n') + "\n").GetTable());
    }

    /// <summary>One fault costs one line, and no more than the cell or the row.</summary>
    [Theory]
    [InlineData("1,1,30,1\n", "1", "row 2: 1 cells instead of 4")]
    [InlineData("1,1,30,1\n1,2,30,1\n2,1,30,1", "1 2", "row 2: The key 1 stands there twice")]
    [InlineData("1,1,30\n2,1,30,1", "2", "row 1: 3 cells instead of 4")]
    [InlineData("1,1,x,1\n2,1,30,1", "1 2", "row 1: Parse string error: x")]
    public void TheGameGoesOnWithoutWhatCannotBeRead(string rows, string keys, string complaint)
    {
        // A line break at the end opens a second row of one empty cell, which is reported and left
        // out. A repeated key or a missing cell also costs the row, but an unreadable number costs
        // only its cell, so row 1 stays.
        Assert.Equal(keys, string.Join(' ', Load<RateCsv>(Head + rows).GetTable().Select(row => row.id)));
        Assert.StartsWith("CsvData/DynamicCsv/Rate, " + complaint, Assert.Single(Errors));
    }

    [Fact]
    public void ACellThatCannotBeReadCountsAsEmpty()
    {
        var columns = TableList.Find("Entity")!.Columns;
        // The row is built from the column list, so it has the right number of cells wherever ID
        // and ControllerParam stand. The three head lines are left empty, which a packaged table
        // may do.
        var row = Assert.Single(Load<EntityCsv>($"\n\n\n{string.Join(',', columns.Select(column => column.Name switch { "ID" => "7", "ControllerParam" => "{", _ => "" }))}").GetTable());
        Assert.Equal((7, 0), (row.ID, row.ControllerParam.Count));
        Assert.Contains("row 1: ControllerParam cannot be read", Assert.Single(Errors));
    }

    [Fact]
    public void AMissingTableIsEmpty()
    {
        CsvReader.Packaged = _ => null;
        Assert.Empty(new TableSet(TableSource.Packaged).Get<RateCsv>().GetTable());
        Assert.Single(Errors);
    }

    /// <summary>A downloaded text counts as a whole or not at all.</summary>
    [Theory]
    [InlineData(Head + "1,1,30,99", 99)]
    [InlineData(Head + "1,1,30,99\n1,1,30,99", 5)]
    [InlineData(Head + "1,1,30,99\n2,1,x,99", 5)]
    [InlineData("id,type,equip_id,rate_display\r\nint,int,int,float\n\n1,1,30,99", 5)]
    [InlineData("id", 5)]
    public void ADownloadedTableTakesThePlaceOfThePackagedOneIfItIsWhole(string text, float rate)
    {
        File.WriteAllText(Path.Combine(_downloads, "Rate.bytes"), TextCipher.Encrypt(text));
        // 99 comes from the download and 5 from the packaged text. A repeated key or a bad cell,
        // which would cost a packaged table only a row or a cell, rules out the whole download,
        // and so does a head that differs only by \r.
        Assert.Equal(rate, Load<RateCsv>(Head + "1,1,30,5").GetRowByKey(1)!.rate_display);
        Assert.Equal(rate == 5, Errors.Count > 0);
    }

    [Fact]
    public void ADownloadedTableThatCannotBeReadLeavesThePackagedOne()
    {
        // The open handle with FileShare.None keeps the loader from reading the file. It is closed
        // at the end of the test, before Dispose deletes the folder.
        using var locked = new FileStream(Path.Combine(_downloads, "Rate.bytes"), FileMode.Create, FileAccess.Write, FileShare.None);
        Assert.Equal(5, Load<RateCsv>(Head + "1,1,30,5").GetRowByKey(1)!.rate_display);
    }

    [Fact]
    public void DropListsOfSeveralColumnsAreJoinedWithoutTouchingTheTable()
    {
        // The numbers inside a cell are joined with CustomerGenCsv.Comma, because a plain comma
        // would begin the next cell.
        var table = Load<DropCsvPlus>($"\n\n\n1,,,1{CustomerGenCsv.Comma}2{CustomerGenCsv.Comma}3,4{CustomerGenCsv.Comma}5{CustomerGenCsv.Comma}6\n2,,,,");
        // The second round would find more than two lists if the first had appended to those kept
        // in the table.
        for (int i = 0; i < 2; i++)
        {
            var drops = table.GetDrops("DropId|DifficultDropA");
            Assert.Equal([[1, 2, 3], [4, 5, 6]], drops[1]);
            Assert.Empty(drops[2]);
        }
        Assert.Equal([[1, 2, 3]], table.GetDrops("None", 1));
    }

    [Fact]
    public void QualitiesOfAPieceEndAtTheFirstGap()
    {
        // The 18 commas put the text into the nineteenth cell and leave those between empty.
        string Row(int id, int text) => $"{id}{new string(',', 18)}{text}";
        var table = Load<EquipCfgCsvPlus>($"\n\n\n{Row(301, 5)}\n{Row(302, 0)}\n{Row(303, 7)}\n{Row(305, 9)}");
        // Starting from 305, the list still begins at 301. 302 has the text 0 and is skipped
        // without ending the list; 304 is missing and ends it, so 305 itself is not in it.
        Assert.Equal([new(1, 5), new(3, 7)], table.GetAllQualityList(305));
    }

    /// <summary>
    /// With percent set, the value is shown times 100 for both types: 0.3 as 30% and 3 as 300%.
    /// Without it the number stays as it is.
    /// </summary>
    [Theory]
    [InlineData(2, true, "0.3", "30%")]
    [InlineData(1, true, "3", "300%")]
    [InlineData(1, false, "3", "3")]
    public void AttributesAreShownAsTheirKindAsks(int type, bool percent, string value, string text) =>
        Assert.Equal(text, TalentCsvPlus.ToObjectString(type, percent, System.Text.Json.Nodes.JsonNode.Parse(value)!));

    /// <summary>
    /// The packaged text must be in place before Get reads it. A new TableSet for each call keeps
    /// tables loaded earlier out of the result.
    /// </summary>
    T Load<T>(string text) where T : BasicCsv, new()
    {
        CsvReader.Packaged = _ => text;
        return new TableSet(new(_downloads)).Get<T>();
    }
}
