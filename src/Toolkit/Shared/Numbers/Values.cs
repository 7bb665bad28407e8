using System.Numerics;

namespace Brimwold;

/// <summary>Colour in bytes.</summary>
public record struct Color32(byte R, byte G, byte B, byte A);

/// <summary>A box by its middle and half its sides.</summary>
public record struct Bounds(Vector3 Center, Vector3 Extents);

public sealed record Vector4Int(int x, int y, int z, int w)
{
    public Vector4Int() : this(0, 0, 0, 0) { }
    public override string ToString() => $"({x},{y},{z},{w})";
}

/// <summary>The mean of the last places.</summary>
public sealed class Vector2MovingAverage
{
    public static int SampleCount = 10;

    readonly Queue<Vector2> _samples = [];
    readonly int _count = SampleCount;

    public Vector2 Average => _samples.Count == 0 ? default : _samples.Aggregate(Vector2.Zero, static (sum, sample) => sum + sample) / _samples.Count;

    public void Add(Vector2 sample)
    {
        if (_samples.Count == _count) _samples.Dequeue();
        _samples.Enqueue(sample);
    }
}
