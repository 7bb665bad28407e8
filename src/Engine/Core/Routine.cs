namespace Brimwold.Engine;

/// <summary>What a routine waits for. <c>yield return default</c> waits for the next frame.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, EndOfFrame, FixedStep, Seconds, RealSeconds, Condition, Pending }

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

    /// <summary>Until the other routine has run to its end (one that was stopped never does), or a call has its answer.</summary>
    public static Wait For(IPending other) => new(Kind.Pending, 0, other);

    /// <summary>Until work in the background is over, however it ended.</summary>
    public static Wait For(Task work) => Until(() => work.IsCompleted);
}

/// <summary>Something that takes its time, for <see cref="Wait.For"/>.</summary>
public interface IPending
{
    bool IsCompleted { get; }
}

/// <summary>A running routine.</summary>
public sealed class Routine : IPending
{
    readonly Component _host;
    readonly IEnumerator<Wait> _steps;
    Wait _wait;
    double _due;
    int _since;
    bool _running;

    internal Routine(Component host, IEnumerator<Wait> steps)
    {
        (_host, _steps) = (host, steps);
        host.RunningRoutines++;
    }

    /// <summary>It will not run any more, for whatever reason.</summary>
    public bool IsOver { get; private set; }

    /// <summary>It ran to its end.</summary>
    public bool IsCompleted { get; private set; }

    public void Stop()
    {
        if (IsOver) return;
        IsOver = true;
        _host.RunningRoutines--;
        // A routine that stops itself is inside its own step: its last blocks run when that step returns.
        if (!_running) Close();
    }

    internal bool IsOn(Component host) => _host == host;
    internal bool WaitsFor(Routine other) => !IsOver && _wait.Object == other;

    /// <summary>Goes on if what it waits for has come.</summary>
    internal void Try(Wait.Kind phase)
    {
        if (!IsOver && !_running && IsReady(phase)) Run();
    }

    internal void Run()
    {
        // The condition that it waited for may have stopped it.
        if (IsOver) return;
        _running = true;
        try
        {
            if (_steps.MoveNext()) Begin(_steps.Current);
            else
            {
                IsCompleted = !IsOver;
                Stop();
            }
        }
        catch (Exception e) { Fail(e); }
        _running = false;
        if (IsOver) Close();
        if (IsCompleted) Routines.GoOnAfter(this);
    }

    void Begin(in Wait wait)
    {
        _wait = wait;
        _since = Time.Frame;
        _due = (wait.What == Wait.Kind.RealSeconds ? Time.UnscaledNowExact : Time.NowExact) + wait.Length;
    }

    bool IsReady(Wait.Kind phase) => _wait.What switch
    {
        Wait.Kind.EndOfFrame or Wait.Kind.FixedStep => phase == _wait.What,
        _ when phase != Wait.Kind.Frame || _since == Time.Frame => false,
        Wait.Kind.Seconds => Time.Delta > 0 && Time.NowExact >= _due - Time.Tolerance,
        Wait.Kind.RealSeconds => Time.UnscaledNowExact >= _due - Time.Tolerance,
        Wait.Kind.Condition => Ask((Func<bool>)_wait.Object!),
        Wait.Kind.Pending => ((IPending)_wait.Object!).IsCompleted,
        _ => true,
    };

    bool Ask(Func<bool> condition)
    {
        try { return condition(); }
        catch (Exception e)
        {
            Fail(e);
            return false;
        }
    }

    void Fail(Exception e)
    {
        Log.Exception(e, _host.ToString());
        Stop();
    }

    void Close() => Guard.Call(_steps, static s => s.Dispose());
}

/// <summary>All running routines, in the order in which they were started.</summary>
static class Routines
{
    static readonly List<Routine> All = [];

    public static Routine Start(Component host, IEnumerator<Wait> steps)
    {
        var routine = new Routine(host, steps);
        if (!host.Alive() || host.Node is not { ActiveInTree: true })
        {
            Log.Error($"{host}: a routine cannot start on an inactive or destroyed object");
            routine.Stop();
            return routine;
        }
        All.Add(routine);
        routine.Run();
        return routine;
    }

    public static void StopAll(Component host)
    {
        for (int i = 0; host.RunningRoutines > 0 && i < All.Count; i++)
            if (All[i].IsOn(host)) All[i].Stop();
    }

    /// <summary>Those that wait for a routine go on when it ends, not a frame later.</summary>
    public static void GoOnAfter(Routine ended)
    {
        for (int i = 0, n = All.Count; i < n; i++)
            if (All[i].WaitsFor(ended)) All[i].Run();
    }

    public static void Step(Wait.Kind phase)
    {
        // What starts on the way has had its first step inside that call.
        for (int i = 0, n = All.Count; i < n; i++) All[i].Try(phase);
        All.RemoveAll(static r => r.IsOver);
    }

    public static void Clear()
    {
        for (int i = 0; i < All.Count; i++) All[i].Stop();
        All.Clear();
    }
}
