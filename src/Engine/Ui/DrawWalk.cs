using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Draws what it comes by.</summary>
sealed class DrawWalk : CanvasWalk
{
    Painter _painter = null!;
    // From the world to the view, where that is not the same.
    Matrix4x4? _toView;

    public void Begin(Painter painter) => (_painter, _toView) = (painter, null);

    /// <summary>Draws a part of the tree as if its root stood at this place.</summary>
    public void Draw(Node root, Painter painter, in Place place)
    {
        if (!Matrix4x4.Invert(root.World, out var inverse)) return;
        (_painter, _toView) = (painter, inverse * new Matrix4x4(place.Matrix));
        Run(root, place.Alpha);
    }

    protected override void Take(Node node, float open)
    {
        foreach (var component in node.ComponentSpan)
        {
            if (component is not Drawable { IsOn: true } drawable || drawable is WorldCanvas) continue;
            try { drawable.Draw(_painter, PlaceOf(node, open)); }
            catch (Exception e) { Log.Exception(e, drawable.GetType().Name); }
        }
    }

    protected override float Through(Group group) => group.Alpha;

    protected override bool EnterClip(Node node)
    {
        _painter.PushClip(node.Box!.Area, PlaceOf(node, 1));
        return true;
    }

    protected override void LeaveClip() => _painter.PopClip();

    Place PlaceOf(Node node, float alpha) => new(_toView is { } toView ? Node.Flat(node.World * toView) : node.FlatWorld, alpha);
}
