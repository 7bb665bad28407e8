/*
 * Add collects boxes in a set, so one added ten times before a Run is laid out once. Everything
 * goes down from the scene roots and invalidates the topmost box of each branch.
 */
namespace Brimwold.Engine;

/// <summary>Lays out once a frame what has changed.</summary>
static class Layout
{
    static readonly HashSet<Box> Waiting = [];
    static readonly List<Box> Turn = [];

    public static void Add(Box root) => Waiting.Add(root);

    /// <summary>The screen has another size.</summary>
    public static void Everything()
    {
        foreach (var root in Scene.Roots) Find(root);

        static void Find(Node node)
        {
            if (node.Box is { } box) box.Invalidate();
            else
                foreach (var child in node.ChildSpan) Find(child);
        }
    }

    public static void Run()
    {
        if (Waiting.Count == 0) return;
        // Emptied before the calls, so what a layout adds waits for the next Run.
        Turn.AddRange(Waiting);
        Waiting.Clear();
        foreach (var root in Turn)
            if (root is { IsDestroyed: false, Node: { ActiveInTree: true, Parent: var parent } } && parent?.Box == null) Guard.Call(root, static r => r.LayOut());
        Turn.Clear();
    }

    public static void Clear() => Waiting.Clear();
}
