namespace Brimwold.Engine;

static class Sounds
{
    public static void Step() { }
    public static void Clear() { }
}
