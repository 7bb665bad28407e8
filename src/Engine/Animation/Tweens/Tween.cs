namespace Brimwold.Engine;

/// <summary>Changes one value over time, from what it is when the tween starts. Nodes and controls offer most of them: <c>node.MoveTo(…)</c>.</summary>
public abstract class Tween : Motion
{
    /// <summary><see cref="Engine.Ease.QuadOut"/> unless something else is said.</summary>
    public Tween Ease(Func<float, float> ease)
    {
        Spread = ease;
        return this;
    }

    /// <summary>The curve tells the part of the change for the times 0 to 1.</summary>
    public Tween Ease(Curve curve) => Ease(curve.At);

    public static Tween Float(Func<float> get, Action<float> set, float to, float seconds) =>
        new Tween<Action<float>, float>(set, _ => get(), static (set, v) => set(v), to, seconds, float.Lerp);

    public static Tween Int(Func<int> get, Action<int> set, int to, float seconds) =>
        new Tween<Action<int>, int>(set, _ => get(), static (set, v) => set(v), to, seconds, static (a, b, t) => (int)Math.Round(a + ((double)b - a) * t));

    private protected Tween(object? target) : base(target) { }

    private protected Func<float, float> Spread { get; private set; } = Engine.Ease.QuadOut;
}

/// <param name="subject">What is changed. The tween belongs to it unless it is told otherwise, and ends when it is destroyed.</param>
sealed class Tween<TSubject, TValue>(
    TSubject subject, Func<TSubject, TValue> get, Action<TSubject, TValue> set, TValue to, float seconds, Func<TValue, TValue, float, TValue> blend)
    : Tween(subject as ILifetime)
    where TSubject : class
{
    TValue _from = default!;
    bool _begun;

    internal override float Length => seconds;

    private protected override bool IsGone => base.IsGone || subject is ILifetime { IsDestroyed: true };

    private protected override void Play(float moment)
    {
        try
        {
            // The value may change until the tween begins, above all by what stands before it in a sequence.
            if (!_begun) _from = get(subject);
            _begun = true;
            set(subject, blend(_from, to, Spread(seconds > 0 ? Math.Min(moment / seconds, 1) : 1)));
        }
        catch (Exception e) { Fail(e); }
    }

    private protected override void Restore()
    {
        if (!_begun || IsGone) return;
        try { set(subject, _from); }
        catch (Exception e) { Fail(e); }
    }

    void Fail(Exception e)
    {
        Log.Exception(e, "tween");
        Kill();
    }
}
