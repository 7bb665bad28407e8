namespace Brimwold.Game.Tests;

/// <summary>Stands still on a Monday: some offers are not there on other days.</summary>
sealed class MondayClock : TimeProvider
{
    readonly DateTimeOffset _now = System.GetUtcNow().AddDays(-(((int)System.GetLocalNow().DayOfWeek + 6) % 7));
    public override DateTimeOffset GetUtcNow() => _now;
}
