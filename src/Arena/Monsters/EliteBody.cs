using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>A large one: a figure of its own, with a ring round its feet and a badge over its head.</summary>
sealed class EliteBody : Body
{
    readonly Rig _rig = new();
    Node _marks = null!;

    protected override FigureView Draw()
    {
        _rig.Figure = Kind.Figure;
        _marks = new Node("Marks", Node);
        // The ring runs a little outside of the shadow.
        float reach = Kind.Radius * ShadowView.HalfWidth + .3f;
        var ring = new Node("Ring", _marks) { LocalScale = new(reach) };
        ring.Add(new Effect { Series = "EliteRing", Order = (int)Layer.Crowd, Color = Color.Parse(Kind.Ring!) });
        var badge = new Node("Badge", _marks) { LocalPosition = new(0, 0, Kind.Height + .3f) };
        badge.Add(new Effect { Series = "BodyMark", Order = (int)Layer.Crowd });
        return Node.Add(_rig);
    }

    protected override void Walk()
    {
        _marks.Active = true;
        _rig.Play("Move");
    }

    protected override void Fall()
    {
        _marks.Active = false;
        _rig.Play("Death");
    }
}
