namespace Brimwold.Engine;

/// <summary>
/// Walks through a clip. Give it time with <see cref="Run"/>, then ask <see cref="Next"/> until nothing more happens in it:
/// whoever listens may stop or replace the clip in between.
/// </summary>
struct Playhead(Clip clip, bool loops, float from = 0)
{
    readonly bool _loops = loops && clip.Length > 0;
    float _ahead;
    int _event = FirstEvent(clip, from);

    /// <summary>Seconds since the start of the clip, or of this round of it.</summary>
    public float Time { get; private set; } = from;

    /// <summary>It ran to its end and stays there.</summary>
    public bool IsOver { get; private set; } = !loops && from > 0 && from >= clip.Length;

    public void Run(float seconds)
    {
        if (!IsOver) _ahead += Math.Max(seconds, 0);
    }

    /// <summary>Moves on to the next event or end; false when the time is used up. The name of an end is null.</summary>
    public bool Next(out string? name)
    {
        name = null;
        if (IsOver) return false;
        float reach = Time + _ahead;
        if (_event < clip.Events.Count && Math.Min(clip.Events[_event].Time, clip.Length) is var due && due <= reach)
        {
            _ahead = reach - Math.Max(due, Time);
            Time = Math.Max(due, Time);
            name = clip.Events[_event++].Name;
            return true;
        }
        if (reach < clip.Length)
        {
            Time = reach;
            _ahead = 0;
            return false;
        }
        IsOver = !_loops;
        _ahead = _loops ? reach - clip.Length : 0;
        Time = _loops ? 0 : clip.Length;
        _event = 0;
        return true;
    }

    /// <summary>A clip that begins in its middle skips what lies before.</summary>
    static int FirstEvent(Clip clip, float from)
    {
        int i = 0;
        while (i < clip.Events.Count && clip.Events[i].Time < from) i++;
        return i;
    }
}
