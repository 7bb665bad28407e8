/*
 * Runs its parts on one common time line. Adding a part joins it to this sequence and files it by
 * start time; from then on only Play and Restore move it, by seeking or rewinding it to its own
 * local time. Play compares each moment with the last one to tell forth from back.
 */
namespace Brimwold.Engine;

/// <summary>
/// Tweens, waits and calls, one after the other or side by side: <c>Sequence.Of(this).Append(node.MoveTo(…)).Wait(.2f).Call(Close)</c>.
/// </summary>
public sealed class Sequence : Motion
{
    // By the time at which they start.
    readonly List<Motion> _parts = [];
    float _length, _last, _moment;

    Sequence(object? target) : base(target) { }

    /// <param name="target">Whom it belongs to, see <see cref="MotionSettings.WithTarget"/>.</param>
    public static Sequence Of(object? target = null) => new(target);

    /// <summary>Behind all others.</summary>
    public Sequence Append(Motion part) => Insert(_length, part);

    /// <summary>Starts together with what was added last.</summary>
    public Sequence Join(Motion part) => Insert(_last, part);

    public Sequence Insert(float time, Motion part)
    {
        part.Join(this, time);
        int i = _parts.Count;
        while (i > 0 && _parts[i - 1].At > time) i--;
        _parts.Insert(i, part);
        _last = time;
        // Total is taken now, so passes given to the part later do not lengthen the sequence.
        _length = Math.Max(_length, time + (float)part.Total);
        return this;
    }

    public Sequence Wait(float seconds)
    {
        // After one second, Wait(.5f) lets Join start at 1 and Append at 1.5.
        _last = _length;
        _length += seconds;
        return this;
    }

    public Sequence Call(Action action) => Append(new CallPart(action));

    public Sequence CallAt(float time, Action action) => Insert(time, new CallPart(action));

    internal override float Length => _length;

    internal override void Kill(Predicate<Motion> match)
    {
        base.Kill(match);
        foreach (var part in _parts) part.Kill(match);
    }

    private protected override void Play(float moment)
    {
        bool back = moment < _moment;
        _moment = moment;
        if (back)
        {
            // Latest first, so that where parts change the same value, the earliest has the last
            // word. Rewound calls can come again on the next way forth.
            for (int i = _parts.Count - 1; i >= 0 && !IsOver; i--)
                if (_parts[i].At < moment) _parts[i].Seek(moment - _parts[i].At);
                else _parts[i].Rewind();
        }
        else
        {
            for (int i = 0; i < _parts.Count && !IsOver && _parts[i].At <= moment; i++) _parts[i].Seek(moment - _parts[i].At);
        }
    }

    private protected override void Restore()
    {
        for (int i = _parts.Count - 1; i >= 0; i--) _parts[i].Rewind();
        // Otherwise the next pass would look like a step back.
        _moment = 0;
    }

    sealed class CallPart(Action action) : Motion(null)
    {
        /// <summary>
        /// With no length it is at its end after one Play, and further seeks do nothing until
        /// Rewind.
        /// </summary>
        internal override float Length => 0;
        private protected override void Play(float moment) => Guard.Call(action);
        private protected override void Restore() { }
    }
}
