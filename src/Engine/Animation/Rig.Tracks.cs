namespace Brimwold.Engine;

/// <summary>What plays. Three tracks at once; where two move the same, the higher one wins.</summary>
public sealed partial class Rig
{
    readonly RigEntry?[] _tracks = new RigEntry?[3];
    bool _ledByCode;

    /// <summary>An event of any animation.</summary>
    public event Action<RigEntry, string>? Happened;

    public bool Has(string animation) => Load()?.Clips.Find(animation) != null;

    /// <summary>Its seconds; 0 when there is none.</summary>
    public float Length(string animation) => Load()?.Clips.Find(animation)?.Length ?? 0;

    /// <summary>What plays on a track, or stands there at its end.</summary>
    public RigEntry? Playing(int track = 0) => _tracks[track];

    /// <summary>Plays an animation now, in place of what is on the track. Null, and nothing changes, when the figure has none of that name.</summary>
    /// <param name="loop">Unless given, the animation itself knows.</param>
    public RigEntry? Play(string animation, bool? loop = null, int track = 0)
    {
        _ledByCode = true;
        return Begin(animation, loop, track);
    }

    /// <summary>Plays an animation behind all that is on the track.</summary>
    /// <param name="delay">Seconds after the start of the one before; 0 = when that has run to its end.</param>
    public RigEntry? Queue(string animation, bool? loop = null, float delay = 0, int track = 0)
    {
        var last = _tracks[track];
        if (last == null) return Play(animation, loop, track);
        if (Make(animation, loop) is not { } entry) return null;
        while (last.Next != null) last = last.Next;
        (last.Next, last.NextDelay) = (entry, Math.Max(delay, 0));
        return entry;
    }

    /// <summary>Stops a track. The pose stays until something else plays.</summary>
    public void Clear(int track) => _tracks[track] = null;

    public void Clear() => Array.Clear(_tracks);

    /// <summary>Back to how the figure was drawn.</summary>
    public void SetupPose()
    {
        _pose?.Rest();
        _posed = false;
    }

    /// <summary>As if it had just been made: nothing plays, nobody listens.</summary>
    public void Reset()
    {
        Clear();
        SetupPose();
        Happened = null;
        _ledByCode = false;
    }

    ref int IAnimated.Slot => ref _slot;
    int _slot = -1;

    void IAnimated.Advance()
    {
        float delta = Animators.Delta(Unscaled ?? !InBattle) * Speed;
        for (int i = 0; i < _tracks.Length && IsOn; i++)
            if (_tracks[i] is { } entry) Advance(i, entry, delta * entry.Speed);
    }

    void Advance(int track, RigEntry entry, float delta)
    {
        if (entry.Head.IsOver && entry.Next == null) return;
        _posed = false;
        entry.Played += delta;
        entry.Head.Run(delta);
        bool ended = entry.Head.IsOver;
        while (entry.Head.Next(out var name))
        {
            ended |= name == null;
            entry.Tell(name);
            if (name != null) Happened?.Invoke(entry, name);
            if (_tracks[track] != entry || !IsOn) return;
        }
        if (entry.Next is { } next && (entry.NextDelay > 0 ? entry.Played >= entry.NextDelay : ended)) _tracks[track] = next;
        else if (entry.Clip.Adds && ended) _tracks[track] = null;
    }

    RigEntry? Begin(string animation, bool? loop, int track)
    {
        if (Make(animation, loop) is not { } entry) return null;
        _posed = false;
        return _tracks[track] = entry;
    }

    RigEntry? Make(string animation, bool? loop) =>
        Load()?.Clips.Find(animation) is { } clip ? new RigEntry(clip, loop ?? clip.Loops) : null;
}
