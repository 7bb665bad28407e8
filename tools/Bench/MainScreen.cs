using System.Diagnostics;
using Brimwold.Desktop;
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>A frame of the main screen while the player only looks at it.</summary>
static class MainScreen
{
    const string SignIn = """
        wait for buttonEnter
        wait for no splash
        tap mToggle
        tap buttonEnter

        """, Arrival = """
        wait for MainUIPanel
        wait for no TransitionUI

        """;

    /// <summary>Somebody who has had his first battle.</summary>
    const string Beginner = """{"level": {"level": 2}, "life": {"value": 1000}}""";

    static readonly Lazy<(double Bytes, double Milliseconds)> Frame = new(Measure);

    public static Figure MeasureGarbage() => new("main-garbage", Frame.Value.Bytes, 0);
    public static Figure MeasureTime() => new("main-frame", Frame.Value.Milliseconds, 2);

    /// <summary>
    /// Seconds from the start of the program until somebody who taps at once stands there: the time of the game itself, or of the work to be
    /// done in it if that takes longer.
    /// </summary>
    public static Figure MeasureArrival()
    {
        var clock = Stopwatch.StartNew();
        Play(SignIn + Arrival, static () => VideoPanel.IsSeen = true);
        double way = Math.Max(Time.UnscaledNow, clock.Elapsed.TotalSeconds);
        App.Stop();
        return new("main-arrival", WholeGame.Start + way, 3);
    }

    static (double, double) Measure()
    {
        Enter("");
        var frame = Frames.Measure();
        App.Stop();
        return frame;
    }

    /// <summary>Starts the game and leads a new player there.</summary>
    /// <param name="further">What he does then, as in a tour.</param>
    /// <param name="player">What he has, as in a tour.</param>
    public static void Enter(string further, string player = Beginner)
    {
        Play(SignIn + "wait for Text_Info\ntap Button_Close\nwait for no TransitionUI\n" + Arrival + further, player: player);
        // Whoever goes on has seen it: nobody waits for its pictures any more.
        Offscreen.Picture(540, 960).Dispose();
    }

    static void Play(string way, Action? prepare = null, string player = Beginner)
    {
        var game = new GameStart(new Options());
        using var errors = new ErrorWatch();
        Offscreen.Start(game.Options);
        // The same day and the same luck each time.
        Time.Clock = new TourClock(TourClock.Evening);
        Rand.Seed(1);
        game.Begin(player);
        prepare?.Invoke();
        if (!Tour.Read("way", way.Split('\n')).Play(new TourPlayer(_ => { }), errors)) throw new InvalidOperationException("the main screen does not come");
    }
}
