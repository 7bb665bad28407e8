using System.Diagnostics;

namespace Brimwold.Engine;

/// <summary>The window of the running game: calls the updates, draws, and passes on what the player does.</summary>
public static class Host
{
    /// <summary>Runs the game until its window is closed or it quits; gives the exit code.</summary>
    /// <param name="begin">Builds the first scene, once everything is there.</param>
    public static int Run(AppOptions options, HostOptions look, Action begin)
    {
        HostWindow window;
        try
        {
            InputMethod.Prepare();
            // Real pixels on every monitor, instead of a picture that the system stretches.
            Sdl.SetVariable("SDL_WINDOWS_DPI_AWARENESS", "permonitorv2", 0);
            window = new HostWindow(look.Size);
            if (!Sdl.HasDisplay) throw new PlatformNotSupportedException("there is no display.");
            window.RunOneFrame();
        }
        catch (Exception e)
        {
            Console.Error.WriteLine($"{look.Title} cannot open its window: {e.Message}\nIt needs a display and a graphics card with OpenGL.");
            return 1;
        }
        using (window)
        {
            App.Start(options with { Headless = false });
            Device.Clipboard = new SystemClipboard();
            window.Dress(look);
            Screen.Fit(window.Width, window.Height);
            Guard.Call(begin);
            WindowInput.Open(window.ToggleFullScreen);
            window.Run(new Frames(window).Next);
            App.Stop();
        }
        return 0;
    }

    /// <summary>Decides at each turn of the window's loop what there is to do.</summary>
    sealed class Frames
    {
        readonly HostWindow _window;
        readonly Pace _pace = new();
        readonly Action _draw;
        long _last = Stopwatch.GetTimestamp();
        bool _minimised, _focused = true;
        // Updates since the last picture.
        int _undrawn;

        public Frames(HostWindow window)
        {
            _window = window;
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
            var (minimised, focused) = _window.State;
            if (minimised != _minimised) App.ReportPaused(_minimised = minimised);
            if (focused != _focused) App.ReportFocused(_focused = focused);
        }
    }
}
