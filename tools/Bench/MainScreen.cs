using Brimwold.Desktop;
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>A frame of the main screen while the player only looks at it.</summary>
static class MainScreen
{
    /// <summary>Somebody who has had his first battle.</summary>
    public const string Beginner = """{"level": {"level": 2}, "life": {"value": 1000}}""";

    static readonly Lazy<(double Bytes, double Milliseconds)> Frame = new(Measure);

    public static Figure MeasureGarbage() => new("main-garbage", Frame.Value.Bytes, 0);
    public static Figure MeasureTime() => new("main-frame", Frame.Value.Milliseconds, 2);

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
        var game = new GameStart(new Options());
        using var errors = new ErrorWatch();
        Offscreen.Start(game.Options);
        // The same day and the same luck each time.
        Time.Clock = new TourClock(TourClock.Evening);
        Rand.Seed(1);
        game.Begin(player);
        if (!Tour.Read("way", $"enter\n{further}".Split('\n')).Play(new(errors, _ => { }))) throw new InvalidOperationException("the main screen does not come");
        // Whoever goes on has seen it: nobody waits for its pictures any more.
        Offscreen.Picture(540, 960).Dispose();
    }
}
