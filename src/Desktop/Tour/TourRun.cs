using Brimwold.Engine;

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
        game.Begin();
        App.Step();
        bool passed = tour.Play(new TourPlayer(Save), errors);
        App.Stop();
        if (passed) Console.WriteLine($"{file} passed; its pictures lie in {folder}");
        return passed;

        void Save(string name)
        {
            using var picture = Offscreen.Picture(size.Width, size.Height);
            PngFile.Write(Path.Combine(folder, name + ".png"), picture);
            if (PngFile.IsBlank(picture) && name != Tour.Failed) throw new TourException("nothing can be seen");
        }
    }
}
