using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// Draws one frame, back to front, into the current target. Only <see cref="Drawable.Draw"/> gets to see it, so it never exists headless.
/// </summary>
public sealed partial class Painter
{
    readonly Batch _batch;
    Matrix3x2 _view = Matrix3x2.Identity;

    internal Painter(Batch batch) => _batch = batch;

    /// <summary>Pixels of the target for one unit of the view; the place may scale further.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>A whole picture, stretched by its slice if it has one. Nothing while its pixels are loading.</summary>
    public void Sprite(Sprite sprite, in Rect target, in Place place, in Paint paint)
    {
        if (sprite.Cut is not { } cut) return;
        var matrix = place.Matrix * _view;
        if (sprite.Slice is { } slice) { Sliced(cut.Region, sprite.Size, slice, target, matrix, paint, place.Alpha); return; }
        Vector2 min = target.Min + cut.Part.Min * target.Size, max = target.Min + cut.Part.Max * target.Size;
        Area(cut.Region.Texture, min, max, new(cut.Region.U0, cut.Region.V1), new(cut.Region.U1, cut.Region.V0), target, matrix, paint, place.Alpha);
    }

    /// <summary>A whole picture in its own shape, its pivot at the origin of the place.</summary>
    /// <param name="scale">Units of the place for one of the picture.</param>
    public void Sprite(Sprite sprite, float scale, in Place place, in Paint paint)
    {
        var size = sprite.Size * scale;
        var corner = -sprite.Pivot * size;
        Sprite(sprite, new Rect(corner.X, corner.Y, size.X, size.Y), place, paint);
    }

    /// <summary>One cell of a picture that is a sheet of equal ones, counted from the upper left.</summary>
    public void Cell(Sprite sheet, int columns, int rows, int cell, in Rect target, in Place place, in Paint paint)
    {
        if (sheet.Cut is not { } cut) return;
        // Where the cell lies in the sheet, and what of it was packed: clear edges are not.
        Vector2 size = new(1f / columns, 1f / rows), corner = new Vector2(cell % columns, rows - 1 - cell / columns) * size;
        Vector2 min = Vector2.Max(corner, cut.Part.Min), max = Vector2.Min(corner + size, cut.Part.Max);
        if (min.X >= max.X || min.Y >= max.Y) return;
        Vector2 stretch = target.Size / size, low = (min - cut.Part.Min) / cut.Part.Size, high = (max - cut.Part.Min) / cut.Part.Size;
        var (texture, left, top, right, bottom) = cut.Region;
        Area(texture, target.Min + (min - corner) * stretch, target.Min + (max - corner) * stretch, new(left + (right - left) * low.X, bottom + (top - bottom) * low.Y),
            new(left + (right - left) * high.X, bottom + (top - bottom) * high.Y), target, place.Matrix * _view, paint, place.Alpha);
    }

    public void Quad(in Region region, in Rect target, in Place place, in Paint paint) =>
        Area(region.Texture, target.Min, target.Max, new(region.U0, region.V1), new(region.U1, region.V0), target, place.Matrix * _view, paint, place.Alpha);

    /// <summary>A plain area with smooth edges.</summary>
    public void Fill(in Rect target, in Place place, in Paint paint)
    {
        var matrix = place.Matrix * _view;
        if (paint.Pie < 1 || OnPixels(target, matrix)) Area(null, target.Min, target.Max, default, default, target, matrix, paint, place.Alpha);
        else Smooth(target, matrix, Look.Of(paint, place.Alpha));
    }

    /// <summary>Triangles of three corners each.</summary>
    public void Triangles(Texture? texture, ReadOnlySpan<Corner> corners, in Place place)
    {
        if (place.Alpha <= 0) return;
        var matrix = place.Matrix * _view;
        Span<Vertex> shape = stackalloc Vertex[3];
        for (int i = 0; i + 2 < corners.Length; i += 3)
        {
            for (int k = 0; k < 3; k++)
            {
                ref readonly var corner = ref corners[i + k];
                shape[k] = new Vertex
                {
                    Position = Vector2.Transform(corner.Position, matrix), Uv = corner.Uv,
                    Color = place.Alpha >= 1 ? corner.Color : Vertex.Mix(0, corner.Color, place.Alpha),
                };
            }
            Shape(texture, shape);
        }
    }

    /// <summary>Starts a picture, or a part of one, in the current target.</summary>
    /// <param name="view">From units to pixels, y down.</param>
    /// <param name="size">Of the target, in pixels.</param>
    internal void Begin(in Matrix3x2 view, Vector2 size)
    {
        _view = view;
        PixelsPerUnit = MathF.Sqrt(MathF.Abs(view.GetDeterminant()));
        // Whoever failed in the picture before may have left something open.
        _clips.Clear();
        _edges.Clear();
        _gathers = false;
        _clip = new Clip(default, size, 0, Open: true);
    }

    /// <summary>Sends what was drawn so far.</summary>
    internal void Flush() => _batch.Flush();
}
