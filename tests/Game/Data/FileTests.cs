/*
 * Checks the writing and reading of files, directly through FileUtils and through FileMgr, which
 * writes in the background and keeps what it could not write yet.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class FileTests : RecordTest
{
    [Theory]
    [InlineData("battle", true)]
    [InlineData("battle", false)]
    [InlineData("/a//b/c", true)]
    [InlineData("a/b/ein langer Name mit Ümläuten", true)]
    public void What_is_written_is_found_again_only_the_way_it_was_written(string path, bool encrypt)
    {
        byte[] bytes = [.. Enumerable.Range(0, 5000).Select(i => (byte)i)];
        FileUtils.SaveFile(path, bytes, encrypt);
        Assert.Equal(bytes, FileUtils.ReadFile(path, encrypt));
        // Plain and encrypted files have different places, so asking the other way finds nothing
        // and gives null.
        Assert.Null(FileUtils.ReadFile(path, !encrypt));
        Assert.Equal(!encrypt, File.Exists(FileUtils.GetFullPath(path)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_torn_encrypted_file_reads_as_nothing()
    {
        FileUtils.SaveFile("record", new byte[100], true);
        using (var file = File.OpenWrite(FileUtils.GetEncryptFullPath("record", true))) file.SetLength(50);
        // A file that exists but cannot be decrypted gives an empty array, not null.
        Assert.Empty(FileUtils.ReadFile("record", true)!);
    }

    [Fact]
    public void What_cannot_be_written_now_is_kept_until_it_can()
    {
        var file = new FileMgr.ReadData("record");
        string folder = Path.GetDirectoryName(FileOf("record"))!;
        Directory.CreateDirectory(FileUtils.LocalPath);
        // A file with the folder's name keeps the folder from being made, so writing fails until
        // it is deleted.
        File.WriteAllText(folder, "where the folder should be");
        Logged = [];
        for (byte i = 0; i < 3; i++) FileMgr.Instance.WriteFile(new("record", [i]));
        Assert.True(SpinWait.SpinUntil(() => Logged.Count > 0, 60_000));
        // Nothing is on disk yet: the last of the three contents is read from memory.
        Assert.Equal([2], FileMgr.Instance.ReadFile(file)!);
        File.Delete(folder);
        Assert.True(SpinWait.SpinUntil(() => File.Exists(FileOf("record")), 60_000));
        // However often the writing was tried, the failure is told once.
        Assert.Single(Errors);
        Restart();
        Assert.Equal([2], FileMgr.Instance.ReadFile(file)!);
    }
}
