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

    /// <summary>A whole picture, stretched by its slice if it has one.</summary>
    public void Sprite(Sprite sprite, in Rect target, in Place place, in Paint paint) { }

    public void Quad(in Region region, in Rect target, in Place place, in Paint paint) =>
        Quad(region.Texture, new(region.U0, region.V1), new(region.U1, region.V0), target, place, paint);

    /// <summary>A plain area.</summary>
    public void Fill(in Rect target, in Place place, in Paint paint) => Quad(null, default, default, target, place, paint);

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
        _clips.Clear();
        _edges.Clear();
        _clip = new Clip(default, size, 0, Open: true);
    }

    internal void End() => _batch.Flush();

    void Quad(Texture? texture, Vector2 low, Vector2 high, in Rect target, in Place place, in Paint paint)
    {
        uint color = paint.Color.Pack(place.Alpha);
        if (color == 0 || paint.Pie <= 0) return;
        var matrix = place.Matrix * _view;
        Vector2 start = Vector2.Transform(target.Min, matrix);
        Vector2 right = new Vector2(matrix.M11, matrix.M12) * target.Width, up = new Vector2(matrix.M21, matrix.M22) * target.Height;
        Vector2 reach = (Vector2.Abs(right) + Vector2.Abs(up)) / 2, middle = start + (right + up) / 2;
        if (_clip.Misses(middle - reach, middle + reach)) return;

        bool whole = paint.Pie >= 1 && _clip.Holds(middle - reach, middle + reach);
        Span<Vertex> own = stackalloc Vertex[whole ? 0 : 4];
        uint slot = 0;
        var corners = whole ? _batch.Quad(texture, out slot) : own;
        uint flash = paint.Flash > 0 ? paint.FlashColor.WithAlpha(1).Pack() & 0xFFFFFF | (uint)(Math.Min(paint.Flash, 1) * 255 + .5f) << 24 : 0;
        uint values = slot | (uint)(Math.Clamp(paint.Grey, 0, 1) * 255 + .5f) << 8;
        corners[0] = new Vertex { Position = start, Uv = low, Color = color, Flash = flash, Values = values };
        corners[1] = new Vertex { Position = start + right, Uv = new(high.X, low.Y), Color = color, Flash = flash, Values = values };
        corners[2] = new Vertex { Position = start + right + up, Uv = high, Color = color, Flash = flash, Values = values };
        corners[3] = new Vertex { Position = start + up, Uv = new(low.X, high.Y), Color = color, Flash = flash, Values = values };
        if (whole) return;
        if (paint.Pie < 1) Pie(texture, corners, paint.Pie, target);
        else Shape(texture, corners);
    }

    /// <summary>The part of a quad from the top clockwise; its moving edge is smooth over a pixel.</summary>
    void Pie(Texture? texture, ReadOnlySpan<Vertex> quad, float amount, in Rect target)
    {
        Vector2 middle = (quad[0].Position + quad[2].Position) / 2;
        Vector2 top = (quad[2].Position + quad[3].Position) / 2, side = (quad[1].Position + quad[2].Position) / 2;
        var (sin, cos) = MathF.SinCos(amount * MathF.Tau);
        Vector2 hand = middle + (side - middle) * (sin / MathF.Abs(target.Width)) + (top - middle) * (cos / MathF.Abs(target.Height));
        // A little before the hand.
        Vector2 shown = middle + (side - middle) * (-cos / MathF.Abs(target.Width)) + (top - middle) * (sin / MathF.Abs(target.Height));

        Span<Vertex> half = stackalloc Vertex[6], part = stackalloc Vertex[8], strip = stackalloc Vertex[8];
        var right = Edge.Through(middle, top, side);
        var left = new Edge(-right.Normal, -right.Least);
        if (amount > .5f) Shape(texture, half[..right.Cut(quad, half)]);
        half = half[..(amount > .5f ? left : right).Cut(quad, half)];

        var hold = Edge.Through(middle, hand, shown);
        Shape(texture, part[..(hold with { Least = hold.Least + .5f }).Cut(half, part)]);
        part = part[..(hold with { Least = hold.Least - .5f }).Cut(half, part)];
        strip = strip[..new Edge(-hold.Normal, -hold.Least - .5f).Cut(part, strip)];
        foreach (ref var corner in strip) corner.Color = Vertex.Mix(0, corner.Color, hold.Distance(corner.Position) + .5f);
        Shape(texture, strip);
    }

    /// <summary>Any convex shape in pixels, cut to the clip.</summary>
    void Shape(Texture? texture, ReadOnlySpan<Vertex> corners)
    {
        if (corners.Length < 3) return;
        Vector2 min = corners[0].Position, max = min;
        foreach (ref readonly var corner in corners[1..]) (min, max) = (Vector2.Min(min, corner.Position), Vector2.Max(max, corner.Position));
        if (_clip.Misses(min, max)) return;
        if (_clip.Holds(min, max)) { Emit(texture, corners); return; }

        Span<Vertex> one = stackalloc Vertex[corners.Length + 4 + _clip.Edges], other = stackalloc Vertex[one.Length];
        corners.CopyTo(one);
        int count = corners.Length;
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
        for (int i = 1; i + 1 < corners.Length; i += 2)
        {
            var quad = _batch.Quad(texture, out uint slot);
            quad[0] = corners[0];
            quad[1] = corners[i];
            quad[2] = corners[i + 1];
            quad[3] = corners[Math.Min(i + 2, corners.Length - 1)];
            foreach (ref var corner in quad) corner.Values = corner.Values & ~255u | slot;
        }
    }
}
