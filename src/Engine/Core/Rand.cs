using System.Numerics;

namespace Brimwold.Engine;

/// <summary>The game's shared source of chance; a seed makes a run repeatable.</summary>
public static class Rand
{
    static Random _source = new();

    public static void Seed(int seed) => _source = new Random(seed);

    /// <summary>From <paramref name="min"/> up to, but not including, <paramref name="max"/>; min when the range is empty.</summary>
    public static int Int(int min, int max) => max <= min ? min : _source.Next(min, max);

    /// <summary>Between the two, both ends included.</summary>
    public static float Float(float min, float max) => min + (max - min) * (_source.Next(0x1000001) / (float)0x1000000);

    /// <summary>0 to 1, both ends included.</summary>
    public static float Unit() => Float(0, 1);

    public static bool Chance(float probability) => _source.NextSingle() < probability;

    /// <summary>A point in the unit disc, evenly spread.</summary>
    public static Vector2 Disc()
    {
        float radius = MathF.Sqrt(_source.NextSingle());
        var (sin, cos) = MathF.SinCos(_source.NextSingle() * MathF.Tau);
        return new Vector2(cos, sin) * radius;
    }
}
