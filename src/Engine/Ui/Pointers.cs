namespace Brimwold.Engine;

/// <summary>All pointers, and who gets their events.</summary>
static class Pointers
{
    public static bool AnyDown => false;
    public static void Clear() { }
}
