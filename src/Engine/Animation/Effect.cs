namespace Brimwold.Engine;

/// <summary>A drawn series of pictures that plays when its node becomes active.</summary>
public sealed class Effect : Drawable
{
    /// <summary>Name of the series.</summary>
    public string Series { get; set; } = "";

    protected internal override void Draw(Painter painter, in Place place) { }
}
