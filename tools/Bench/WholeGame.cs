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

    /// <summary>Megabytes after every window was shown, the second time: the first one may draw pictures that this computer has never drawn.</summary>
    static double AfterAllWindows(string size)
    {
        using var content = FolderFiles.Find()!;
        var pages = content.List("ui/Window").Select(file => $"show UI/{file[3..^4]}\npicture page\n");
        string tour = string.Concat(pages);
        return Math.Min(Play(tour, size: size).Megabytes, Play(tour, size: size).Megabytes);
    }

    public static Figure MeasureBattles() => new("memory after eight battles", AfterBattles("540x960"), 500);
    public static Figure MeasureLargeBattles() => new("memory after eight battles in a large window", AfterBattles("1080x1920"), 600);

    /// <summary>Megabytes after the crowds and the last bosses of eight streets: each has figures of its own.</summary>
    static double AfterBattles(string size) => Play(string.Concat(Enumerable.Range(1, 8).Select(static chapter => $"""
        battle in {chapter} at 200 immortal
        {Looks}
        battle in {chapter} at 530 immortal
        {Looks}

        """)), size: size).Megabytes;

    /// <summary>What is drawn is what one looks at.</summary>
    static readonly string Looks = string.Concat(Enumerable.Repeat("wait 2\npicture look\n", 20));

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
            // 0 once it has ended.
            if (game.WorkingSet64 is > 0 and var now) held = now;
        }
        game.WaitForExit();
        double seconds = clock.Elapsed.TotalSeconds;
        Directory.Delete(folder, recursive: true);
        if (game.ExitCode != 0) throw new InvalidOperationException("the game did not get through its tour");
        return (seconds, held / 1e6);
    }
}
