/*
 * Checks the log's files, levels and receivers against a data folder of the test's own. The app is
 * stopped before files are read or replaced, and restarted where a new run's file is needed.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class LogTests : DataFolderTest
{
    string[] Files => [.. Directory.GetFiles(PathOf("logs")).Order()];

    [Fact]
    public void LinesStandInTheFileOfTheirRun()
    {
        // Braces and tags must reach the file unchanged, not be taken as a format or markup.
        Log.Info("hello {0} <color=red>x</color>");
        try { throw new InvalidOperationException("no"); }
        catch (Exception e) { Log.Exception(e, "shop"); }
        App.Stop();
        var lines = File.ReadAllLines(Files[^1]);
        Assert.EndsWith(" hello {0} <color=red>x</color>", lines[0]);
        Assert.EndsWith(" Exception: shop: InvalidOperationException: no", lines[1]);
        // The exception was really thrown, so it has a stack trace, which names this method.
        Assert.Contains(nameof(LinesStandInTheFileOfTheirRun), lines[2]);
    }

    [Fact]
    public void OnlyTheLastFewFilesStay()
    {
        App.Stop();
        File.Delete(Files.Single());
        // Names sort by date, so these nine are older than the file of the run started next; of
        // the ten, five stay.
        for (int i = 0; i < 9; i++) File.WriteAllText(Path.Combine(PathOf("logs"), $"2000-01-0{i + 1} 00.00.00 1.log"), "");
        Restart();
        App.Stop();
        Assert.Equal(5, Files.Length);
        Assert.DoesNotContain(Files, f => f.Contains("2000-01-01"));
    }

    [Fact]
    public void ReceiverThatFailsOrWritesHarmsNobody()
    {
        // Fail logs and throws from within the event; neither may add an entry or keep "loud" from
        // arriving.
        Log.Written += Fail;
        Log.Least = LogKind.Warning;
        Log.Info("quiet");
        Log.LeastPrinted = LogKind.Error;
        Log.Warning("loud");
        Log.Written -= Fail;
        // The levels are static and would otherwise carry over into later code.
        Log.Least = Log.LeastPrinted = LogKind.Info;
        Assert.Equal(["loud"], Logged.Select(l => l.Text));

        static void Fail(LogEntry entry)
        {
            Log.Error(entry.Text);
            throw new InvalidOperationException(entry.Text);
        }
    }
}
