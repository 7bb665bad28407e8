namespace Brimwold.Engine;

/// <summary>
/// Receivers that may come and go while they are called: who is removed is not reached any more, who is added has his turn
/// the next time. A receiver that throws is logged, the others still run.
/// </summary>
public sealed class LiveList
{
    readonly List<Action?> _all = [];
    int _walks;
    bool _gaps;

    public void Add(Action? receiver)
    {
        if (receiver != null) _all.Add(receiver);
    }

    public void Remove(Action? receiver)
    {
        int i = receiver == null ? -1 : _all.LastIndexOf(receiver);
        if (i < 0) return;
        if (_walks == 0) _all.RemoveAt(i);
        else { _all[i] = null; _gaps = true; }
    }

    public void Call()
    {
        _walks++;
        for (int i = 0, n = _all.Count; i < n; i++)
            if (_all[i] is { } receiver) Guard.Call(receiver);
        if (--_walks > 0 || !_gaps) return;
        _gaps = false;
        _all.RemoveAll(static r => r == null);
    }

    public void Clear()
    {
        if (_walks == 0) _all.Clear();
        else { for (int i = 0; i < _all.Count; i++) _all[i] = null; _gaps = true; }
    }
}
