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

        using var errors = new ErrorWatch();
        Offscreen.Start(game.Options);
        Time.Clock = new TourClock();
        Rand.Seed(1);
        game.Begin(tour.Player);
        App.Step();
        bool passed = tour.Play(new TourPlayer(Save), errors);
        App.Stop();
        if (!passed) return false;
        Console.WriteLine(errors.First == null ? $"{file} passed; its pictures lie in {folder}" : $"{file}: at the end the log tells an error: {errors.First}");
        return errors.First == null;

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
