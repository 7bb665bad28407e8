using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// Plays a clip. All that it tells goes by its own clock, whether it is heard or not: too many sources, a muted one or a computer
/// without sound change nothing for the game. It goes on while the time scale is 0, and stops with its node.
/// </summary>
public sealed class AudioSource : Component
{
    /// <summary>A sound may begin this late, in seconds, when it had to be decoded first.</summary>
    internal const double Late = .2;

    AudioClip? _take;
    bool _paused;
    // A voice that comes after this moment of the clip comes too late.
    double _latest;

    public float Volume = 1;

    /// <summary>How fast it plays: 2 sounds an octave higher.</summary>
    public float Pitch = 1;

    /// <summary>When too much sounds at once, those with the highest numbers are not heard.</summary>
    public int Priority = 128;
    public bool Loop, Mute;

    /// <summary>What is left of its volume while something else has the word.</summary>
    public float Share = 1;

    /// <summary>Heard from where its node is on the ground. Other sounds are the same everywhere.</summary>
    public bool Spatial;

    /// <summary>A spatial sound has its full volume up to the first distance, falls evenly, and is silent from the second on.</summary>
    public float Near = 4, Far = 40;

    /// <summary>Another clip, or none, ends the one that plays.</summary>
    public AudioClip? Clip
    {
        get;
        set
        {
            if (field == value) return;
            Stop();
            field = value;
        }
    }

    public bool IsPlaying => IsRunning && (Loop || Moment < Take.Length);

    /// <summary>From the beginning, or on from where it was paused.</summary>
    public void Play()
    {
        if (!IsOn || Clip == null) return;
        if (!_paused)
        {
            Stop();
            (_take, Moment) = (Clip.NextTake(), 0);
        }
        _paused = false;
        _latest = Moment + Late;
        Sounds.Add(this);
    }

    /// <summary>From a place in the clip, in seconds.</summary>
    public void PlayFrom(float seconds)
    {
        Stop();
        Play();
        if (IsRunning) _latest = (Moment = seconds) + Late;
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        _paused = true;
        Hush();
    }

    public void Stop()
    {
        if (IsRunning) Hush();
        (_take, _paused) = (null, false);
    }

    /// <summary>The clip that plays, and where in it, in seconds.</summary>
    internal AudioClip Take => _take!;
    internal double Moment { get; private set; }

    /// <summary>The one by which it is heard.</summary>
    internal Voice? Voice
    {
        get;
        set
        {
            field = value;
            _latest = 0;
        }
    }

    /// <summary>What has lost its voice only comes in again if it lasts: the rest of a short sound would startle.</summary>
    internal bool WantsVoice => Voice == null && Gain > 0 && (Loop || Take.IsLong || Moment < _latest) && Take.IsReady;

    internal float Speed => Math.Max(Pitch, .01f);

    /// <summary>How loud it is at the ear, 0 to 1.</summary>
    internal float Gain
    {
        get
        {
            if (Mute || AudioListener.Current == null) return 0;
            float gain = Math.Clamp(Volume * Share, 0, 1);
            return Spatial ? gain * Math.Clamp((Far - Offset.Length()) / Math.Max(Far - Near, .01f), 0, 1) : gain;
        }
    }

    /// <summary>Where between the ears, from -1 to 1: the further away, the further to the side.</summary>
    internal float Side => Spatial ? Offset.X / (Offset.Length() + Far / 2) : 0;

    Vector2 Offset => AudioListener.Current is { } ear ? Node.Ground - ear.Node.Ground : default;

    /// <summary>Lets the clock run on; false at the end.</summary>
    internal bool Advance(float seconds)
    {
        Moment += seconds * Speed;
        if (Loop) Moment %= Take.Length;
        if (IsPlaying) return true;
        Voice?.Leave();
        // A short sound may be over before it has been decoded for the first time.
        if (Moment < _latest) return true;
        _take = null;
        return false;
    }

    protected override void OnDisable() => Stop();

    bool IsRunning => _take != null && !_paused;

    void Hush()
    {
        Sounds.Remove(this);
        Voice?.Stop();
    }
}
