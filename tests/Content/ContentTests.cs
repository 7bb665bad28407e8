/*
 * Runs the content checks over the game's own folder, where they must report nothing, and over
 * temporary folders holding one faulty file, where they must report one problem. Another test
 * compares the table in docs/content.md with content/paths.csv, line by line.
 */
using Brimwold.Engine;

namespace Brimwold.Content.Tests;

/// <summary>There is one engine in the process: the tests run one after the other.</summary>
[Collection("Content")]
public sealed class ContentTests
{
    [Fact]
    public void TheContentIsSound() => Assert.Empty(Checks.Run(FolderFiles.Find()!));

    [Fact]
    public void TheGuideTellsEveryPath()
    {
        // The root is what stands before the last "tests" in the output directory:
        // /src/tests/Content/bin/ gives /src/. The binaries must therefore lie below that folder,
        // or the slice throws.
        var root = AppContext.BaseDirectory[..AppContext.BaseDirectory.LastIndexOf("tests", StringComparison.Ordinal)];
        // Splitting at the backticks leaves the quoted parts at odd indexes: "| `a` | `b` |"
        // becomes "a,b", the form of a line in the csv.
        var told = File.ReadLines(Path.Combine(root, "docs/content.md")).Where(line => line.StartsWith("| `", StringComparison.Ordinal))
            .Select(line => string.Join(',', line.Split('`').Where((_, i) => i % 2 == 1)));
        Assert.Equal(File.ReadLines(Path.Combine(root, "content/paths.csv")).Skip(1), told);
    }

    /// <summary>
    /// Places are line and column, and an element's column is that of its name, one after the
    /// "&lt;". The circle of radius 24 around 20 reaches from -4 to 44 in a box of 40, and two
    /// children of 20 in a row of 30 are 10 too wide. Where the expected text stops early, the rest
    /// of the message is left open.
    /// </summary>
    [Theory]
    [InlineData("art/fx/Wide_0.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><circle cx="20" cy="20" r="24"/></svg>""", "art/fx/Wide_0.svg: its border cuts off a part of what is drawn")]
    [InlineData("art/ui/Empty.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><g/></svg>""", "art/ui/Empty.svg: shows nothing")]
    [InlineData("art/ui/Torn.svg", "<svg viewBox='0 0 9 9'>\n<path></svg>", "art/ui/Torn.svg:2:9: ")]
    [InlineData("art/ui/Cut.svg", "<svg viewBox='0 0 9 9' data-slice='5 0 5 0'/>", "art/ui/Cut.svg:1:2: ")]
    [InlineData("ui/A.xml", "<Node>\n<Node style='Loud'/></Node>", "ui/A.xml:2:2: no style Loud")]
    [InlineData("ui/styles.xml", "<Styles><Style name='A'/>\n<Style name='A'/></Styles>", "ui/styles.xml:2:2: there are two styles A")]
    [InlineData("ui/A.xml", "<Node>\n<Node></Node>", "ui/A.xml:2:")]
    [InlineData("ui/A.xml", "<Window><Node/><Node/></Window>", "ui/A.xml:1:2: a Window has exactly one child")]
    [InlineData("ui/A.xml", "<Row w='90'>\n<Row w='30'><Node w='20'/><Node w='20'/></Row></Row>", "ui/A.xml:2:2: <Row>: the content is 10 too wide")]
    [InlineData("ui/A.xml", "<Node size='99 99'>\n<Text fill='0' px='40' text='Far too many words for so small a box'/></Node>", "ui/A.xml:2:2: <Text>: the text takes")]
    [InlineData("ui/A.xml", "<Node><Animator>Show 1\n  Ghost x 0 1</Animator></Node>", "ui/A.xml:1:2: there is no \"Ghost\"")]
    [InlineData("sounds/effects/Text.ogg", "no sound", "sounds/effects/Text.ogg: no Ogg Vorbis file")]
    public void MistakesAreToldWithTheirPlace(string path, string text, string problem)
    {
        var folder = Directory.CreateTempSubdirectory("brimwold");
        try
        {
            var file = Path.Combine(folder.FullName, path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
            // Declared inside the try block, so that it is disposed before the finally deletes its
            // folder.
            using var files = new FolderFiles(folder.FullName);
            // A second problem fails the test too, so a faulty file must contain nothing else
            // worth reporting.
            Assert.StartsWith(problem, Assert.Single(Checks.Run(files)).ToString());
        }
        finally { folder.Delete(true); }
    }
}
