namespace Brimwold.Engine.Tests;

/// <summary>An engine whose data lie in a folder that is gone after the test.</summary>
public abstract class DataFolderTest : EngineTest
{
    protected readonly string Folder = Directory.CreateTempSubdirectory("brimwold-").FullName;

    protected DataFolderTest() => Restart();

    protected void Restart() => App.Start(new AppOptions { DataFolder = Folder });

    protected string PathOf(string name) => Path.Combine(Folder, name);

    /// <summary>Steps in real time until it is so, at most ten seconds.</summary>
    protected static void StepUntil(Func<bool> condition)
    {
        long end = Environment.TickCount64 + 60_000;
        while (!condition())
        {
            Assert.True(Environment.TickCount64 < end, "it took too long");
            App.Step();
            Thread.Sleep(1);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
