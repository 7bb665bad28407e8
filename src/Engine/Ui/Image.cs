namespace Brimwold.Engine;

public enum ImageFit { Stretch, Contain, Cover }

public enum FillFrom { Left, Right, Top, Bottom, Radial }

/// <summary>A picture, or without one a plain area in its colour.</summary>
public class Image : Drawable
{
    public Sprite? Sprite { get; set; }

    /// <summary>Without a picture it is a plain area; off, it shows nothing until it gets one, as in templates that leave the picture to the code.</summary>
    public bool Plain { get; set; } = true;
    public ImageFit Fit { get; set; }

    /// <summary>The part that is shown, 0 to 1. A sliced picture gets shorter and keeps its ends, others are cut.</summary>
    public float Amount { get; set; } = 1;
    public FillFrom From { get; set; }
    public bool Mirrored { get; set; }

    /// <summary>0 = in colour, 1 = grey.</summary>
    public float Grey { get; set; }

    protected internal override void Draw(Painter painter, in Place place) { }
}
