namespace Brimwold.Game.Tests;

/// <summary>The real time, but always on a Monday: some offers are not there on other days.</summary>
sealed class MondayClock : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => System.GetUtcNow().AddDays(-(((int)System.GetLocalNow().DayOfWeek + 6) % 7));
}
