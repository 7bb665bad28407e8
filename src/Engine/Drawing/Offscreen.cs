using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>
/// The real game without a display: steps on call, and pictures of any size. For galleries, tours, tests and a quick look at what one draws.
/// </summary>
public static class Offscreen
{
    static HostWindow? _window;

    /// <summary>Of the last picture; the next one mostly has the same size.</summary>
    static Texture? _target;
    static byte[] _pixels = [];

    /// <summary>Starts the engine afresh, with a graphics device. The device itself is made once in a process and stays.</summary>
    /// <exception cref="PlatformNotSupportedException">There is none.</exception>
    public static void Start(AppOptions options)
    {
        options = options with { Headless = false };
        if (_window == null)
        {
            if (OperatingSystem.IsLinux()) Sdl.SetVariable("SDL_VIDEODRIVER", "offscreen", 0);
            Sdl.SetVariable("ALSOFT_DRIVERS", "null", 0);
            var engine = Task.Run(() => App.Start(options));
            try
            {
                _window = new HostWindow((540, 960));
                _window.RunOneFrame();
            }
            catch (NoSuitableGraphicsDeviceException)
            {
                throw new PlatformNotSupportedException("Pictures need OpenGL: a graphics card, or Mesa in its place.");
            }
            Stage.IsOnCall = true;
            engine.GetAwaiter().GetResult();
        }
        // What the last run has on the card is let go of on this thread.
        else App.Start(options);
        Resize(options.PictureSize.Width, options.PictureSize.Height);
    }

    /// <summary>From now on the game is played in a window of this size.</summary>
    public static void Resize(int width, int height) => Screen.Fit(width, height);

    /// <summary>Runs some updates, of 1/60 s each, the same on every machine.</summary>
    public static void Steps(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Pictures.FinishLoading();
            App.Step();
        }
    }

    /// <summary>Writes what the player would see in a window of this size as a PNG file.</summary>
    public static void Save(string path, int width = 540, int height = 960)
    {
        using var image = Picture(width, height);
        Save(path, image);
    }

    /// <summary>Writes a picture that is drawn here and now, in units of one pixel, y up.</summary>
    public static void Save(string path, int width, int height, Color background, Action<Painter> draw)
    {
        using var image = Picture(width, height, background, draw);
        Save(path, image);
    }

    /// <summary>What the player would see in a window of this size.</summary>
    public static SKImage Picture(int width, int height) => Picture(width, height, () => Stage.Show(width, height));

    /// <summary>What is drawn here and now, in units of one pixel, y up.</summary>
    public static SKImage Picture(int width, int height, Color background, Action<Painter> draw) =>
        Picture(width, height, () => Stage.Draw(width, height, background, draw));

    /// <summary>Writes a PNG file, and the folder for it. May be called from any thread.</summary>
    public static void Save(string path, SKImage image)
    {
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        png.SaveTo(file);
    }

    static SKImage Picture(int width, int height, Action draw)
    {
        if (Graphics.Device == null) throw new InvalidOperationException("Offscreen.Start comes first");
        if (_target?.Width != width || _target.Height != height)
        {
            _target?.Dispose();
            _target = new Texture(width, height) { IsTarget = true };
            _pixels = new byte[width * height * 4];
        }
        Graphics.Target = _target;
        Pictures.Complete(draw);
        Graphics.Target = null;
        _target.Find()!.GetData(_pixels);
        // Only then does the device let go of textures that nobody uses any more.
        Graphics.Device.Present();
        return SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), _pixels);
    }
}
