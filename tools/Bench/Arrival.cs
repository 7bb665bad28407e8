using System.Diagnostics;
using System.Numerics;
using Brimwold.Desktop;
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>The game in a window of its own, started again and again with the same data, and somebody who taps as soon as he can.</summary>
static class Arrival
{
    public const string Word = "arrival";

    /// <summary>
    /// Seconds from the start of the process until he stands on the main screen, from the second start on. The best of some: other programs
    /// can only slow it down.
    /// </summary>
    public static Figure Measure()
    {
        var folder = Directory.CreateTempSubdirectory("brimwold-bench").FullName;
        Start(folder);
        double best = Enumerable.Range(0, 4).Min(_ => Start(folder));
        Directory.Delete(folder, recursive: true);
        return new("main-arrival", best, 3);
    }

    /// <summary>Is the game: it plays and tells when he is there.</summary>
    public static int Play(string folder)
    {
        var game = new GameStart(new Options());
        return Host.Run(game.Options with { DataFolder = folder }, new HostOptions { Title = "Bench", Size = (540, 960) }, () =>
        {
            game.Begin(VideoPanel.IsSeen ? null : MainScreen.Beginner);
            VideoPanel.IsSeen = true;
            Vector2? finger = null;
            App.Update += () =>
            {
                if (finger is { } lifted)
                {
                    Input.PointerUp(Input.Mouse, lifted);
                    finger = null;
                }
                else if (ApplicationLifecycleLoadingPanel_CN.Instance is { } panel)
                {
                    var next = panel.mToggle.Value ? "buttonEnter" : "mToggle";
                    if (!TourSight.CanTouch(next)) return;
                    finger = TourSight.Middle(TourSight.Find(next)!);
                    Input.PointerDown(Input.Mouse, finger.Value);
                }
                else if (!App.QuitAsked && QevGame.UI.TryGetUI(WindowID.MainUIPanel, out _))
                {
                    Console.WriteLine("there");
                    App.Quit();
                }
            };
        });
    }

    static double Start(string folder)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(Arrival).Assembly.Location, Word, folder]) { RedirectStandardOutput = true };
        (start.Environment["SDL_VIDEODRIVER"], start.Environment["ALSOFT_DRIVERS"]) = ("offscreen", "null");
        var clock = Stopwatch.StartNew();
        using var game = Process.Start(start)!;
        bool isThere = game.StandardOutput.ReadLine() != null;
        double seconds = clock.Elapsed.TotalSeconds;
        game.WaitForExit();
        return isThere ? seconds : throw new InvalidOperationException("the main screen does not come");
    }
}
