using Brimwold.Engine;
using SkiaSharp;

namespace Brimwold.Desktop;

/// <summary>The real game, for one tour.</summary>
/// <param name="start">Starts the engine afresh.</param>
/// <param name="resize">Gives the window another size.</param>
/// <param name="update">Makes one update of the game.</param>
sealed class TourRun(GameStart game, string file, (int Width, int Height) size, Action<AppOptions> start, Action<int, int> resize, Action update)
{
    readonly Tour _tour = Read(game, file);
    readonly string _folder = FolderOf(file);

    /// <param name="look">Null plays without a window, as fast as it can. In a window the player goes on where the tour ends.</param>
    /// <param name="heard">Its sound is written and measured too.</param>
    /// <returns>Whether all went well.</returns>
    public static bool Play(GameStart game, string file, (int Width, int Height) size, HostOptions? look, bool heard)
    {
        var own = game.Options.DataFolder == null ? Directory.CreateTempSubdirectory("brimwold-tour-").FullName : null;
        var options = game.Options with { DataFolder = own ?? game.Options.DataFolder };
        bool passed = false;
        using var sound = heard ? new SoundRecorder(Path.Combine(FolderOf(file), "heard.wav")) : null;
        if (look != null) Host.Run(options, look, begin: () => passed = new TourRun(game, file, size, Host.Start, Host.Resize, () => Update(Host.Update)).Play(options));
        else
        {
            passed = new TourRun(game, file, size, Offscreen.Start, Offscreen.Resize, () => Update(static () => App.Step())).Play(options);
            App.Stop();
        }
        if (sound != null) Console.WriteLine(sound.Finish());
        if (own != null) Directory.Delete(own, recursive: true);
        return passed;

        void Update(Action update)
        {
            update();
            sound?.Step();
        }
    }

    /// <summary>Its lines name what stands in the tables, which the game has only later.</summary>
    static Tour Read(GameStart game, string file)
    {
        TableTexts.Open(game.Options.Content!);
        CsvAssistant.Step(null);
        try { return Tour.Read(file, File.ReadLines(file)); }
        finally { CsvAssistant.Clear(); }
    }

    static string FolderOf(string file) => Path.Combine("out", Path.GetFileNameWithoutExtension(file));

    bool Play(AppOptions options)
    {
        using var errors = new ErrorWatch();
        var pictures = new List<string>();
        Begin(TourClock.Evening, null);
        bool passed = _tour.Play(new(errors, Save, Restart, update, Resize));
        if (pictures.Count > 0) SaveSheet(pictures);
        if (!passed) return false;
        Console.WriteLine(errors.First == null ? $"{file} passed; its pictures lie in {_folder}" : $"{file}: at the end the log tells an error: {errors.First}");
        return errors.First == null;

        void Save(string name)
        {
            using var picture = Offscreen.Picture(size.Width, size.Height);
            Offscreen.Save(PathOf(name), picture);
            if (IsBlank(picture) && name != Tour.Failed) throw new TourException("nothing can be seen");
            if (!pictures.Contains(name)) pictures.Add(name);
        }

        void Restart(Action? begin)
        {
            game.Language = Texts.Language;
            Begin(Time.Clock.GetUtcNow(), begin);
        }

        void Begin(DateTimeOffset time, Action? begin)
        {
            // Also the end of the last run.
            start(options with { PictureSize = size });
            Time.Clock = new TourClock(time);
            Rand.Seed(1);
            game.Begin(_tour.Player, begin);
            update();
            Pictures.FinishLoading();
            update();
        }
    }

    /// <summary>From their files: copies of all pictures would count as memory of the game.</summary>
    void SaveSheet(List<string> pictures)
    {
        using var sheet = new ContactSheet();
        // It sorts them by their names.
        string number = pictures.Count < 100 ? "00" : "000";
        foreach (var (i, name) in pictures.Index())
        {
            using var picture = SKImage.FromEncodedData(PathOf(name));
            sheet.Add($"{(i + 1).ToString(number)} {name}", picture);
        }
        using var all = sheet.Draw();
        Offscreen.Save(PathOf("all"), all);
    }

    string PathOf(string picture) => Path.Combine(_folder, picture + ".png");

    void Resize(int width, int height)
    {
        size = (width, height);
        resize(width, height);
    }

    static bool IsBlank(SKImage picture)
    {
        using var pixels = picture.PeekPixels();
        var colors = pixels.GetPixelSpan<uint>();
        return !colors.ContainsAnyExcept(colors[0]);
    }
}
