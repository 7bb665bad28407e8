using System.Numerics;

namespace Brimwold.Engine;

/// <summary>A band of light that the node draws behind it, narrower and clearer towards its end.</summary>
public sealed class Trail : MovingDrawable
{
    readonly record struct Point(Vector2 Place, float Born);

    const int Most = 32;

    readonly Point[] _points = new Point[Most];
    int _first, _count;
    float _now;

    /// <summary>At the node, in units of the world, or of the interface.</summary>
    public float Width { get; set; } = 10;

    /// <summary>Seconds until it has caught up.</summary>
    public float Lifetime { get; set; } = .3f;

    /// <summary>For a node that jumps to another place: no band leads there.</summary>
    public void Clear() => _count = 0;

    protected override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }

    protected override void Advance(float seconds)
    {
        _now += seconds;
        while (_count > 0 && _now - _points[_first].Born > Lifetime) (_first, _count) = ((_first + 1) % Most, _count - 1);
        var place = Ground.Translation;
        // A long life has its points farther apart.
        if (_count > 0 && (_now - At(_count - 1).Born < Lifetime / (Most - 2) || At(_count - 1).Place == place)) return;
        if (_count == Most) (_first, _count) = ((_first + 1) % Most, _count - 1);
        _points[(_first + _count++) % Most] = new(place, _now);
    }

    protected internal override void Draw(Painter painter, in Place place)
    {
        if (_count == 0 || !Matrix3x2.Invert(Ground, out var home)) return;
        var view = new Place(home * place.Matrix, place.Alpha);
        Span<Corner> band = stackalloc Corner[12];
        var from = Edge(0);
        for (int i = 1; i <= _count; i++)
        {
            var to = Edge(i);
            // Full in the middle, clear at both edges.
            int n = 0;
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                var (a, b) = (from.Middle + from.Aside * side, to.Middle + to.Aside * side);
                band[n++] = new(from.Middle, default, from.Color);
                band[n++] = new(a, default, 0);
                band[n++] = new(to.Middle, default, to.Color);
                band[n++] = new(to.Middle, default, to.Color);
                band[n++] = new(a, default, 0);
                band[n++] = new(b, default, 0);
            }
            painter.Triangles(null, band, view);
            from = to;
        }
    }

    Point At(int index) => index < _count ? _points[(_first + index) % Most] : new(Ground.Translation, _now);

    (Vector2 Middle, Vector2 Aside, uint Color) Edge(int index)
    {
        var point = At(index);
        var along = At(index + 1).Place - At(Math.Max(index - 1, 0)).Place;
        var aside = along == default ? default : Vector2.Normalize(new(-along.Y, along.X));
        float left = Math.Clamp(1 - (_now - point.Born) / Lifetime, 0, 1);
        return (point.Place, aside * (Width / 2 * left), Color.Pack(left));
    }
}
