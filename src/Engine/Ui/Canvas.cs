namespace Brimwold.Engine;

/// <summary>
/// The root of a piece of interface. Canvases are drawn, and touched, by their order alone, whatever their depth;
/// one inside another keeps its place in the tree unless it overrides the order.
/// </summary>
public sealed class Canvas : Component
{
    public int Order { get; set; }
    public bool OverrideOrder { get; set; }
}

/// <summary>Makes all below it transparent together, and may keep touches from it.</summary>
public sealed class Group : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>Controls below react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: touches go through all below.</summary>
    public bool TakesTouches { get; set; } = true;
}
