using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// Places the children of its box; see <see cref="Row"/>, <see cref="Column"/>, <see cref="Grid"/>. Hidden and loose ones are left
/// out. While it is not enabled, the children stand where code puts them.
/// </summary>
public abstract class Arrangement : Component
{
    readonly List<Box> _members = [];

    /// <summary>Between two neighbours, across and down.</summary>
    public Vector2 Gap { get; set { field = value; Changed(); } }

    /// <summary>Where the children stand in room that they do not fill.</summary>
    public Align Align { get; set { field = value; Changed(); } }

    /// <summary>The length that the children need, without the pad.</summary>
    internal abstract float Needs(int axis);

    internal abstract void Arrange(int axis, float start, float room);

    protected void Changed() => Node?.Box?.Invalidate();

    protected override void OnEnable() => Changed();
    protected override void OnDisable() => Changed();

    /// <summary>The children that it places, in their order.</summary>
    private protected List<Box> Members()
    {
        _members.Clear();
        foreach (var node in Node.ChildSpan)
            if (node.Box is { StandsInRow: true } box) _members.Add(box);
        return _members;
    }

    /// <summary>The part of free room that lies before the children.</summary>
    private protected float Before(int axis) => axis == 0 ? Align.Point().X : 1 - Align.Point().Y;
}
