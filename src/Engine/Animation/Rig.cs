namespace Brimwold.Engine;

/// <summary>An animated figure. The origin of its node is the ground between its feet; it faces right.</summary>
public sealed class Rig : Drawable
{
    /// <summary>Name of the figure below rigs/.</summary>
    public string Figure { get; set; } = "";

    /// <summary>Null shows what belongs to no skin, or to "Default".</summary>
    public string? Skin { get; set; }

    /// <summary>Looped on track 0 from the start.</summary>
    public string? Animation { get; set; }

    protected internal override void Draw(Painter painter, in Place place) { }
}
