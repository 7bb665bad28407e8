using System.Collections.Concurrent;
using SkiaSharp;

namespace Brimwold.Engine.Tests;

/// <summary>Real pictures for tests that look at pixels. A graphics device belongs to one thread, so everything here runs on that one.</summary>
static class Card
{
    static readonly BlockingCollection<Action> Work = [];

    static Card() => new Thread(() => { foreach (var work in Work.GetConsumingEnumerable()) work(); }) { IsBackground = true }.Start();

    /// <summary>Runs a test with a graphics card, on a fresh engine.</summary>
    public static void Run(Action test, IFileSource? content = null)
    {
        var done = new TaskCompletionSource();
        Work.Add(() =>
        {
            try
            {
                Offscreen.Start(new AppOptions { Content = content });
                test();
                App.Stop();
                done.SetResult();
            }
            catch (Exception e) { done.SetException(e); }
        });
        done.Task.GetAwaiter().GetResult();
    }

    /// <summary>Draws on black, in units of one pixel, y up.</summary>
    public static SKBitmap Draw(int width, int height, Action<Painter> draw)
    {
        using var image = Offscreen.Picture(width, height, Color.Black, draw);
        return SKBitmap.FromImage(image);
    }

    /// <summary>A texture of one colour.</summary>
    public static Region Plain(Color color, int size = 16)
    {
        var texture = new Texture(size, size);
        var pixels = new uint[size * size];
        Array.Fill(pixels, color.Pack());
        texture.Upload(0, 0, size, size, System.Runtime.InteropServices.MemoryMarshal.AsBytes(pixels.AsSpan()).ToArray());
        return new Region(texture, 0, 0, 1, 1);
    }
}
