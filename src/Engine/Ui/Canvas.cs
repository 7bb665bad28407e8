namespace Brimwold.Engine;

/// <summary>
/// The root of a piece of interface. Canvases are drawn, and touched, by their order alone, whatever their depth;
/// one inside another keeps its place in the tree unless it overrides the order.
/// </summary>
public sealed class Canvas : Component
{
    public int Order { get; set; }
    public bool OverrideOrder { get; set; }

    protected override void OnEnable() => Canvases.Add(this);
    protected override void OnDisable() => Canvases.Remove(this);
}
