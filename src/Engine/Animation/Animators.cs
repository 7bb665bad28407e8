namespace Brimwold.Engine;

static class Animators
{
    public static void Step() { }
    public static void Clear() { }
}
