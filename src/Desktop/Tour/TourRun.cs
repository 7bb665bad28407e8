using Brimwold.Engine;
using SkiaSharp;

namespace Brimwold.Desktop;

/// <summary>The real game, without a window, for one tour.</summary>
static class TourRun
{
    /// <returns>Whether all went well.</returns>
    public static bool Play(GameStart game, string file, (int Width, int Height) size)
    {
        var tour = Tour.Read(file, File.ReadLines(file));
        var folder = Path.Combine("out", Path.GetFileNameWithoutExtension(file));

        var own = game.Options.DataFolder == null ? Directory.CreateTempSubdirectory("brimwold-tour-").FullName : null;
        var options = game.Options with { DataFolder = own ?? game.Options.DataFolder };

        using var errors = new ErrorWatch();
        Begin(TourClock.Evening);
        bool passed = tour.Play(new TourPlayer(Save, () => Begin(Time.Clock.GetUtcNow())), errors);
        App.Stop();
        if (own != null) Directory.Delete(own, recursive: true);
        if (!passed) return false;
        Console.WriteLine(errors.First == null ? $"{file} passed; its pictures lie in {folder}" : $"{file}: at the end the log tells an error: {errors.First}");
        return errors.First == null;

        void Begin(DateTimeOffset time)
        {
            // Also the end of the last run.
            Offscreen.Start(options);
            Time.Clock = new TourClock(time);
            Rand.Seed(1);
            game.Begin(tour.Player);
            App.Step();
            Pictures.FinishLoading();
            App.Step();
        }

        void Save(string name)
        {
            using var picture = Offscreen.Picture(size.Width, size.Height);
            Offscreen.Save(Path.Combine(folder, name + ".png"), picture);
            if (IsBlank(picture) && name != Tour.Failed) throw new TourException("nothing can be seen");
        }
    }

    static bool IsBlank(SKImage picture)
    {
        using var pixels = picture.PeekPixels();
        var colors = pixels.GetPixelSpan<uint>();
        return !colors.ContainsAnyExcept(colors[0]);
    }
}
