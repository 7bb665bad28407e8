/*
 * Runs FolderFiles on a real temporary folder and PackFiles on an archive made from it, and
 * expects both to answer alike. Changes on disk must reach receivers through App.Step, so the
 * first test waits and steps in turns. The last test damages an archive byte by byte to pin down
 * how opening one may fail.
 */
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
        // The finished file replaces the old one by a move, so the target's name shows up as a
        // rename and not as a write. The .tmp file must not be told, since just one path is
        // expected below.
        File.Move(Path.Combine(_folder.FullName, "ui/Window/Mask.tmp"), Path.Combine(_folder.FullName, "ui/Window/Mask.xml"), true);
        // Nothing may arrive before a step, even if the system has already noticed the move.
        Assert.Empty(changed);
        // File system notices come at no fixed time, so this polls for up to 3000 × 20 ms, about a
        // minute, and ends at the first change.
        for (int i = 0; i < 3000 && changed.Count == 0; i++)
        {
            Thread.Sleep(20);
            App.Step();
        }
        Assert.Single(changed, "ui/Window/Mask.xml");
        Assert.Equal("two", files.ReadText("ui/Window/Mask.xml"));
    }

    [Fact]
    public void APackAnswersLikeItsFolder()
    {
        foreach (var (path, text) in new[] { ("b/Two.csv", "two"), ("a/One.xml", "one"), ("a/One/Deep.ogg", "deep"), ("a/README.md", "for humans") })
        {
            _folder.CreateSubdirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(Path.Combine(_folder.FullName, path), text);
        }
        using var folder = new FolderFiles(_folder.FullName);
        var file = Path.Combine(_folder.FullName, "content.zip");
        PackFiles.Write(file, folder);
        // Deleted after the pack is written: its absence from the list below shows that packing
        // left it out, and the folder can then be compared with the pack.
        File.Delete(Path.Combine(_folder.FullName, "a/README.md"));

        using var pack = new PackFiles(file);
        Assert.Equal(["a/One.xml", "a/One/Deep.ogg", "b/Two.csv"], pack.List(""));
        Assert.Equal(folder.List("a"), pack.List("a"));
        Assert.Null(pack.Open("a/None.xml"));
        Assert.Equal(0, pack.Stamp("a/None.xml"));
        // Even and odd turns read two different entries of one pack from many threads, so a shared
        // read position would mix up the texts.
        Parallel.For(0, 1000, i => Assert.Equal(i % 2 == 0 ? "two" : "deep", pack.ReadText(i % 2 == 0 ? "b/Two.csv" : "a/One/Deep.ogg")));
    }

    /// <summary>Whoever opens a pack counts on one kind of failure, and whoever reads from it on none.</summary>
    [Fact]
    public void ADamagedPackIsRefusedOrLacksAFile()
    {
        var file = Path.Combine(_folder.FullName, "content.zip");
        PackFiles.Write(file, new MemoryFiles { ["a.txt"] = new('x', 300), ["b.ogg"] = "hello" });
        var bytes = File.ReadAllBytes(file);
        int refused = 0;
        for (int at = 0; at < bytes.Length; at++)
        {
            byte[] damaged = [.. bytes];
            // XOR with 0x55 flips four bits, so the byte surely differs from before.
            damaged[at] ^= 0x55;
            try
            {
                using var pack = new PackFiles(new MemoryStream(damaged), file);
                foreach (var path in pack.List("")) pack.Open(path)?.Dispose();
            }
            catch (IOException) { refused++; }
        }
        // Both outcomes must occur: some damage is refused, and some still lets the pack open and
        // its files be fetched.
        Assert.InRange(refused, 1, bytes.Length - 1);
    }
}
