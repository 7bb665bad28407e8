/*
 * Runs the game offscreen, shows one exhibit after another and saves a picture of each, then a
 * sheet for each group. Showing and taking happen on the calling thread, because the exhibits
 * share one scene; saving and shrinking go to tasks. A group's sheet is drawn once all its
 * pictures are done. Write waits for all the sheets before it stops the app.
 */
using Brimwold.Engine;
using SkiaSharp;

namespace Brimwold.Desktop;

/// <summary>Writes a picture of everything that the content has to show, named by its path, and a sheet for each group.</summary>
static class Gallery
{
    const float Margin = 32;

    /// <returns>Whether the log stayed free of errors.</returns>
    public static bool Write(GameStart game, string folder, (int Width, int Height) size)
    {
        using var errors = new ErrorWatch();
        var writes = new List<Task>();
        Offscreen.Start(game.Options with { PictureSize = size });
        TableTexts.Open(game.Options.Content!);
        game.Speak();
        foreach (var group in Exhibits.All(Assets.Files!).GroupBy(e => e.Group))
        {
            var sheet = new ContactSheet();
            // ToArray at the end makes this run at once, so the pictures of a group are taken in
            // order before the next group begins.
            var pictures = group.Select(exhibit =>
            {
                var picture = Take(exhibit, size);
                return Task.Run(() =>
                {
                    // The task owns the picture from here on. It may let go of it after Add, which
                    // keeps only a small copy.
                    using (picture)
                    {
                        Offscreen.Save(Path.Combine(folder, exhibit.Path + ".png"), picture);
                        sheet.Add(Path.GetFileName(exhibit.Path), picture);
                    }
                });
            }).ToArray();
            writes.Add(Task.WhenAll(pictures).ContinueWith(_ =>
            {
                using (sheet)
                using (var drawn = sheet.Draw())
                    Offscreen.Save(Path.Combine(folder, "sheets", group.Key.Replace('/', '.') + ".png"), drawn);
            }, TaskScheduler.Default));
        }
        Task.WaitAll(writes);
        App.Stop();
        return errors.First == null;
    }

    static SKImage Take(Exhibit exhibit, (int Width, int Height) size)
    {
        var box = exhibit.Show();
        Offscreen.Steps((int)(exhibit.Time / Time.Step));
        using var screen = Offscreen.Picture(size.Width, size.Height);
        // Measured while the exhibit still stands, before the scene changes for the next one.
        var part = Part(box);
        Scene.Change();
        return screen.Subset(part);
    }

    /// <summary>The pixels that show a box, with a margin.</summary>
    static SKRectI Part(Box box)
    {
        var place = GameUtils.GetWorldRect(box);
        float scale = Screen.PixelsPerUnit;
        // World heights count upwards and pixels downwards, so Top gives the upper edge: at a
        // screen height of 1000, a Top of 900 and 2 pixels per unit it is (1000 - 900 - 32) * 2 =
        // 136.
        var part = new SKRectI((int)((place.X - Margin) * scale), (int)((Screen.Height - place.Top - Margin) * scale),
            (int)((place.Right + Margin) * scale), (int)((Screen.Height - place.Y + Margin) * scale));
        var screen = new SKRectI(0, 0, Screen.PixelWidth, Screen.PixelHeight);
        // A box wholly off the screen has no pixels to cut out; the whole screen is taken then.
        return part.IntersectsWith(screen) ? SKRectI.Intersect(part, screen) : screen;
    }
}
