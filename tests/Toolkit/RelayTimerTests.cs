/*
 * Checks the counts that SdkRelayTimer hands to its callbacks and that a cancelled timer stays
 * silent, even when another timer cancels it in the frame in which both are due.
 */
namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class RelayTimerTests : GameTest
{
    [Fact]
    public void ATimerFiresSoManyTimes()
    {
        List<string> heard = [];
        var timers = SdkRelayTimer.Instance;
        int second = 0;
        // The lambda reads second when it runs, during Steps, and by then it holds the number of
        // the timer below.
        timers.Execute(count =>
        {
            heard.Add($"{count}");
            timers.Cancel(second);
        }, 0, 3);
        second = timers.Execute(_ => Assert.Fail("it was cancelled in the same frame"), 0, 1);
        timers.Execute(count => heard.Add($"at once {count}"), 0, 1, executeNow: true);
        timers.Cancel(timers.Execute(_ => Assert.Fail("it was cancelled"), 0, 1));
        Assert.Equal(-1, timers.Execute(null, 0, 1));
        Steps(9);
        Assert.Equal(["at once 0", "1", "2", "3"], heard);
    }
}
