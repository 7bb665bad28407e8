/*
 * Checks the arithmetic between window, monitor and game. Screen.Fit turns the size of a window
 * into that of an upright picture, and FromWindow turns window points into the picture's
 * coordinates; HostWindow.Hold chooses a window size for a monitor; Pace turns the time between
 * pictures into a number of updates.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class WindowTests : EngineTest
{
    /// <summary>
    /// The picture is 1080 units wide. A window of 1920 by 1080 gives it a width of 1080 * 9 / 16 =
    /// 607.5, so 608. One of 400 by 2000 is too slim: the height ends at 400 * 20 / 9, so 889,
    /// which is 1080 * 20 / 9 = 2400 units.
    /// </summary>
    [Theory]
    [InlineData(540, 960, 540, 960, 1920)]
    [InlineData(1920, 1080, 608, 1080, 1920)]
    [InlineData(540, 1170, 540, 1170, 2340)]
    [InlineData(400, 2000, 400, 889, 2400)]
    public void ThePictureIsAlwaysUprightInTheMiddleAndTouchesFollowIt(int width, int height, int pictureWidth, int pictureHeight, float high)
    {
        Screen.Fit(width, height);
        Assert.Equal((pictureWidth, pictureHeight), (Screen.PixelWidth, Screen.PixelHeight));
        Assert.Equal(new Vector2(540, high / 2), Screen.FromWindow(width / 2f, height / 2f), (a, b) => Vector2.Distance(a, b) < 2);
        // Window points count from above, the picture's from below, so its upper left corner is
        // (0, high).
        Assert.Equal(new Vector2(0, high), Screen.FromWindow((width - pictureWidth) / 2f, (height - pictureHeight) / 2f), (a, b) => Vector2.Distance(a, b) < 2);
        // Minimised.
        Screen.Fit(0, 0);
        Assert.Equal(pictureWidth, Screen.PixelWidth);
    }

    /// <summary>
    /// A size that fits is kept. Otherwise nine tenths of the monitor are the limit and the shape
    /// stays: 728 * .9 = 655.2, and 655.2 * 540 / 1200 = 294.8, cut to 294.
    /// </summary>
    [Theory]
    [InlineData(null, 1920, 1000, 506, 900)]
    [InlineData("540x1200", 1920, 1200, 540, 1200)]
    [InlineData("540x1200", 1366, 728, 294, 655)]
    [InlineData("1920x1080", 1366, 728, 1164, 655)]
    public void AMonitorHoldsTheWholeWindow(string? asked, int wide, int high, int width, int height)
    {
        (int, int)? size = asked?.Split('x') is [var w, var h] ? (int.Parse(w), int.Parse(h)) : null;
        Assert.Equal((width, height), HostWindow.Hold(size, (wide, high)));
    }

    /// <summary>A picture that comes a little early or late must not bring two updates at once and then none.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(59.94)]
    [InlineData(60.1)]
    public void EachPictureOfAMonitorNear60GetsOneUpdate(double rate)
    {
        var (pace, random) = (new Pace(), new Random(1));
        double late = 0;
        for (int i = 0; i < 100_000; i++)
        {
            double nextLate = random.NextDouble() * .4 / 60;
            // The wait is one picture plus its own delay less the one before. At 60.1 pictures a
            // second, plain counting would leave about 166 of the 100,000 without an update, so
            // Pace has to follow the monitor.
            Assert.Equal(1, pace.Steps(1 / rate + nextLate - late));
            late = nextLate;
        }
    }

    [Theory]
    [InlineData(30)]
    [InlineData(75)]
    [InlineData(144)]
    [InlineData(1000)]
    public void OtherMonitorsGet60UpdatesASecondToo(double rate)
    {
        var pace = new Pace();
        int steps = 0;
        for (int i = 0; i < rate * 100; i++) steps += pace.Steps(1 / rate);
        // 100 seconds should give 6000. A gap of a whole hour is not made up for: at most five
        // updates follow it.
        Assert.InRange(steps, 5980, 6020);
        Assert.InRange(pace.Steps(3600), 1, 5);
    }
}
