namespace Brimwold.Engine;

/// <summary>An animation on a track of a <see cref="Rig"/>. Once another one has taken its place it tells nothing any more.</summary>
public sealed class RigEntry
{
    internal readonly Clip Clip;
    internal Playhead Head;

    /// <summary>What follows, and how long after the start of this one; 0 = when it has run to its end.</summary>
    internal RigEntry? Next;
    internal float NextDelay;

    /// <summary>Since the start, all rounds together.</summary>
    internal float Played;

    internal RigEntry(Clip clip, bool loops) => (Clip, Head) = (clip, new Playhead(clip, loops));

    public string Name => Clip.Name;
    public float Speed { get; set; } = 1;

    /// <summary>An event of the animation, by its name.</summary>
    public event Action<string>? Happened;

    /// <summary>It ran to its end; of a loop, each time.</summary>
    public event Action? Ended;

    internal void Tell(string? happened)
    {
        if (happened != null) Happened?.Invoke(happened);
        else Ended?.Invoke();
    }
}
