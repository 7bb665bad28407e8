namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class RelayTimerTests : GameTest
{
    [Fact]
    public void ATimerFiresSoManyTimes()
    {
        List<string> heard = [];
        var timers = SdkRelayTimer.Instance;
        timers.Execute(count => heard.Add($"{count}"), 0, 3);
        timers.Execute(count => heard.Add($"at once {count}"), 0, 1, executeNow: true);
        timers.Cancel(timers.Execute(_ => Assert.Fail("it was cancelled"), 0, 1));
        Assert.Equal(-1, timers.Execute(null, 0, 1));
        Steps(9);
        Assert.Equal(["at once 0", "1", "2", "3"], heard);
    }
}
