using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Pictures that are stretched but keep the size of their borders.</summary>
public sealed partial class Painter
{
    void Sliced(in Region region, Vector2 size, in Margins slice, in Rect target, in Matrix3x2 matrix, in Paint paint, float alpha)
    {
        // Neighbours share their joints to the last bit, so no pixel between them is left out or drawn twice.
        Span<float> x = stackalloc float[4], y = stackalloc float[4];
        Span<Vector2> u = stackalloc Vector2[3], v = stackalloc Vector2[3];
        int columns = Axis(size.X, target.Width, slice.Left, slice.Right, x, u), rows = Axis(size.Y, target.Height, slice.Bottom, slice.Top, y, v);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                Vector2 min = target.Min + new Vector2(x[column], y[row]), max = target.Min + new Vector2(x[column + 1], y[row + 1]);
                if (min.X >= max.X || min.Y >= max.Y) continue;
                Area(region.Texture, min, max, In(region, u[column].X, v[row].X), In(region, u[column].Y, v[row].Y), target, matrix, paint, alpha);
            }
    }

    /// <summary>Where the joints lie on the target, and from where to where, 0 to 1, each part goes on the picture. Gives the number of parts.</summary>
    static int Axis(float size, float target, float start, float end, Span<float> places, Span<Vector2> parts)
    {
        if (MathF.Abs(target - size) < .01f || start + end <= 0)
        {
            (places[1], parts[0]) = (target, new(0, 1));
            return 1;
        }
        // Too small for both borders: they shrink together.
        float fit = Math.Min(1, target / (start + end));
        (places[1], places[2], places[3]) = (start * fit, target - end * fit, target);
        // A middle that gets shorter shows less of itself: squeezed into a few pixels it would be a blur.
        float middle = (size + start - end) / 2, reach = Math.Min(size - start - end, places[2] - places[1]) / 2;
        (parts[0], parts[1], parts[2]) = (new(0, start / size), new((middle - reach) / size, (middle + reach) / size), new(1 - end / size, 1));
        return 3;
    }

    static Vector2 In(in Region region, float u, float v) =>
        new(region.U0 + (region.U1 - region.U0) * u, region.V1 + (region.V0 - region.V1) * v);
}
