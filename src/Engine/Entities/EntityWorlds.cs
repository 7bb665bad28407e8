/*
 * Steps the worlds in the order of their creation; each enters itself when constructed.
 */
namespace Brimwold.Engine;

static class EntityWorlds
{
    static readonly List<EntityWorld> All = [];

    public static void Add(EntityWorld world) => All.Add(world);

    public static void Step(float seconds)
    {
        // A system may make another world.
        for (int i = 0; i < All.Count; i++) All[i].Step(seconds);
        // Only after the loop, so that a world closed during it shifts no index.
        All.RemoveAll(static world => world.IsClosed);
    }

    public static void Clear() => All.Clear();
}
