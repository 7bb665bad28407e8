namespace Brimwold;

/// <summary>Timers of the platform's services: each has a number and fires so many times. Game code takes <see cref="Timers"/>.</summary>
public sealed class SdkRelayTimer : CInstance<SdkRelayTimer>
{
    readonly Dictionary<int, Timer> _timers = [];
    int _last;

    public SdkRelayTimer() => App.Update += () => Loop(Time.Delta);

    /// <param name="action">Gets 1, 2, 3 …; 0 when it fires at once, which counts as the first time.</param>
    /// <returns>The number of the timer; -1 without an action.</returns>
    public int Execute(Action<int>? action, float interval, int count, bool executeNow = false, float timeScale = 1)
    {
        if (action == null)
        {
            SdkRelayLog.LogWarning("executing null action with SdkRelayTimer!");
            return -1;
        }
        int id = ++_last;
        var timer = _timers[id] = new(action, interval, count) { Scale = timeScale };
        if (executeNow)
        {
            Fire(timer);
            if (++timer.Fired >= count) Cancel(id);
        }
        return id;
    }

    public void Cancel(int id) => _timers.Remove(id);

    /// <param name="timeScale">0 holds it.</param>
    public void SetTimeScale(int id, float timeScale)
    {
        if (_timers.TryGetValue(id, out var timer)) timer.Scale = timeScale;
    }

    public void Clear() => _timers.Clear();

    void Loop(float delta)
    {
        if (_timers.Count == 0) return;
        foreach (var (id, timer) in _timers.ToArray())
        {
            // Another one has cancelled it in this frame.
            if (!_timers.ContainsKey(id)) continue;
            if (timer.Passed >= timer.Interval)
            {
                (timer.Passed, timer.Fired) = (0, timer.Fired + 1);
                if (timer.Fired >= timer.Count) Cancel(id);
                if (timer.Fired <= timer.Count) Fire(timer);
            }
            timer.Passed += timer.Scale * delta;
        }
    }

    static void Fire(Timer timer) => Guard.Call(() => timer.Action(timer.Fired));

    sealed class Timer(Action<int> action, float interval, int count)
    {
        public readonly Action<int> Action = action;
        public readonly float Interval = interval;
        public readonly int Count = count;
        public float Scale, Passed;
        public int Fired;
    }
}
