namespace Brimwold.Engine;

/// <summary>The nodes without a parent, and what waits for the end of the frame to be destroyed.</summary>
public static class Scene
{
    static readonly List<Node> RootList = [];
    static readonly List<ILifetime> Doomed = [];

    public static IReadOnlyList<Node> Roots => RootList;

    /// <summary>All components of a type on active nodes, or on all, in the order of the tree.</summary>
    public static List<T> All<T>(bool inactive = false) where T : class
    {
        var all = new List<T>();
        foreach (var root in RootList) root.AllBelow(all, inactive);
        return all;
    }

    /// <summary>Leaves the scene: destroys all roots but those marked as persistent.</summary>
    public static void Change()
    {
        foreach (var root in RootList.ToArray())
            if (!root.Persistent) root.DestroyNow();
    }

    internal static void AddRoot(Node node) => RootList.Add(node);
    internal static void RemoveRoot(Node node) => RootList.Remove(node);
    internal static void DestroyLater(ILifetime thing) => Doomed.Add(thing);

    internal static void DestroyDoomed()
    {
        // Destroy callbacks may condemn more: that goes in the same frame.
        for (int i = 0; i < Doomed.Count; i++)
            if (Doomed[i] is Node node) node.DestroyNow();
            else ((Component)Doomed[i]).DestroyNow();
        Doomed.Clear();
    }

    internal static void Clear()
    {
        // What destroy callbacks make goes too; those that make one another without end are left to be forgotten.
        for (int round = 0; RootList.Count > 0 && round < 10; round++)
            foreach (var root in RootList.ToArray()) root.DestroyNow();
        RootList.Clear();
        Doomed.Clear();
    }
}
