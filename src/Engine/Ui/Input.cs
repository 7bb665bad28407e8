namespace Brimwold.Engine;

public static partial class Input
{
    internal static void Step() { }
    internal static void Clear() { }
}
