/*
 * Turns rectangles, pies and bands into vertices in pixels, trims them to the current clip and
 * puts them into the batch as quads. Area writes an upright or turned rectangle straight into the
 * batch when nothing has to be cut; otherwise its corners go on to Slice or Shape. Smooth and Ring
 * build untextured pieces with fading borders, which also end in Shape. Shape trims against _clip
 * and _edges as they stand at that moment, so a clip has to be pushed before the drawing it
 * limits, and Emit splits the result into quads.
 */
using System.Numerics;

namespace Brimwold.Engine;

/// <summary>From areas to corners in pixels, cut to what is seen of them.</summary>
public sealed partial class Painter
{
    /// <summary>A straight part of the target; <paramref name="low"/> and <paramref name="high"/> are its corners on the texture.</summary>
    void Area(Texture? texture, Vector2 min, Vector2 max, Vector2 low, Vector2 high, in Rect target, in Matrix3x2 matrix, in Paint paint, float alpha)
    {
        var look = Look.Of(paint, alpha);
        if (look.Color == 0 || paint.Pie <= 0) return;
        Vector2 a = Vector2.Transform(min, matrix), b = Vector2.Transform(new(max.X, min.Y), matrix);
        Vector2 c = Vector2.Transform(max, matrix), d = Vector2.Transform(new(min.X, max.Y), matrix);
        Vector2 least = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), most = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        if (_clip.Misses(least, most)) return;

        // A whole quad is filled in place in the batch, so nothing may return between taking it
        // and setting all four corners. A pie below 1 is never whole, so Slice and Shape read from
        // the stack copy, whose slot stays 0 until Emit sets it.
        bool whole = paint.Pie >= 1 && _clip.Holds(least, most);
        uint slot = 0;
        Span<Vertex> own = stackalloc Vertex[whole ? 0 : 4];
        var corners = whole ? _batch.Quad(texture, out slot) : own;
        uint values = look.Grey | slot;
        corners[0] = new Vertex { Position = a, Uv = low, Color = look.Color, Flash = look.Flash, Values = values };
        corners[1] = new Vertex { Position = b, Uv = new(high.X, low.Y), Color = look.Color, Flash = look.Flash, Values = values };
        corners[2] = new Vertex { Position = c, Uv = high, Color = look.Color, Flash = look.Flash, Values = values };
        corners[3] = new Vertex { Position = d, Uv = new(low.X, high.Y), Color = look.Color, Flash = look.Flash, Values = values };
        if (paint.Pie < 1) Slice(texture, corners, new Pie(target, matrix, paint.Pie));
        else if (!whole) Shape(texture, corners);
    }

    /// <summary>What a pie leaves of an area; its moving edge is smooth over a pixel.</summary>
    void Slice(Texture? texture, ReadOnlySpan<Vertex> corners, in Pie pie)
    {
        // A straight cut adds at most one corner to a convex shape: 4 become at most 5, then 6,
        // then 7.
        Span<Vertex> half = stackalloc Vertex[5], part = stackalloc Vertex[6], strip = stackalloc Vertex[7];
        // Past half, the right side is shown in full and the hand moves through the left one;
        // before that, the hand cuts the right side and the left stays empty.
        if (pie.PastHalf) Shape(texture, half[..pie.Right.Cut(corners, half)]);
        half = half[..(pie.PastHalf ? pie.Left : pie.Right).Cut(corners, half)];
        Shape(texture, part[..pie.Hand.Moved(.5f).Cut(half, part)]);

        // The buffer can be used again, because Shape has already copied its corners into the
        // batch. Now it reaches half a pixel beyond the hand, and the turned cut leaves only the
        // strip one pixel wide.
        part = part[..pie.Hand.Moved(-.5f).Cut(half, part)];
        strip = strip[..pie.Hand.Moved(.5f).Turned().Cut(part, strip)];
        // Distance runs from -.5 to .5 across the strip, so the strength runs from 0 to 1 and
        // meets the full part without a step.
        foreach (ref var corner in strip) corner.Color = Vertex.Mix(0, corner.Color, pie.Hand.Distance(corner.Position) + .5f);
        Shape(texture, strip);
    }

    /// <summary>Whether all edges run along the borders of pixels, so that they are sharp by themselves.</summary>
    static bool OnPixels(in Rect area, in Matrix3x2 matrix)
    {
        // Two opposite corners are enough, as the matrix is also required to have no turn or
        // slant.
        Vector2 a = Vector2.Transform(area.Min, matrix), c = Vector2.Transform(area.Max, matrix);
        return MathF.Abs(matrix.M12) + MathF.Abs(matrix.M21) < 1e-4f && Whole(a.X) && Whole(a.Y) && Whole(c.X) && Whole(c.Y);

        static bool Whole(float v) => MathF.Abs(v - MathF.Round(v)) < .02f;
    }

    /// <summary>A plain area that fades out over the pixel on its border.</summary>
    void Smooth(in Rect area, in Matrix3x2 matrix, Look look)
    {
        Vector2 middle = Vector2.Transform(area.Center, matrix);
        Vector2 right = new Vector2(matrix.M11, matrix.M12) * (area.Width / 2), up = new Vector2(matrix.M21, matrix.M22) * (area.Height / 2);
        float wide = right.Length(), high = up.Length();
        // The lengths are half sides in pixels and divisors below, so an area without extent has
        // to leave here.
        if (look.Color == 0 || wide < 1e-4f || high < 1e-4f) return;
        // Thinner than a pixel: as wide as one, but fainter.
        float faint = Math.Min(1, wide * 2) * Math.Min(1, high * 2);
        if (faint < 1) look = look with { Color = Vertex.Mix(0, look.Color, faint) };
        // Half a side of 10 pixels gives 9.5 inside and 10.5 outside. For a side of .4 pixels,
        // half is .2: the inside shrinks to 0, the outside reaches 1 and the strength is .4, so
        // the slope on both sides adds up to the same .4.
        Vector2 rightIn = right * (Math.Max(wide - .5f, 0) / wide), rightOut = right * (Math.Max(wide + .5f, 1) / wide);
        Vector2 upIn = up * (Math.Max(high - .5f, 0) / high), upOut = up * (Math.Max(high + .5f, 1) / high);

        ReadOnlySpan<Vector2> inner = [middle - rightIn - upIn, middle + rightIn - upIn, middle + rightIn + upIn, middle - rightIn + upIn];
        ReadOnlySpan<Vector2> outer = [middle - rightOut - upOut, middle + rightOut - upOut, middle + rightOut + upOut, middle - rightOut + upOut];
        Polygon(inner, look);
        Ring(inner, outer, look, 1, 0);
    }

    /// <summary>The band between two closed lines with as many points, with its strength on either.</summary>
    void Ring(ReadOnlySpan<Vector2> inner, ReadOnlySpan<Vector2> outer, in Look look, float atInner, float atOuter)
    {
        uint inside = Vertex.Mix(0, look.Color, atInner), outside = Vertex.Mix(0, look.Color, atOuter);
        Span<Vertex> shape = stackalloc Vertex[4];
        for (int i = 0; i < inner.Length; i++)
        {
            // The last point joins the first again. Both lines must run the same way round from
            // matching points, since they are paired by index.
            int next = i + 1 < inner.Length ? i + 1 : 0;
            shape[0] = new Vertex { Position = inner[i], Color = inside, Flash = look.Flash, Values = look.Grey };
            shape[1] = shape[0] with { Position = inner[next] };
            shape[2] = shape[0] with { Position = outer[next], Color = outside };
            shape[3] = shape[0] with { Position = outer[i], Color = outside };
            Shape(null, shape);
        }
    }

    /// <summary>Any convex shape in pixels, cut to the clip.</summary>
    void Shape(Texture? texture, ReadOnlySpan<Vertex> corners)
    {
        // Cuts in Slice may leave nothing, so empty input is normal here.
        if (corners.Length < 3) return;
        Vector2 min = corners[0].Position, max = min;
        foreach (ref readonly var corner in corners[1..]) (min, max) = (Vector2.Min(min, corner.Position), Vector2.Max(max, corner.Position));
        if (_clip.Misses(min, max)) return;
        if (_clip.Holds(min, max)) { Emit(texture, corners); return; }

        // Room for one more corner from each of the four sides and each turned edge. The two
        // buffers swap roles after every cut, so both need the full length.
        Span<Vertex> one = stackalloc Vertex[corners.Length + 4 + _clip.Edges], other = stackalloc Vertex[one.Length];
        corners.CopyTo(one);
        int count = corners.Length;
        // The first _clip.Edges entries of _edges belong to the current clip, including those of
        // the clips around it.
        for (int i = 0; i < 4 + _clip.Edges && count > 0; i++)
        {
            count = (i < 4 ? _clip.Side(i) : _edges[i - 4]).Cut(one[..count], other);
            var cut = other;
            other = one;
            one = cut;
        }
        Emit(texture, one[..count]);
    }

    /// <summary>As a fan of quads; of the last one, two corners may fall together.</summary>
    void Emit(Texture? texture, ReadOnlySpan<Vertex> corners)
    {
        // Five corners give the quads 0 1 2 3 and 0 3 4 4; a triangle gives 0 1 2 2. Fewer than
        // three give none.
        for (int i = 1; i + 1 < corners.Length; i += 2)
        {
            var quad = _batch.Quad(texture, out uint slot);
            quad[0] = corners[0];
            quad[1] = corners[i];
            quad[2] = corners[i + 1];
            quad[3] = corners[Math.Min(i + 2, corners.Length - 1)];
            // The slot is known only once the batch has handed out the quad, and it may differ
            // between quads, so the low eight bits are replaced and the rest of Values is kept.
            foreach (ref var corner in quad) corner.Values = corner.Values & ~255u | slot;
        }
    }
}
