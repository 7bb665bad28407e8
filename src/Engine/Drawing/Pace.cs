namespace Brimwold.Engine;

/// <summary>Turns real time into updates of equal length, so steadily that a monitor near 60 pictures a second gets one update for each.</summary>
sealed class Pace
{
    /// <summary>After a halt the game goes on where it was.</summary>
    const int MostSteps = 4;

    // Updates that are late (or, below 0, early), about half a one at most.
    double _due;

    /// <summary>How many updates are due, this long after the last call.</summary>
    public int Steps(double seconds)
    {
        // It is drawn towards 0, or a monitor that is a little off would get two updates in one picture and none in the next now and then.
        _due = Math.Min(_due * .99 + seconds / Time.Step, MostSteps);
        int steps = Math.Max((int)Math.Round(_due), 0);
        _due -= steps;
        return steps;
    }
}
