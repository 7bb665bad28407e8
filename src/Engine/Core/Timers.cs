namespace Brimwold.Engine;

/// <summary>A call that comes later, once or again and again.</summary>
public sealed class TimedCall
{
    readonly Action _action;
    readonly float _interval;
    readonly bool _repeats, _unscaled;
    readonly int _since = Time.Frame;
    double _due;

    internal TimedCall(float seconds, Action action, bool repeats, bool unscaled)
    {
        (_action, _interval, _repeats, _unscaled) = (action, seconds, repeats, unscaled);
        _due = Clock + seconds;
    }

    /// <summary>It will not come any more: it was cancelled, or came once and for all.</summary>
    public bool IsOver { get; private set; }

    public void Cancel() => IsOver = true;

    internal void Step()
    {
        bool stands = !_unscaled && Time.Delta == 0;
        if (IsOver || stands || _since == Time.Frame || Clock < _due - Time.Tolerance) return;
        // After a long halt it comes once, not once for every time it missed.
        if (_repeats) _due = Math.Max(_due + _interval, Clock);
        else IsOver = true;
        Guard.Call(_action);
    }

    double Clock => _unscaled ? Time.UnscaledNowExact : Time.NowExact;
}

/// <summary>Calls that come later. Scaled ones stand still while the game is paused; 0 seconds means the next update.</summary>
public static class Timers
{
    static readonly List<TimedCall> All = [];

    public static TimedCall After(float seconds, Action action, bool unscaled = false) => Add(new(seconds, action, repeats: false, unscaled));

    /// <summary>Comes first after one interval.</summary>
    public static TimedCall Every(float seconds, Action action, bool unscaled = false) => Add(new(seconds, action, repeats: true, unscaled));

    static TimedCall Add(TimedCall call)
    {
        All.Add(call);
        return call;
    }

    internal static void Step()
    {
        // Those that a call starts have their turn in the next update.
        for (int i = 0, n = All.Count; i < n; i++) All[i].Step();
        All.RemoveAll(static c => c.IsOver);
    }

    internal static void Clear() => All.Clear();
}
