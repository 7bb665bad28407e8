namespace Brimwold.Engine;

/// <summary>
/// Things that are called one after the other, in the order in which they came, and may come and go meanwhile. Each keeps its own
/// place in the list, -1 outside, so that leaving costs nothing.
/// </summary>
sealed class CallList<T>(CallList<T>.PlaceOf place, Action<T> call) where T : class
{
    public delegate ref int PlaceOf(T thing);

    readonly List<T?> _all = [];
    bool _gaps;

    public void Add(T thing)
    {
        if (place(thing) >= 0) return;
        place(thing) = _all.Count;
        _all.Add(thing);
    }

    public void Remove(T thing)
    {
        ref int i = ref place(thing);
        if (i < 0) return;
        _all[i] = null;
        i = -1;
        _gaps = true;
    }

    public void Call()
    {
        // What is added on the way has its turn the next time.
        for (int i = 0, n = _all.Count; i < n; i++)
            if (_all[i] is { } thing) call(thing);
        if (_gaps) Close();
    }

    public void Clear()
    {
        foreach (var thing in _all)
            if (thing != null) place(thing) = -1;
        _all.Clear();
    }

    void Close()
    {
        _gaps = false;
        int to = 0;
        for (int i = 0; i < _all.Count; i++)
        {
            if (_all[i] is not { } thing) continue;
            place(thing) = to;
            _all[to++] = thing;
        }
        _all.RemoveRange(to, _all.Count - to);
    }
}
