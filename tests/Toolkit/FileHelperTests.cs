/*
 * Exercises the file, folder and address helpers on a real temporary folder. Each test instance
 * makes its own folder, builds paths below it and removes it in Dispose. An empty Logged list is
 * part of the result: the deletions must succeed without a report.
 */
using Pellack.Framework.Utility.Helper;
using Quarn.Tool;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class FileHelperTests : GameTest
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void The_last_file_takes_its_folder_along()
    {
        string sub = _folder + "/a/b";
        FileHelper.CreateFile(sub + "/", "one\r\ntwo", "x.txt");
        // The leading byte order mark must be absent from the bytes read back below.
        FileHelper.CreateFile(sub, "\ufeffüber", "y.txt");
        File.WriteAllText(sub + ".meta", "");
        Assert.Equal(["one", "two"], FileHelper.ReadFile(sub + "/x.txt")!);
        Assert.Equal("one\r\ntwo", FileHelper.ReadFile(new FileInfo(sub + "/x.txt")));
        Assert.Equal("über"u8.ToArray(), FileHelper.ReadFileToBytes(sub + "/y.txt"));
        // The outer stream stays open for writing during the read, so ShareReadFile has to open
        // the file in a mode that tolerates another writer.
        using (new FileStream(sub + "/x.txt", FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite)) Assert.StartsWith("one", FileHelper.ShareReadFile(sub + "/x.txt"));

        // y.txt is still there, so the folder stays; deleting that last file then removes the
        // folder and the .meta file beside it.
        FileHelper.DeleteFile(sub + "/x.txt");
        Assert.True(Directory.Exists(sub));
        FileHelper.DeleteEngineFile(sub + "/y.txt");
        Assert.False(Directory.Exists(sub) || File.Exists(sub + ".meta"));
        Assert.Empty(Logged);
        Assert.Equal((null, ""), (FileHelper.ReadFile(sub + "/x.txt"), FileHelper.ShareReadFile(sub + "/x.txt")));
    }

    [Fact]
    public void A_folder_goes_with_all_that_is_in_it_but_not_with_what_it_points_to()
    {
        string outside = _folder + "/outside", inside = _folder + "/inside";
        FileHelper.CreateFile(outside, "stays", "x.txt");
        FileHelper.CreateFile(inside + "/deep", "goes", "x.txt");
        Directory.CreateSymbolicLink(inside + "/link", outside);
        DirectoryHelper.ClearDirectory(inside);
        // The second call meets a folder that is already gone and must log nothing.
        DirectoryHelper.ClearDirectory(inside);
        Assert.Equal((false, true), (Directory.Exists(inside), File.Exists(outside + "/x.txt")));
        Assert.Empty(Logged);
        Assert.False(DirectoryHelper.ForceCreateDirectory(outside + "/x.txt/sub"));
    }

    [Fact]
    public void Addresses_carry_their_parameters()
    {
        var path = new PathObject("http://a/b");
        // An empty value leaves no trace, not even a question mark.
        path.AddKeyword("none", "");
        Assert.Equal("http://a/b", path.GetRequestUrl());
        path.AddListKeyword("c", "2");
        path.AddListKeyword("c", "3&4");
        path.AddKeyword("a", "0");
        path.AddKeyword("b", "x y");
        // A repeated keyword overwrites (a ends as 1), while a list keyword keeps both values of
        // c.
        path.AddKeyword("a", "1");
        Assert.Equal("http://a/b?a=1&b=x%20y&c=2&c=3%264", path.GetRequestUrl());
        Assert.Equal("x y&你", PathObject.UnEscapeURL(PathObject.EscapeURL("x y&你")));
    }

    public override void Dispose()
    {
        Directory.Delete(_folder, recursive: true);
        base.Dispose();
    }
}
