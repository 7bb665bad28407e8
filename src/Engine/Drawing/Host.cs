using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>The window of the running game: calls the updates, draws, and passes on what the player does.</summary>
public static class Host
{
    const uint QuitEvent = 0x100;

    static readonly Stopwatch Clock = Stopwatch.StartNew();
    static HostWindow? _window;
    static TimeSpan _nextUpdate;

    /// <summary>Runs the game until its window is closed or it quits; gives the exit code.</summary>
    /// <param name="prepare">Builds the first scene, on another thread while the system opens the window.</param>
    /// <param name="begin">Called once everything is there. It may lead the game for a while: see <see cref="Update"/>.</param>
    /// <exception cref="IOException">The folder for the data cannot be written.</exception>
    public static int Run(AppOptions options, HostOptions look, Action? prepare = null, Action? begin = null)
    {
        var taken = options.DataFolder == null ? null : DataLock.Take(options.DataFolder);
        if (options.DataFolder is { } folder && taken == null)
        {
            if (DataLock.Call(folder, options.Link, out taken)) return 0;
            if (taken == null) return Fail(look.Title, $"{look.Title} is open already, but does not answer. Close it, then start again.");
        }
        using var data = taken;
        var engine = Task.CompletedTask;
        HostWindow window;
        try
        {
            InputMethod.Prepare();
            // Real pixels on every monitor, instead of a picture that the system stretches.
            Sdl.SetVariable("SDL_WINDOWS_DPI_AWARENESS", "permonitorv2", 0);
            engine = Task.Run(() =>
            {
                App.Start(options with { Headless = false });
                if (prepare != null) Guard.Call(prepare);
            });
            window = new HostWindow(look.Size);
            if (!Sdl.HasDisplay) throw new PlatformNotSupportedException("there is no display.");
            window.RunOneFrame();
        }
        catch (Exception e)
        {
            Task.WaitAny(engine);
            App.Stop();
            return Fail(look.Title, $"{look.Title} cannot open its window: {e.Message}\nIt needs a display and a graphics card with OpenGL.");
        }
        using (window)
        {
            _window = window;
            engine.GetAwaiter().GetResult();
            Log.Note($"{look.Title} {Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3)}, {RuntimeInformation.OSDescription}, {window.GraphicsDevice.Adapter.Description}");
            Fit();
            window.Dress(look);
            if (begin != null) Guard.Call(begin);
            WindowInput.Open(window.ToggleFullScreen);
            window.Run(new Frames(window, data).Next);
            App.Stop();
        }
        return 0;
    }

    /// <summary>Tells why there is no game, on the console and in a box of the system: whoever taps an icon sees no console.</summary>
    /// <returns>The exit code.</returns>
    public static int Fail(string title, string reason)
    {
        Console.Error.WriteLine(reason);
        _ = Sdl.ShowMessage(Sdl.Error, title, reason, 0);
        return 1;
    }

    /// <summary>Starts the engine afresh in the open window.</summary>
    public static void Start(AppOptions options)
    {
        App.Start(options with { Headless = false });
        Fit();
    }

    /// <summary>Makes one update and shows it when its time has come. For a script that leads the game before the player does.</summary>
    /// <exception cref="OperationCanceledException">The window was closed.</exception>
    public static void Update()
    {
        var window = _window!;
        while (Clock.Elapsed < _nextUpdate) Thread.Sleep(1);
        _nextUpdate = _nextUpdate + TimeSpan.FromSeconds(Time.Step) is var next && next > Clock.Elapsed ? next : Clock.Elapsed;
        window.Show(() =>
        {
            Screen.Fit(window.Width, window.Height);
            App.Step(Time.Step, () => Stage.Show(window.Width, window.Height));
            return true;
        });
        Sdl.TakeEvents();
        if (Sdl.HasEvent(QuitEvent)) throw new OperationCanceledException("the window was closed");
    }

    /// <summary>As a player who pulls at its edge.</summary>
    public static void Resize(int width, int height) => _window!.Resize((width, height));

    static void Fit()
    {
        Device.Clipboard = new SystemClipboard();
        Screen.Fit(_window!.Width, _window.Height);
    }

    /// <summary>Decides at each turn of the window's loop what there is to do.</summary>
    sealed class Frames
    {
        readonly HostWindow _window;
        readonly DataLock? _data;
        readonly Pace _pace = new();
        readonly Action _draw;
        long _last = Stopwatch.GetTimestamp();
        bool _minimised, _focused = true;
        // Updates since the last picture.
        int _undrawn;

        public Frames(HostWindow window, DataLock? data)
        {
            (_window, _data) = (window, data);
            _draw = () => Guard.Call(window, static window => Stage.Show(window.Width, window.Height));
        }

        /// <summary>Runs the updates that are due; true when there is a new picture.</summary>
        public bool Next()
        {
            WatchWindow();
            long now = Stopwatch.GetTimestamp();
            double passed = Stopwatch.GetElapsedTime(_last, now).TotalSeconds;
            _last = now;
            int steps = _minimised ? 0 : _pace.Steps(passed);
            bool drawn = false;
            for (int i = 1; i <= steps; i++)
            {
                _undrawn++;
                drawn = i == steps && _undrawn >= (Time.TargetFrameRate <= 30 ? 2 : 1);
                App.Step(Time.Step, drawn ? _draw : null);
                if (drawn) _undrawn = 0;
            }
            InputMethod.Follow();
            if (App.QuitAsked) _window.Exit();
            if (steps == 0) Thread.Sleep(_minimised ? 50 : 1);
            return drawn;
        }

        void WatchWindow()
        {
            if (_data != null && _data.IsCalled(out string link))
            {
                _window.ComeToFront();
                if (link != "") App.ReportOpened(link);
            }
            // Before the updates: what they place belongs into the picture that is due.
            Screen.Fit(_window.Width, _window.Height);
            var (minimised, focused) = _window.State;
            if (minimised != _minimised) App.ReportPaused(_minimised = minimised);
            if (focused != _focused) App.ReportFocused(_focused = focused);
        }
    }
}
