namespace Brimwold.Engine;

/// <summary>Calls that come later. A time of 0 means the next update.</summary>
public static class Timers
{
    internal static void Step() { }
    internal static void Clear() { }
}
