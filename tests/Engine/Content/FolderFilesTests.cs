namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class FolderFilesTests : EngineTest
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("brimwold");

    public override void Dispose()
    {
        base.Dispose();
        _folder.Delete(true);
    }

    [Fact]
    public void TellsWhatChangedOnTheMainThread()
    {
        _folder.CreateSubdirectory("ui/Window");
        File.WriteAllText(Path.Combine(_folder.FullName, "ui/Window/Mask.xml"), "one");
        using var files = new FolderFiles(_folder.FullName);
        Assert.Equal(["ui/Window/Mask.xml"], files.List("ui"));
        Assert.Null(files.Open("ui/Window/None.xml"));

        var changed = new List<string>();
        files.Changed += changed.Add;
        // Saved the careful way, as many editors do.
        File.WriteAllText(Path.Combine(_folder.FullName, "ui/Window/Mask.tmp"), "two");
        File.Move(Path.Combine(_folder.FullName, "ui/Window/Mask.tmp"), Path.Combine(_folder.FullName, "ui/Window/Mask.xml"), true);
        Assert.Empty(changed);
        for (int i = 0; i < 100 && changed.Count == 0; i++)
        {
            Thread.Sleep(20);
            App.Step();
        }
        Assert.Single(changed, "ui/Window/Mask.xml");
        Assert.Equal("two", files.ReadText("ui/Window/Mask.xml"));
    }
}
