using System.Collections.Concurrent;

namespace Brimwold.Engine;

/// <summary>What the engine is started with.</summary>
public sealed record AppOptions
{
    /// <summary>Where the player's data lies; null keeps everything in memory.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Where the content comes from.</summary>
    public IFileSource? Content { get; init; }

    /// <summary>Size of the pictures to come where there is no window, in pixels: what is loaded ahead gets the sharpness for it.</summary>
    public (int Width, int Height) PictureSize { get; init; } = (540, 960);

    /// <summary>The address that the program was started with, if any.</summary>
    public string? Link { get; init; }

    /// <summary>Without a picture: nothing is rasterised or uploaded.</summary>
    public bool Headless { get; init; } = true;
}

/// <summary>The running program: its frame, its events, its end. All of it belongs to the main thread.</summary>
public static class App
{
    static readonly LiveList PreUpdates = new(), Updates = new(), FixedUpdates = new(), LateUpdates = new();
    static readonly ConcurrentQueue<Action> Posted = new();
    static CancellationTokenSource _run = new();
    static bool _inStep;

    public static event Action PreUpdate { add => PreUpdates.Add(value); remove => PreUpdates.Remove(value); }
    public static event Action Update { add => Updates.Add(value); remove => Updates.Remove(value); }
    public static event Action FixedUpdate { add => FixedUpdates.Add(value); remove => FixedUpdates.Remove(value); }
    public static event Action LateUpdate { add => LateUpdates.Add(value); remove => LateUpdates.Remove(value); }

    /// <summary>The window was minimised (true) or came back; losing the focus is no pause.</summary>
    public static event Action<bool>? Paused;
    public static event Action<bool>? Focused;

    /// <summary>The player has followed an address that leads into the running program.</summary>
    public static event Action<string>? Opened;
    public static event Action? Quitting;

    /// <summary>All objects of the run are gone. Whatever static state belongs to a run is forgotten here; receivers count for one run.</summary>
    public static event Action? Stopped;

    public static AppOptions Options { get; private set; } = new();
    public static bool Headless => Options.Headless;
    public static bool QuitAsked { get; private set; }

    /// <summary>Cancelled when this run stops: work in the background gives up, and posts nothing into the next run.</summary>
    public static CancellationToken UntilStop => _run.Token;

    /// <summary>Starts afresh: whatever an earlier run left behind is gone.</summary>
    public static void Start(AppOptions options)
    {
        Stop();
        _run = new();
        Options = options;
        QuitAsked = false;
        Time.Reset();
        Log.Open(options.DataFolder);
        Prefs.Open(options.DataFolder);
        Assets.Open(options.Content);
        Texts.Open();
        Templates.Open();
    }

    /// <summary>One update. The host draws on the last one before a picture is due.</summary>
    public static void Step(float seconds = Time.Step, Action? draw = null)
    {
        _inStep = true;
        Time.Advance(seconds);
        for (int n = Posted.Count; n > 0 && Posted.TryDequeue(out var action); n--) Guard.Call(action);
        Guard.Call(Input.Step);
        StepFixed();
        PreUpdates.Call();
        Updates.Call();
        FrameCalls.Update();
        Timers.Step();
        Routines.Step(Wait.Kind.Frame);
        Tweens.Step();
        Guard.Call(Animators.Step);
        Guard.Call(static () => EntityWorlds.Step(Time.Delta));
        LateUpdates.Call();
        FrameCalls.LateUpdate();
        Guard.Call(Sounds.Step);
        Guard.Call(Layout.Run);
        Guard.Call(Pictures.Step);
        if (draw != null) Guard.Call(draw);
        Routines.Step(Wait.Kind.EndOfFrame);
        Scene.DestroyDoomed();
        Prefs.Step();
        _inStep = false;
    }

    static void StepFixed()
    {
        // After a long halt a few steps are enough; the rest is dropped.
        for (int i = 0; i < 5 && Time.FixedDue >= Time.FixedDelta; i++)
        {
            Time.FixedDue -= Time.FixedDelta;
            FixedUpdates.Call();
            FrameCalls.FixedUpdate();
            Routines.Step(Wait.Kind.FixedStep);
        }
        Time.FixedDue = Math.Min(Time.FixedDue, Time.FixedDelta);
    }

    /// <summary>Runs an action on the main thread at the start of the next update. May be called from any thread.</summary>
    public static void Post(Action action) => Posted.Enqueue(action);

    /// <summary>Asks the host to end the program after this frame.</summary>
    public static void Quit() => QuitAsked = true;

    public static void ReportPaused(bool paused)
    {
        Sounds.Hushed = paused;
        Guard.Tell(Paused, paused);
    }

    public static void ReportFocused(bool focused) => Guard.Tell(Focused, focused);
    public static void ReportOpened(string url) => Guard.Tell(Opened, url);

    /// <summary>Ends the run: tells everybody, destroys all objects and writes what is unwritten.</summary>
    public static void Stop()
    {
        if (_inStep) throw new InvalidOperationException("the run cannot stop inside a frame; Quit asks for the end");
        Guard.Tell(Quitting);
        _run.Cancel();
        Scene.Clear();
        Routines.Clear();
        FrameCalls.Clear();
        Guard.Clear();
        Timers.Clear();
        Tweens.Clear();
        Animators.Clear();
        EntityWorlds.Clear();
        Navigation.Clear();
        Sounds.Clear();
        Input.Clear();
        Layout.Clear();
        Afterimage.Clear();
        Screen.Clear();
        Templates.Close();
        foreach (var list in new[] { PreUpdates, Updates, FixedUpdates, LateUpdates }) list.Clear();
        Posted.Clear();
        (Paused, Focused, Opened, Quitting) = (null, null, null, null);
        HttpHosts.Clear();
        Device.Clear();
        Prefs.Close();
        Texts.Close();
        Assets.Close();
        Log.Close();
        var forgetters = Stopped;
        Stopped = null;
        Guard.Tell(forgetters);
    }
}
