using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Sheets with a hole.</summary>
public sealed partial class Painter
{
    const int ArcSteps = 16;

    /// <summary>A plain area with an opening. Only the corners of the hole are round.</summary>
    /// <param name="corner">Radius of the hole's corners.</param>
    /// <param name="soft">Width of the band over which its border fades in, half inside and half outside; at least one pixel.</param>
    public void Sheet(in Rect area, in Rect hole, float corner, float soft, in Place place, in Paint paint)
    {
        var matrix = place.Matrix * _view;
        var look = Look.Of(paint, place.Alpha);
        if (look.Color == 0) return;
        if (hole.Width <= 0 || hole.Height <= 0 || !hole.Overlaps(area)) { Fill(area, place, paint); return; }
        float half = Math.Max(soft, 1 / MathF.Sqrt(MathF.Abs(matrix.GetDeterminant()))) / 2;
        corner = Math.Min(corner, Math.Min(hole.Width, hole.Height) / 2);

        PushClip(area, place);
        var outer = hole.Grow(half);
        Solid(new(area.X, outer.Top), new(area.Right, area.Top), matrix, look);
        Solid(new(area.X, area.Y), new(area.Right, outer.Y), matrix, look);
        Solid(new(area.X, outer.Y), new(outer.X, outer.Top), matrix, look);
        Solid(new(outer.Right, outer.Y), new(area.Right, outer.Top), matrix, look);

        Span<Vector2> line = stackalloc Vector2[4 * (ArcSteps + 1)], next = stackalloc Vector2[line.Length];
        Round(outer, corner + half, matrix, line);
        Corners(outer, matrix, line, look);
        // A smooth curve from full to nothing, in a few straight steps.
        int bands = soft > 0 ? 8 : 1;
        for (int i = 1; i <= bands; i++)
        {
            float t = i / (float)bands, before = (i - 1) / (float)bands;
            Round(hole.Grow(half * (1 - 2 * t)), Math.Max(corner + half * (1 - 2 * t), 0), matrix, next);
            Ring(line, next, look, Ease(1 - before), Ease(1 - t));
            next.CopyTo(line);
        }
        PopClip();

        static float Ease(float t) => t * t * (3 - 2 * t);
    }

    void Solid(Vector2 min, Vector2 max, in Matrix3x2 matrix, in Look look)
    {
        if (min.X >= max.X || min.Y >= max.Y) return;
        Polygon([Vector2.Transform(min, matrix), Vector2.Transform(new(max.X, min.Y), matrix), Vector2.Transform(max, matrix), Vector2.Transform(new(min.X, max.Y), matrix)], look);
    }

    /// <summary>What stands between the corners of a rectangle and the round line in it.</summary>
    void Corners(in Rect area, in Matrix3x2 matrix, ReadOnlySpan<Vector2> line, in Look look)
    {
        ReadOnlySpan<Vector2> corners = [area.Max, new(area.X, area.Top), area.Min, new(area.Right, area.Y)];
        for (int i = 0; i < line.Length; i++)
            if (i % (ArcSteps + 1) < ArcSteps)
                Polygon([Vector2.Transform(corners[i / (ArcSteps + 1)], matrix), line[i], line[i + 1]], look);
    }

    /// <summary>The line round a rectangle with round corners, in pixels, from the right upwards to the left.</summary>
    static void Round(in Rect area, float radius, in Matrix3x2 matrix, Span<Vector2> line)
    {
        Vector2 inner = new(area.Width / 2 - radius, area.Height / 2 - radius);
        for (int i = 0; i < line.Length; i++)
        {
            int quarter = i / (ArcSteps + 1), step = i % (ArcSteps + 1);
            var (sin, cos) = MathF.SinCos((quarter + step / (float)ArcSteps) * MathF.PI / 2);
            var side = new Vector2(quarter is 0 or 3 ? 1 : -1, quarter < 2 ? 1 : -1);
            line[i] = Vector2.Transform(area.Center + inner * side + new Vector2(cos, sin) * radius, matrix);
        }
    }

    void Polygon(ReadOnlySpan<Vector2> points, in Look look)
    {
        Span<Vertex> shape = stackalloc Vertex[points.Length];
        for (int i = 0; i < points.Length; i++) shape[i] = new Vertex { Position = points[i], Color = look.Color, Flash = look.Flash, Values = look.Grey };
        Shape(null, shape);
    }
}
