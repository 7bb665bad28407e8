using Brimwold.Engine;
using SkiaSharp;

namespace Brimwold.Desktop;

/// <summary>The real game, without a window, for one tour.</summary>
static class TourRun
{
    public static bool Play(Options options)
    {
        var file = options.Tour!;
        var tour = Tour.Read(file, File.ReadLines(file));
        var (width, height) = options.Size ?? (540, 960);
        var folder = Path.Combine("out", Path.GetFileNameWithoutExtension(file));

        // Without a folder of its own a tour begins as a new player, and leaves nothing behind.
        Offscreen.Start(new AppOptions { Content = Setup.Content(options), DataFolder = options.Data });
        Time.Clock = new TourClock();
        Rand.Seed(1);
        Setup.ShowFirst(options);
        App.Step();
        bool passed = tour.Play(new TourPlayer(name =>
        {
            using var picture = Offscreen.Picture(width, height);
            PngFile.Write(Path.Combine(folder, name + ".png"), picture);
            if (PngFile.IsBlank(picture)) throw new TourException("nothing can be seen");
        }));
        App.Stop();
        if (passed) Console.WriteLine($"{file} passed; its pictures lie in {folder}");
        return passed;
    }
}
