/*
 * Checks that CacheFile returns what was written for the same key and format, and null for
 * everything else. CacheFile.Folder is static, so the constructor points it to a temporary folder
 * and Dispose puts the former one back.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class CacheFileTests : IDisposable
{
    readonly string _userCache = CacheFile.Folder;

    public CacheFileTests() => CacheFile.Folder = Directory.CreateTempSubdirectory("brimwold").FullName;

    public void Dispose()
    {
        Directory.Delete(CacheFile.Folder, true);
        CacheFile.Folder = _userCache;
    }

    [Fact]
    public void OnlyWholeFilesOfTheRightFormatAreRead()
    {
        CacheFile.Write("deep/sum", "1", writer => writer.Write("dear"));
        using (var reader = CacheFile.Read("deep/sum", "1")) Assert.Equal("dear", reader!.ReadString());
        Assert.Null(CacheFile.Read("deep/sum", "2"));
        Assert.Null(CacheFile.Read("deep/none", "1"));

        var file = Path.Combine(CacheFile.Folder, "deep/sum");
        var bytes = File.ReadAllBytes(file);
        // Four kinds of damage: last byte cut off, five bytes left, empty, and full length with
        // one bit flipped in the last byte, which a check of the length alone would miss.
        foreach (var damaged in new[] { bytes[..^1], bytes[..5], [], [.. bytes[..^1], (byte)(bytes[^1] ^ 1)] })
        {
            File.WriteAllBytes(file, damaged);
            Assert.Null(CacheFile.Read("deep/sum", "1"));
        }
    }
}
