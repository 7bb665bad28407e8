namespace Brimwold.Engine;

/// <summary>
/// Goes through the interface from what lies undermost to what lies on top. Drawing and touching are both such walks, so what
/// is seen above everything else is touched first.
/// </summary>
abstract class CanvasWalk
{
    Node? _start;

    /// <summary>Goes through one canvas that has a place of its own in the order.</summary>
    public void Run(Canvas canvas)
    {
        float open = 1;
        int clips = 0;
        if (canvas.Node.Parent == null || EnterAbove(canvas.Node.Parent, ref open, ref clips)) Run(canvas.Node, open);
        for (; clips > 0; clips--) LeaveClip();
    }

    /// <param name="open">How much of the walk what lies above the node lets through, see <see cref="Through"/>.</param>
    protected void Run(Node node, float open)
    {
        _start = node;
        Visit(node, open);
    }

    /// <summary>Takes what is on the node itself.</summary>
    protected abstract void Take(Node node, float open);

    /// <summary>How much a group lets through; at 0 nothing below it is visited.</summary>
    protected abstract float Through(Group group);

    /// <summary>Keeps to the box of the node until <see cref="LeaveClip"/>; false when nothing is left to visit there.</summary>
    protected abstract bool EnterClip(Node node);
    protected abstract void LeaveClip();

    void Visit(Node node, float open)
    {
        foreach (var component in node.ComponentSpan)
            if (component is Group { IsOn: true } group) open *= Through(group);
            // A canvas that overrides the order has its own turn; one that is off hides all below.
            else if (component is Canvas canvas && (!canvas.IsOn || canvas.OverrideOrder && node != _start)) return;
        if (open <= 0) return;
        Take(node, open);

        var children = node.ChildSpan;
        if (children.Length == 0) return;
        bool clips = node.Box is { Clips: true };
        if (clips && !EnterClip(node)) return;
        foreach (var child in children)
            if (child.ActiveInTree) Visit(child, open);
        if (clips) LeaveClip();
    }

    /// <summary>What surrounds a canvas holds for it too, though it is visited apart.</summary>
    bool EnterAbove(Node node, ref float open, ref int clips)
    {
        if (node.Parent != null && !EnterAbove(node.Parent, ref open, ref clips)) return false;
        if (node.Get<Canvas>() is { IsOn: false }) return false;
        if (node.Get<Group>() is { IsOn: true } group) open *= Through(group);
        if (open <= 0) return false;
        if (node.Box is not { Clips: true }) return true;
        if (!EnterClip(node)) return false;
        clips++;
        return true;
    }
}
