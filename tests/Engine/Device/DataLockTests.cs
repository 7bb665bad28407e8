namespace Brimwold.Engine.Tests;

public sealed class DataLockTests : IDisposable
{
    readonly string _folder = Path.Combine(Directory.CreateTempSubdirectory("brimwold-").FullName, "data");

    public void Dispose() => Directory.Delete(Path.GetDirectoryName(_folder)!, recursive: true);

    [Fact]
    public void ASecondStartCallsTheFirst()
    {
        using (var first = DataLock.Take(_folder, out _)!)
        {
            Assert.Null(DataLock.Take(_folder, out bool isTaken));
            Assert.True(isTaken);
            bool hasAnswered = false;
            string link = "";
            var second = new Thread(() => hasAnswered = DataLock.Call(_folder, "game://here"));
            second.Start();
            SpinWait.SpinUntil(() => first.IsCalled(out link) || !second.IsAlive);
            second.Join();
            Assert.Equal((true, "game://here"), (hasAnswered, link));
        }
        using var next = DataLock.Take(_folder, out _);
        Assert.NotNull(next);
    }

    [Fact]
    public void AFolderThatCannotBeWrittenIsNobodys()
    {
        File.WriteAllText(_folder, "");
        Assert.Null(DataLock.Take(_folder, out bool isTaken));
        Assert.False(isTaken);
    }
}
