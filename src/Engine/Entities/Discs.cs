using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Brimwold.Engine;

/// <summary>
/// Discs on the ground, tested eight at a time: thousands of bullets against thousands of monsters are a matter of a millisecond.
/// Each is known by its place in the order in which they were added.
/// </summary>
public sealed class Discs
{
    static int Lanes => Vector256<float>.Count;

    // A multiple of the lanes; behind the last disc stands NaN, which touches nothing.
    float[] _x = [], _y = [], _radius = [];
    int[] _touching = [];

    public int Count { get; private set; }

    public void Clear()
    {
        _x.AsSpan(0, Count).Fill(float.NaN);
        Count = 0;
    }

    public void Add(Vector2 middle, float radius)
    {
        if (Count == _x.Length) Grow();
        Set(Count++, middle, radius);
    }

    public void Set(int disc, Vector2 middle, float radius) => (_x[disc], _y[disc], _radius[disc]) = (middle.X, middle.Y, radius);

    public Vector2 Middle(int disc) => new(_x[disc], _y[disc]);

    /// <summary>All that overlap with this one or just touch it, in their order. Good until the next call.</summary>
    // Wide registers cannot be compiled ahead; at least it does not begin slowly.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public ReadOnlySpan<int> Touching(Vector2 middle, float radius)
    {
        var (x, y, reach) = (Vector256.Create(middle.X), Vector256.Create(middle.Y), Vector256.Create(radius));
        var xs = MemoryMarshal.Cast<float, Vector256<float>>(_x);
        var ys = MemoryMarshal.Cast<float, Vector256<float>>(_y)[..xs.Length];
        var radii = MemoryMarshal.Cast<float, Vector256<float>>(_radius)[..xs.Length];
        int found = 0;
        for (int i = 0; i * Lanes < Count; i++)
        {
            var (dx, dy, near) = (xs[i] - x, ys[i] - y, radii[i] + reach);
            uint hits = Vector256.LessThanOrEqual(dx * dx + dy * dy, near * near).ExtractMostSignificantBits();
            for (; hits != 0; hits &= hits - 1) _touching[found++] = i * Lanes + BitOperations.TrailingZeroCount(hits);
        }
        return _touching.AsSpan(0, found);
    }

    void Grow()
    {
        int size = Math.Max(64, _x.Length * 2);
        Array.Resize(ref _x, size);
        Array.Resize(ref _y, size);
        Array.Resize(ref _radius, size);
        _x.AsSpan(Count).Fill(float.NaN);
        _touching = new int[size];
    }
}
