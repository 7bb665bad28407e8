namespace Brimwold.Engine;

static class EntityWorlds
{
    public static void Step(float seconds) { }
    public static void Clear() { }
}
