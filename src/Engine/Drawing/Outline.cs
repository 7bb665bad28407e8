namespace Brimwold.Engine;

/// <summary>
/// Draws everything below its node as one figure, with a rim round the whole of it: for the one who must be found in a crowd.
/// It has one place in the order of the battle and fades as a whole.
/// </summary>
public sealed class Outline : Drawable
{
    readonly DrawList _figure = new();

    /// <summary>Of the rim, in design units of the screen, whatever the view.</summary>
    public float Width { get; set; } = 6;

    /// <summary>Colour of the rim; <see cref="Drawable.Color"/> tints the whole.</summary>
    public Color Rim { get; set; } = Color.White;

    protected internal override bool DrawsBelow => true;

    protected internal override void Draw(Painter painter, in Place place)
    {
        _figure.Clear();
        _figure.AddBelow(Node, new Rect(-1e9f, -1e9f, 2e9f, 2e9f));
        painter.Outlined(_figure, Width, Rim, new Paint(Color), place.Alpha);
    }
}
