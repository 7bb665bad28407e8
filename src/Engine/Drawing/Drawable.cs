namespace Brimwold.Engine;

/// <summary>
/// Everything that can be seen. Below a <see cref="Canvas"/> it is drawn in the order of the tree; elsewhere it belongs to the
/// battle, lies flat in the ground plane (its x is x, its y is z) and is sorted by <see cref="Order"/>, then by height.
/// </summary>
public abstract class Drawable : Component
{
    /// <summary>Tint; its alpha makes it transparent.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>In the battle: drawn over everything with a smaller one, whatever its height.</summary>
    public int Order { get; set; }

    /// <summary>
    /// In the battle: the farthest that it draws from its node, in its own units. It is left out when that lies outside the view.
    /// </summary>
    protected internal virtual float Reach => float.MaxValue;

    /// <summary>In the interface: how far it draws beyond the box of its node at most. It is left out when nobody would see that.</summary>
    protected internal virtual float Overhang => float.MaxValue;

    /// <summary>In the battle: what lies below its node is drawn by it and by nobody else.</summary>
    protected internal virtual bool DrawsBelow => false;

    /// <summary>Called each frame while it is on. Must not allocate.</summary>
    protected internal abstract void Draw(Painter painter, in Place place);
}
