using System.Numerics;

namespace Brimwold.Engine;

public partial class Text
{
    /// <summary>All that decides how the mesh looks.</summary>
    readonly record struct Look(int Layout, Vector2 Origin, float Scale, TextPaint Paint, int Glyphs);

    /// <summary>Larger letters are stretched.</summary>
    const float LargestPx = 400;

    readonly TextMesh _mesh = new();
    Look _look;
    Matrix3x2? _last;

    /// <summary>What is written into a field may be much longer than its box, which then lies out of sight.</summary>
    protected internal override float Overhang =>
        2 * Px + (Node.Box is { } box ? Math.Max(0, Math.Max(_layout.Width - box.Width, _layout.Height - box.Height)) : 0);

    protected internal override void Draw(Painter painter, in Place place)
    {
        var layout = Layout;
        if (layout.Letters.IsEmpty || Color.A <= 0) return;
        bool still = _last == null || _last == place.Matrix;
        _last = place.Matrix;

        float shown = TextMesh.Scale(painter, place);
        var paint = new TextPaint(Color.WithAlpha(1), Shade, Ink ?? TextPaint.InkFor(layout.Px), InkColor);
        var look = new Look(layout.Version, Origin(layout), Math.Min(Scale(shown, painter.PixelsPerUnit, still), LargestPx / layout.Px), paint, GlyphPictures.Generation);
        if (look != _look)
        {
            _mesh.Build(layout, look.Origin, look.Scale, paint);
            foreach (var component in Node.ComponentSpan)
                if (component is ITextEffect effect && component.IsOn) effect.Change(_mesh);
            _look = look with { Glyphs = GlyphPictures.Generation };
        }
        _mesh.Draw(painter, new Place(still ? OnPixels(place.Matrix, painter.PixelsPerUnit) : place.Matrix, place.Alpha * Color.A));
    }

    /// <summary>Builds the mesh anew before the next picture, for an effect that has changed.</summary>
    public void Redraw() => _look = default;

    /// <summary>The square that a tag keeps free for a picture, in the space of the node.</summary>
    public Rect IconAt(int index)
    {
        var layout = Layout;
        var line = Origin(layout) + layout.PlaceOf(index);
        return new(line.X, line.Y - (1 - TextLayout.Ascent) * layout.Px, layout.Px, layout.Px);
    }

    /// <summary>The lower left corner of the room in which the text was laid out: a box that follows its text is a little larger.</summary>
    Vector2 Origin(TextLayout layout) =>
        Node.Box?.Area is { } area ? area.Min + (area.Size - layout.Room) * Align.Point() : -layout.Room * Align.Point();

    /// <summary>
    /// The scale for which the glyphs are drawn: the one that is shown. While it changes the old pictures do, unless they get too coarse.
    /// </summary>
    float Scale(float shown, float full, bool still)
    {
        if (still) return shown;
        return _look.Scale > shown * .7f ? _look.Scale : Math.Max(shown, full);
    }

    /// <summary>Moves what stands still by less than a pixel, so that the letters are sharp.</summary>
    static Matrix3x2 OnPixels(Matrix3x2 matrix, float pixels)
    {
        if (matrix.M12 != 0 || matrix.M21 != 0) return matrix;
        matrix.M31 = MathF.Round(matrix.M31 * pixels) / pixels;
        matrix.M32 = MathF.Round(matrix.M32 * pixels) / pixels;
        return matrix;
    }
}

/// <summary>A component beside a text that changes its mesh before it is drawn: moves corners, colours them, adds layers.</summary>
public interface ITextEffect
{
    void Change(TextMesh mesh);
}
