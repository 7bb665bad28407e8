namespace Brimwold.Engine;

/// <summary>The program's small settings by key, one store for the whole process.</summary>
public static class Prefs
{
    internal static void Open(string? folder) { }
    internal static void Step() { }
    internal static void Close() { }
}
