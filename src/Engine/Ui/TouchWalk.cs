using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Looks for the topmost node that takes a touch.</summary>
sealed class TouchWalk : CanvasWalk
{
    // So far outside of what it presses a hand may shake.
    const float Slack = 30;

    Vector2 _point;
    Node? _hit, _held;
    // The hit is a control, and touched inside its box.
    bool _sure, _early;

    /// <param name="point">In units of the interface.</param>
    /// <param name="held">What a pointer presses: it counts a little larger.</param>
    /// <param name="early">What is just covering the others counts already.</param>
    public Node? Find(Vector2 point, Node? held = null, bool early = false)
    {
        (_point, _hit, _held, _sure, _early) = (point, null, held, false, early);
        foreach (var canvas in Canvases.InOrder()) Run(canvas);
        return _hit;
    }

    /// <summary>Whether a pointer that presses the node is still on it, whatever lies above.</summary>
    public static bool IsNear(Node node, Vector2 point) =>
        node.Box != null && ToLocal(node, point, out var local, out float scale) && node.Box.Area.Grow(Slack / scale).Contains(local);

    protected override void Take(Node node, float open)
    {
        TouchArea? area = null;
        foreach (var component in node.ComponentSpan)
            if (component is TouchArea { IsOn: true } found && (area == null || found is Control)) area = found;
        if (area == null || node.Box == null || !ToLocal(node, _point, out var local, out float scale)) return;

        var box = node.Box.Area;
        bool inside = (node == _held ? box.Grow(Slack / scale) : box).Contains(local);
        if (!inside)
        {
            // A small control is touched around its box too, but takes nothing away from a neighbour that was really touched.
            var least = Rect.Around(box.Center, Vector2.Max(box.Size, area.LeastSize / scale));
            if (!least.Contains(local) || _sure && !LiesOn(_hit!, node)) return;
        }
        foreach (var component in node.ComponentSpan)
            if (component is ITouchShape shape && component.IsOn && !shape.Touches(local)) return;
        (_hit, _sure) = (node, inside && area is Control);
    }

    static bool LiesOn(Node lower, Node node)
    {
        var middle = Vector2.Transform(node.Box!.Area.Center, node.FlatWorld);
        return ToLocal(lower, middle, out var local, out _) && lower.Box!.Area.Contains(local);
    }

    protected override float Through(Group group) => group.CanBeMeant || _early && group.IsComing ? 1 : 0;

    protected override bool EnterClip(Node node) => ToLocal(node, _point, out var local, out _) && node.Box!.Area.Contains(local);

    protected override void LeaveClip() { }

    static bool ToLocal(Node node, Vector2 point, out Vector2 local, out float scale)
    {
        var world = node.FlatWorld;
        scale = MathF.Sqrt(MathF.Abs(world.GetDeterminant()));
        bool visible = Matrix3x2.Invert(world, out var inverse);
        local = Vector2.Transform(point, inverse);
        return visible;
    }
}
