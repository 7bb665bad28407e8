/*
 * Builds the world of drops with its systems, listed so that SItemFly marks a drop, SDestroyItem
 * queues it and SItemCollect lets it act.
 */
namespace Brimwold;

/// <summary>Where drops lie and fly.</summary>
public static class ItemWorld
{
    static readonly LazyWorld Lazy = new("ItemWorld", static world =>
    [
        new SItemThrow(world), new SItemBezier(world), new SItemFly(world), new SDestroyItem(world), new SItemGuide(world), new SItemWait(world), new SItemCollect(world),
    ]);

    public static EntityWorld World => Lazy.World;

    public static void Clear() => Lazy.Clear();
}
