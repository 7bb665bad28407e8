using System.Diagnostics;
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>The real program, started anew each time: how soon it has shown something, and how much memory it holds in the end.</summary>
static class WholeGame
{
    const string FirstPicture = "picture first";

    /// <summary>Seconds from the start of the process, when no picture was ever rasterised on this computer.</summary>
    public static Figure MeasureFirstStart() => new("first-start", Play(FirstPicture, cold: true).Seconds, 15);

    /// <summary>The best of some starts: other programs can only slow it down.</summary>
    static readonly Lazy<double> BestStart = new(static () => Enumerable.Range(0, 4).Min(static _ => Play(FirstPicture).Seconds));

    /// <summary>Seconds until the first picture.</summary>
    public static double Start => BestStart.Value;

    public static Figure MeasureStart() => new("start", Start, 1.2);

    public static Figure MeasureMemory() => new("memory", AfterAllWindows("540x960"), 450);
    public static Figure MeasureLargeMemory() => new("memory in a large window", AfterAllWindows("1080x1920"), 600);

    /// <summary>Megabytes after every window was shown.</summary>
    static double AfterAllWindows(string size)
    {
        using var content = FolderFiles.Find()!;
        var pages = content.List("ui/Window").Select(file => $"show UI/{file[3..^4]}\npicture page\n");
        return Play(string.Concat(pages), size: size).Megabytes;
    }

    static (double Seconds, double Megabytes) Play(string tour, bool cold = false, string size = "540x960")
    {
        var folder = Directory.CreateTempSubdirectory("brimwold-bench").FullName;
        File.WriteAllText(Path.Combine(folder, "bench.tour"), tour);
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Brimwold.dll"), "--tour", "bench.tour", "--size", size])
        {
            WorkingDirectory = folder, RedirectStandardOutput = true,
        };
        if (cold) start.Environment["XDG_CACHE_HOME"] = folder;

        var clock = Stopwatch.StartNew();
        using var game = Process.Start(start)!;
        // It tells when the tour is over, and then gives everything back.
        var end = game.StandardOutput.ReadLineAsync();
        long held = 0;
        while (!end.Wait(20))
        {
            game.Refresh();
            held = game.WorkingSet64;
        }
        game.WaitForExit();
        double seconds = clock.Elapsed.TotalSeconds;
        Directory.Delete(folder, recursive: true);
        if (game.ExitCode != 0) throw new InvalidOperationException("the game did not get through its tour");
        return (seconds, held / 1e6);
    }
}
