namespace Brimwold.Engine;

/// <summary>What of a target a clip moves.</summary>
public enum Channel { X, Y, R, Sx, Sy, A }

/// <summary>A named movement: keys for some channels of some targets, and events on the way.</summary>
public sealed class Clip(string name, float length, bool loops, bool adds, Clip.Move[] moves, Clip.Event[] events)
{
    /// <summary>One channel of one target.</summary>
    public readonly record struct Move(int Target, Channel Channel, Curve Curve);

    public readonly record struct Event(float Time, string Name);

    public string Name { get; } = name;

    /// <summary>In seconds.</summary>
    public float Length { get; } = length;
    public bool Loops { get; } = loops;

    /// <summary>Its movements come on top of what plays below it, in place of covering that. It begins and ends at rest.</summary>
    public bool Adds { get; } = adds;
    public IReadOnlyList<Move> Moves => moves;

    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<Event> Events => events;

    /// <summary>Writes the values at a time into a pose; channels without keys keep what stands there.</summary>
    public void Apply(float time, Pose pose)
    {
        foreach (ref readonly var move in moves.AsSpan())
        {
            ref float value = ref pose[move.Target, move.Channel];
            float now = move.Curve.At(time);
            value = !Adds || move.Channel == Channel.A ? now : move.Channel is Channel.Sx or Channel.Sy ? value * now : value + now;
        }
    }
}
