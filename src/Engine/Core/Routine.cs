namespace Brimwold.Engine;

/// <summary>What a routine waits for. <c>yield return default</c> waits for the next frame.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, EndOfFrame, FixedStep, Seconds, RealSeconds, Condition, Routine }

    internal readonly Kind What;
    internal readonly float Length;
    internal readonly object? Object;

    Wait(Kind what, float length = 0, object? o = null) => (What, Length, Object) = (what, length, o);

    /// <summary>Until the routines' turn in the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Until this frame is laid out and drawn.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    public static Wait FixedStep => new(Kind.FixedStep);

    /// <summary>Scaled seconds: stands still while the game is paused.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);

    /// <summary>Seconds that go on while the game is paused.</summary>
    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, seconds);

    /// <summary>Asked once a frame, first in the next one.</summary>
    public static Wait Until(Func<bool> condition) => new(Kind.Condition, 0, condition);

    /// <summary>Until the other routine has run to its end; one that was stopped never reports it.</summary>
    public static Wait For(Routine other) => new(Kind.Routine, 0, other);
}

/// <summary>A running routine.</summary>
public sealed class Routine
{
    internal readonly Component Host;
    readonly IEnumerator<Wait> _steps;
    Wait _wait;
    double _due;
    int _since;
    bool _running;

    internal Routine(Component host, IEnumerator<Wait> steps) => (Host, _steps) = (host, steps);

    /// <summary>It will not run any more, for whatever reason.</summary>
    public bool IsOver { get; private set; }

    /// <summary>It ran to its end.</summary>
    public bool IsCompleted { get; private set; }

    public void Stop()
    {
        if (IsOver) return;
        IsOver = true;
        // A routine that stops itself is inside its own step: its last blocks run when that step returns.
        if (!_running) Close();
    }

    /// <summary>Goes on if what it waits for has come.</summary>
    internal void Try(Wait.Kind phase)
    {
        if (IsOver || _running || !Ready(phase)) return;
        Run();
    }

    internal void Run()
    {
        _running = true;
        try
        {
            if (_steps.MoveNext())
            {
                _wait = _steps.Current;
                _since = Time.Frame;
                _due = _wait.What == Wait.Kind.RealSeconds ? Time.UnscaledNowExact + _wait.Length : Time.NowExact + _wait.Length;
            }
            else if (!IsOver) IsOver = IsCompleted = true;
        }
        catch (Exception e)
        {
            Log.Exception(e, Host.GetType().Name);
            IsOver = true;
        }
        finally { _running = false; }
        if (IsOver) Close();
    }

    bool Ready(Wait.Kind phase) => _wait.What switch
    {
        Wait.Kind.EndOfFrame or Wait.Kind.FixedStep => phase == _wait.What,
        _ when phase != Wait.Kind.Frame || _since == Time.Frame => false,
        Wait.Kind.Seconds => Time.NowExact >= _due - 1e-6 && Time.Delta > 0,
        Wait.Kind.RealSeconds => Time.UnscaledNowExact >= _due - 1e-6,
        Wait.Kind.Condition => Ask((Func<bool>)_wait.Object!),
        Wait.Kind.Routine => ((Routine)_wait.Object!).IsCompleted,
        _ => true,
    };

    bool Ask(Func<bool> condition)
    {
        try { return condition(); }
        catch (Exception e)
        {
            Log.Exception(e, Host.GetType().Name);
            Stop();
            return false;
        }
    }

    void Close()
    {
        try { _steps.Dispose(); }
        catch (Exception e) { Log.Exception(e, Host.GetType().Name); }
    }
}

/// <summary>All running routines, in the order in which they were started.</summary>
static class Routines
{
    static readonly List<Routine> All = [];
    static int _walks;

    public static Routine Start(Component host, IEnumerator<Wait> steps)
    {
        var routine = new Routine(host, steps);
        if (!host.Alive() || !host.Node.ActiveInTree)
        {
            Log.Error($"{host.GetType().Name}: a routine cannot start on an inactive or destroyed object");
            routine.Stop();
            return routine;
        }
        All.Add(routine);
        routine.Run();
        return routine;
    }

    public static void StopAll(Component host)
    {
        for (int i = 0; i < All.Count; i++)
            if (All[i].Host == host) All[i].Stop();
    }

    /// <summary>A node went inactive: everything that its components host ends.</summary>
    public static void StopAll(Node node)
    {
        for (int i = 0; i < All.Count; i++)
            if (All[i].Host.Node == node) All[i].Stop();
    }

    public static void Step(Wait.Kind phase)
    {
        _walks++;
        for (int i = 0, n = All.Count; i < n; i++) All[i].Try(phase);
        if (--_walks == 0) All.RemoveAll(static r => r.IsOver);
    }

    public static void Clear()
    {
        foreach (var routine in All.ToArray()) routine.Stop();
        All.Clear();
    }
}
