using System.Diagnostics;

namespace Brimwold.Engine;

/// <summary>The window of the running game: calls the updates, draws, and passes on what the player does.</summary>
public static class Host
{
    static readonly Stopwatch Clock = new();
    static double _due;

    /// <summary>Runs the game until its window is closed or it quits; gives the exit code.</summary>
    /// <param name="begin">Builds the first scene, once everything is there.</param>
    public static int Run(AppOptions options, string title, Action begin)
    {
        InputMethod.Prepare();
        HostWindow window = null!;
        using var made = window = new HostWindow(Frame);
        window.Window.Title = title;
        window.Window.AllowUserResizing = true;
        window.RunOneFrame();
        App.Start(options with { Headless = false });
        Device.Clipboard = new SystemClipboard();
        Guard.Call(begin);
        Clock.Restart();
        window.Run();
        App.Stop();
        return 0;

        void Frame()
        {
            if (!Clock.IsRunning) return;
            _due += Clock.Elapsed.TotalSeconds / Time.Step;
            Clock.Restart();
            // After a halt the game goes on where it was.
            _due = Math.Min(_due, 4);
            for (; _due >= 1; _due--) App.Step(Time.Step, _due < 2 ? () => Stage.Show(window.Window.ClientBounds.Width, window.Window.ClientBounds.Height) : null);
            InputMethod.Follow();
            if (App.QuitAsked) window.Exit();
        }
    }
}
