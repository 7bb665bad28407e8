/*
 * Walks node trees and lets the drawables that are on paint themselves, skipping those whose area
 * lies outside the region still in view. Draw and DrawLying set painter, region and projection
 * before they call Run, since the overrides read these fields. EnterClip narrows the region and
 * LeaveClip restores it, in step with the painter's clips.
 */
using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Draws what it comes by, and leaves out what nobody would see.</summary>
sealed class DrawWalk : CanvasWalk
{
    readonly Stack<Rect> _outer = [];
    Painter _painter = null!;
    Rect _seen;
    bool _lies;

    /// <summary>Draws all canvases that stand upright before the screen.</summary>
    public void Draw(Painter painter, List<Canvas> canvases)
    {
        (_painter, _seen, _lies) = (painter, new(0, 0, Screen.Width, Screen.Height), false);
        foreach (var canvas in canvases) Run(canvas);
    }

    /// <summary>Draws a part of the tree that lies flat in the battle.</summary>
    public void DrawLying(Painter painter, Node root, float alpha)
    {
        (_painter, _seen, _lies) = (painter, new(-1e6f, -1e6f, 2e6f, 2e6f), true);
        Run(root, alpha);
    }

    protected override void Take(Node node, float open)
    {
        foreach (var component in node.ComponentSpan)
        {
            if (component is not Drawable { IsOn: true } drawable || drawable is WorldCanvas) continue;
            var matrix = MatrixOf(node);
            // Without a box, or with an Overhang of float.MaxValue, there is no area to test, so
            // it is drawn in any case.
            if (node.Box != null && drawable.Overhang < float.MaxValue && !Cover(matrix, node.Box.Area.Grow(drawable.Overhang)).Overlaps(_seen)) continue;
            try { drawable.Draw(_painter, new(matrix, open)); }
            catch (Exception e) { Log.Exception(e, drawable.GetType().Name); }
        }
    }

    protected override float Through(Group group) => group.Alpha;

    protected override bool EnterClip(Node node)
    {
        var matrix = MatrixOf(node);
        var cover = Cover(matrix, node.Box!.Area);
        if (!cover.Overlaps(_seen)) return false;
        _outer.Push(_seen);
        // The overlap test above keeps this intersection from turning inside out. LeaveClip undoes
        // both pushes, so a false return must come before either.
        _seen = Rect.Between(Vector2.Max(cover.Min, _seen.Min), Vector2.Min(cover.Max, _seen.Max));
        _painter.PushClip(node.Box.Area, new(matrix));
        return true;
    }

    protected override void LeaveClip()
    {
        _seen = _outer.Pop();
        _painter.PopClip();
    }

    Matrix3x2 MatrixOf(Node node)
    {
        if (!_lies) return node.FlatWorld;
        var m = node.World;
        // Keeps world X and Z and drops Y; flat content has no local Z, so that row is left out.
        return new(m.M11, m.M13, m.M21, m.M23, m.M41, m.M43);
    }

    /// <summary>The upright rectangle that a turned one fills.</summary>
    static Rect Cover(in Matrix3x2 matrix, in Rect area)
    {
        var middle = Vector2.Transform(area.Center, matrix);
        // Half of each turned side, made positive and added: 4 by 2 turned a quarter gives (0, 2)
        // + (1, 0), so 2 wide and 4 high.
        var half = Vector2.Abs(new Vector2(matrix.M11, matrix.M12) * area.Width / 2) + Vector2.Abs(new Vector2(matrix.M21, matrix.M22) * area.Height / 2);
        return Rect.Between(middle - half, middle + half);
    }
}
