/*
 * Checks that SafeFile.Write replaces a file as a whole and clears up temporary files beside it.
 */
namespace Brimwold.Engine.Tests;

public sealed class SafeFileTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("brimwold-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void ManyWritersNeverTearAFile()
    {
        string path = Path.Combine(_folder, "new", "record");
        // Written beforehand so that readers find a file from the start; the folder "new" has to
        // be made too.
        SafeFile.Write(path, [1]);
        int read = 0;
        Parallel.For(0, 8, i =>
        {
            for (int n = 0; n < 40; n++)
            {
                // Each content tells its own length: 3000 bytes all hold 3. A mixture of two
                // writes would break this rule.
                if (i % 2 == 0) SafeFile.Write(path, Enumerable.Repeat((byte)(n + 1), 1000 * (n + 1)).ToArray());
                else
                {
                    var bytes = File.ReadAllBytes(path);
                    Assert.True(bytes.Length == 1 || bytes.Length == 1000 * bytes[0] && bytes.All(b => b == bytes[0]));
                    Interlocked.Increment(ref read);
                }
            }
        });
        // Four of the eight loops read, 40 times each.
        Assert.Equal(160, read);
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }

    [Fact]
    public void LeftoversOfAKilledProcessGo()
    {
        string path = Path.Combine(_folder, "record"), left = path + ".77-1.tmp", fresh = path + ".78-1.tmp";
        foreach (var file in new[] { left, fresh }) File.WriteAllText(file, "half");
        // Only the file that is an hour old goes; a fresh one may belong to a writer still at
        // work.
        File.SetLastWriteTimeUtc(left, DateTime.UtcNow.AddHours(-1));
        SafeFile.Write(path, [1]);
        Assert.Equal([path, fresh], Directory.GetFiles(_folder).Order());
    }
}
