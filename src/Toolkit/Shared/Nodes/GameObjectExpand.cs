/*
 * Finds or adds components on nodes, and sets layers on one node, its active branches or a group.
 */
namespace Brimwold;

public static class GameObjectExpand
{
    public static T GetOrAddComponent<T>(this Node obj) where T : Component, new() => obj.GetOrAdd<T>();

    /// <param name="withChildren">Also of what is active below it.</param>
    public static void SetLayer(this Node obj, int layer, bool withChildren = false)
    {
        obj.Layer = layer;
        if (!withChildren) return;
        // An inactive child ends the walk: everything below it keeps its layer, too.
        foreach (var child in obj.Children)
            if (child.Active) child.SetLayer(layer, true);
    }

    public static void SetLayer(this IEnumerable<Node?> objects, int layer)
    {
        foreach (var obj in objects)
            if (obj.Alive()) obj.Layer = layer;
    }
}
