using Brimwold.Engine;

namespace Brimwold.Content.Tests;

public sealed class ContentTests
{
    [Fact]
    public void TheContentIsSound() => Assert.Empty(Checks.Run(FolderFiles.Find()!));

    [Theory]
    [InlineData("art/ui/Empty.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><g/></svg>""", "art/ui/Empty.svg: shows nothing")]
    [InlineData("art/ui/Torn.svg", "<svg viewBox='0 0 9 9'>\n<path></svg>", "art/ui/Torn.svg:2:9: ")]
    [InlineData("art/ui/Cut.svg", "<svg viewBox='0 0 9 9' data-slice='5 0 5 0'/>", "art/ui/Cut.svg:1:2: ")]
    public void MistakesAreToldWithTheirPlace(string path, string text, string problem)
    {
        var folder = Directory.CreateTempSubdirectory("brimwold");
        try
        {
            var file = Path.Combine(folder.FullName, path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
            using var files = new FolderFiles(folder.FullName);
            Assert.StartsWith(problem, Assert.Single(Checks.Run(files)).ToString());
        }
        finally { folder.Delete(true); }
    }
}
