using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>MonoGame's side of the host: device, window and the loop that asks for the next picture.</summary>
sealed class HostWindow : Microsoft.Xna.Framework.Game
{
    const int IconSize = 256;

    readonly GraphicsDeviceManager _manager;
    Func<bool>? _next;

    /// <param name="size">In pixels; null takes what suits the monitor.</param>
    public HostWindow((int Width, int Height)? size)
    {
        var (width, height) = Hold(size, Sdl.FreeArea(Sdl.MonitorOfMouse()));
        _manager = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef, PreferredBackBufferWidth = width, PreferredBackBufferHeight = height,
            PreferredDepthStencilFormat = DepthFormat.None, SynchronizeWithVerticalRetrace = true,
            // The monitor keeps its mode; the window covers it.
            HardwareModeSwitch = false,
        };
        _manager.PreparingDeviceSettings += (_, e) => e.GraphicsDeviceInformation.PresentationParameters.RenderTargetUsage = RenderTargetUsage.PreserveContents;
        IsFixedTimeStep = false;
        InactiveSleepTime = TimeSpan.Zero;
        IsMouseVisible = true;
        Window.AllowUserResizing = true;
    }

    public int Width => GraphicsDevice.PresentationParameters.BackBufferWidth;
    public int Height => GraphicsDevice.PresentationParameters.BackBufferHeight;

    public (bool Minimised, bool Focused) State
    {
        get
        {
            var flags = Sdl.GetWindowFlags(Window.Handle);
            return ((flags & Sdl.WindowFlags.Minimised) != 0, (flags & Sdl.WindowFlags.Focused) != 0);
        }
    }

    public void ComeToFront()
    {
        Sdl.RestoreWindow(Window.Handle);
        Sdl.RaiseWindow(Window.Handle);
    }

    public void Dress(HostOptions look)
    {
        Window.Title = look.Title;
        if (look.Icon == null || Assets.Files?.Open(look.Icon) is not { } content) return;
        try
        {
            using (content)
            using (var picture = new SvgPicture(look.Icon, content))
            using (var icon = new SKBitmap(IconSize, IconSize, SKColorType.Rgba8888, SKAlphaType.Unpremul))
            {
                using (var canvas = new SKCanvas(icon)) picture.Draw(canvas, IconSize, IconSize);
                Sdl.SetIcon(Window.Handle, icon.GetPixels(), IconSize);
            }
        }
        catch (ContentException e) { Log.Error(e.Message); }
    }

    public void Resize((int Width, int Height) size)
    {
        (_manager.PreferredBackBufferWidth, _manager.PreferredBackBufferHeight) = Hold(size, Sdl.FreeArea(Sdl.MonitorOf(Window.Handle)));
        _manager.ApplyChanges();
    }

    public void ToggleFullScreen()
    {
        // That is the size to which the window will come back.
        if (!_manager.IsFullScreen) (_manager.PreferredBackBufferWidth, _manager.PreferredBackBufferHeight) = (Width, Height);
        _manager.ToggleFullScreen();
    }

    /// <param name="next">Called again and again; true when there is a new picture to show.</param>
    public void Run(Func<bool> next)
    {
        _next = next;
        Run();
    }

    /// <summary>One turn of that loop.</summary>
    public void Show(Func<bool> next)
    {
        _next = next;
        // Only the loop itself would open it to the player.
        Sdl.ShowWindow(Window.Handle);
        RunOneFrame();
    }

    protected override void Initialize()
    {
        base.Initialize();
        Graphics.Open(GraphicsDevice);
        Stage.WarmUp();
    }

    protected override bool BeginDraw() => _next?.Invoke() ?? false;

    /// <summary>The size that was asked for, if the monitor can hold it; else as large as fits well beside the system's own bars, in the same shape.</summary>
    internal static (int Width, int Height) Hold((int Width, int Height)? size, (int Width, int Height) free)
    {
        if (size is { } asked && asked.Width <= free.Width && asked.Height <= free.Height) return asked;
        float shape = size is { } large ? (float)large.Width / large.Height : Screen.Width / Screen.LeastHeight;
        float height = Math.Min(free.Height, free.Width / shape) * .9f;
        return ((int)(height * shape), (int)height);
    }
}
