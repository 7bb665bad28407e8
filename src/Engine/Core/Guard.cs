namespace Brimwold.Engine;

/// <summary>Calls into foreign code: what it throws is logged, and the frame goes on.</summary>
static class Guard
{
    public static void Call<T>(T target, Action<T> action)
    {
        try { action(target); }
        catch (Exception e) { Log.Exception(e, target?.ToString()); }
    }

    public static void Call(Action action)
    {
        try { action(); }
        catch (Exception e) { Log.Exception(e, action.Method.DeclaringType?.Name); }
    }
}
