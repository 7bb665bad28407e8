/*
 * Checks how two starts on one data folder deal with each other. Take gives the lock, or null
 * while another holds it, and Call hands a link to the holder or takes over the lock.
 */
namespace Brimwold.Engine.Tests;

public sealed class DataLockTests : IDisposable
{
    /// <summary>
    /// Does not exist yet, so Take has to make it.
    /// </summary>
    readonly string _folder = Path.Combine(Directory.CreateTempSubdirectory("brimwold-").FullName, "data");

    public void Dispose() => Directory.Delete(Path.GetDirectoryName(_folder)!, recursive: true);

    /// <summary>Also while that one still starts.</summary>
    [Theory]
    [InlineData(0), InlineData(3500)]
    public void ASecondStartCallsTheFirst(int startTime)
    {
        using var first = DataLock.Take(_folder)!;
        Assert.Null(DataLock.Take(_folder));
        bool hasAnswered = false;
        string link = "";
        var second = new Thread(() => hasAnswered = DataLock.Call(_folder, "game://here", out _));
        second.Start();
        Thread.Sleep(startTime);
        // The holder answers by asking IsCalled. The loop also ends with the thread, so a failed
        // call cannot hang the test.
        SpinWait.SpinUntil(() => first.IsCalled(out link) || !second.IsAlive);
        second.Join();
        Assert.Equal((true, "game://here"), (hasAnswered, link));
    }

    [Fact]
    public void ASecondStartGoesOnWhenTheFirstHasJustEnded()
    {
        var first = DataLock.Take(_folder)!;
        DataLock? left = null;
        var second = new Thread(() => DataLock.Call(_folder, null, out left));
        second.Start();
        // May come before or during the call; either way the caller must end up with the lock.
        first.Dispose();
        second.Join();
        Assert.NotNull(left);
        left.Dispose();
    }

    [Fact]
    public void AFolderThatCannotBeWrittenIsNobodys()
    {
        // A file where the folder should be makes Take throw; null would mean that another start
        // holds it.
        File.WriteAllText(_folder, "");
        Assert.Throws<IOException>(() => DataLock.Take(_folder));
    }

    [Fact]
    public void AFolderThatTakesNothingNewIsNobodys()
    {
        Assert.SkipWhen(Environment.IsPrivilegedProcess, "whoever runs this may write everywhere");
        if (OperatingSystem.IsWindows()) return;
        DataLock.Take(_folder)!.Dispose();
        File.SetUnixFileMode(_folder, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        Assert.Throws<IOException>(() => DataLock.Take(_folder));
        // Without the right to write, Dispose could not delete what is in the folder.
        File.SetUnixFileMode(_folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
}
