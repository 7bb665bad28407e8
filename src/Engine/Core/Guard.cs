namespace Brimwold.Engine;

/// <summary>Calls into foreign code: what it throws is logged, and the frame goes on.</summary>
public static class Guard
{
    static readonly HashSet<(Type, string)> Told = [];

    public static void Call<T>(T target, Action<T> action)
    {
        try { action(target); }
        catch (Exception e) { Log.Exception(e, target?.ToString()); }
    }

    /// <summary>For what is called each frame: the same fault of the same kind of thing is told once in a run.</summary>
    public static void CallAgain<T>(T target, Action<T> action) where T : notnull
    {
        try { action(target); }
        catch (Exception e)
        {
            if (Told.Add((target.GetType(), $"{e.Message}{e.StackTrace}"))) Log.Exception(e, target.ToString());
        }
    }

    internal static void Clear() => Told.Clear();

    public static void Call(Action action)
    {
        try { action(); }
        catch (Exception e) { Log.Exception(e, action.Method.DeclaringType?.Name); }
    }

    /// <summary>Tells every receiver of an event, whatever the others throw.</summary>
    public static void Tell(Action? receivers)
    {
        foreach (var receiver in Delegate.EnumerateInvocationList(receivers)) Call(receiver);
    }

    public static void Tell<T>(Action<T>? receivers, T value)
    {
        foreach (var receiver in Delegate.EnumerateInvocationList(receivers))
            try { receiver(value); }
            catch (Exception e) { Log.Exception(e, receiver.Method.DeclaringType?.Name); }
    }
}
