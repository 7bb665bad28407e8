namespace Brimwold.Engine;

/// <summary>
/// What runs for a time and then ends: a <see cref="Tween"/> or a <see cref="Sequence"/>. Each one is used once, so a handle
/// that is kept beyond the end does no harm.
/// </summary>
public abstract class Motion
{
    internal const int Endless = int.MaxValue;
    const double NotBegun = -1;

    double _time = NotBegun;
    int _pass;
    bool _over;
    Sequence? _owner;

    private protected Motion(object? target)
    {
        Target = target;
        Tweens.Add(this);
    }

    /// <summary>It reached its end, was killed, or what it belongs to is destroyed.</summary>
    public bool IsOver => _over || _owner is { IsOver: true };

    /// <summary>Ends it where it stands; none of its callbacks comes any more.</summary>
    public void Kill() => _over = true;

    /// <summary>Jumps to the end; what should still happen on the way happens now. An endless one ends with the pass that it is in.</summary>
    public void Complete()
    {
        if (IsOver || IsPart) return;
        if (Passes == Endless) Passes = _pass + 1;
        Seek(Total);
    }

    internal object? Target { get; set; }
    internal string? Id { get; set; }
    internal bool IsUnscaled { get; set; }
    internal int Passes { get; set; } = 1;
    internal bool Swings { get; set; }
    internal Action? Stepped { get; set; }
    internal Action? Completed { get; set; }

    /// <summary>Part of a sequence, which then decides when it runs.</summary>
    internal bool IsPart => _owner != null;

    /// <summary>Where it starts in its sequence.</summary>
    internal float At { get; private set; }

    /// <summary>Seconds that one pass takes.</summary>
    internal abstract float Length { get; }

    internal double Total => Passes == Endless ? double.PositiveInfinity : PassLength * Passes;

    // When there are more to come, a pass takes at least one step, so that an empty one does not run for ever within it.
    double PassLength => Passes == 1 ? Length : Math.Max(Length, Time.Step);

    internal void Join(Sequence owner, float at) => (_owner, At) = (owner, at);

    internal virtual void Kill(Predicate<Motion> match)
    {
        if (match(this)) Kill();
    }

    internal void Step()
    {
        float delta = Animators.Delta(IsUnscaled);
        if (delta > 0 && !IsPart) Seek(Math.Max(_time, 0) + delta);
    }

    /// <summary>Goes on, or back, to a time since its start.</summary>
    internal void Seek(double time)
    {
        if (IsGone) Kill();
        if (IsOver || time >= Total && _time >= Total) return;
        time = Math.Min(time, Total);

        double length = PassLength;
        int pass = length > 0 ? (int)Math.Min(time / length, Passes - 1) : 0;
        for (; _pass < pass; _pass++)
        {
            PlayPass(length);
            if (IsOver) return;
            if (!Swings) Restore();
        }
        (_pass, _time) = (pass, time);
        PlayPass(time - pass * length);

        if (!IsOver && Stepped != null) Guard.Call(Stepped);
        if (IsOver || time < Total) return;
        _over = !IsPart;
        if (Completed != null) Guard.Call(Completed);
    }

    /// <summary>Back to before its start, without any callback.</summary>
    internal void Rewind()
    {
        if (_time == NotBegun) return;
        Restore();
        (_pass, _time) = (0, NotBegun);
    }

    /// <summary>Something that it needs is destroyed.</summary>
    private protected virtual bool IsGone => Target is ILifetime { IsDestroyed: true };

    /// <summary>Brings about the state of a moment of the pass.</summary>
    private protected abstract void Play(float moment);

    /// <summary>Brings back the state from before the first pass.</summary>
    private protected abstract void Restore();

    void PlayPass(double moment) => Play((float)(Swings && _pass % 2 == 1 ? PassLength - moment : moment));
}

/// <summary>What tweens and sequences can be told before they start.</summary>
public static class MotionSettings
{
    /// <summary>For <see cref="Tweens.Kill(string)"/>.</summary>
    public static T WithId<T>(this T motion, string id) where T : Motion
    {
        motion.Id = id;
        return motion;
    }

    /// <summary>Whom it belongs to: it ends when that is destroyed, or by <see cref="Tweens.Kill(object)"/>.</summary>
    public static T WithTarget<T>(this T motion, object target) where T : Motion
    {
        motion.Target = target;
        return motion;
    }

    /// <summary>Goes on while the game is paused. Parts of a sequence follow the sequence.</summary>
    public static T Unscaled<T>(this T motion, bool unscaled = true) where T : Motion
    {
        motion.IsUnscaled = unscaled;
        return motion;
    }

    /// <summary>Several passes, without end if no number is given.</summary>
    /// <param name="swing">Every second pass runs back; calls of a sequence come on the way forth only.</param>
    public static T Loop<T>(this T motion, int passes = Motion.Endless, bool swing = false) where T : Motion
    {
        (motion.Passes, motion.Swings) = (Math.Max(passes, 1), swing);
        return motion;
    }

    /// <summary>Called after every step.</summary>
    public static T OnStep<T>(this T motion, Action action) where T : Motion
    {
        motion.Stepped += action;
        return motion;
    }

    /// <summary>Called at the end, if it gets there.</summary>
    public static T OnComplete<T>(this T motion, Action action) where T : Motion
    {
        motion.Completed += action;
        return motion;
    }
}
