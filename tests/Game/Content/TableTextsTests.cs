/*
 * Reads small CSV files from memory through TableManager, and checks the rows, texts and errors
 * that come out. The constructor loads them anew for each test.
 */
using Brimwold.Engine.Tests;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class TableTextsTests : GameTest
{
    /// <summary>
    /// The parts of Resources are named against their order and differ in column order, line ends
    /// and byte order mark: a must still come before b, and columns go by their heading.
    /// </summary>
    readonly MemoryFiles _files = new()
    {
        ["tables/Resources.b.csv"] = "ID,Path\n3,c\n",
        ["tables/Resources.a.csv"] = "\uFEFFPath,ID\r\n\"a,\"\"b\"\"\",1\r\n",
        ["text/shop.csv"] = "id,key,CN_s,EN,note,GER\n1,Open,打开,Open,,Öffnen\n2,,还剩{0}次,{0} left,,\n",
        ["text/broken.csv"] = "id,key,CN_s,EN\n3,Broken,\"一,One\n",
    };

    public TableTextsTests()
    {
        App.Start(new AppOptions { Content = _files });
        TableManager.Instance.Awake();
        // Cleared here so that Logged holds just what Init tells.
        Logged = [];
        TableManager.Instance.Init();
    }

    [Fact]
    public void PartsOfATableAreJoined()
    {
        Assert.Equal(["a,\"b\"", "c"], CsvAssistant.GetResourcesCsv().GetTable().Select(row => row.Path));
        Assert.Empty(CsvAssistant.GetItemCsv().GetTable());
    }

    [Fact]
    public void ABrokenFileIsToldAndLeftOut()
    {
        Assert.Contains("text/broken.csv:2: a quotation mark is left open", Assert.Single(Logged, entry => entry.Kind == LogKind.Error).Text);
        Assert.Equal(2, CsvAssistant.GetLanguageCsv().GetTable().Count);
    }

    [Theory]
    [InlineData("CN_s", "打开", "还剩{0}次")]
    [InlineData("GER", "Öffnen", "{0} left")]
    public void TextsSpeakTheLanguageAndElseEnglish(string language, string open, string left)
    {
        var texts = LanguageTexts.Instance;
        Texts.Language = language;
        Assert.Equal(open, texts.Find("Open"));
        // The second row has no key and is found by its id; its German text is empty, so the
        // English one is given.
        Assert.Equal(left, texts.Find("2"));
        Assert.Null(texts.Find("Broken"));
    }
}
