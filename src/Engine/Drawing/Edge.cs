using System.Numerics;

namespace Brimwold.Engine;

/// <summary>A straight cut through the plane: what lies on the side to which the normal points stays.</summary>
readonly record struct Edge(Vector2 Normal, float Least)
{
    /// <summary>The line through two points; keeps the side on which a third one lies.</summary>
    public static Edge Through(Vector2 a, Vector2 b, Vector2 inside)
    {
        var along = Vector2.Normalize(b - a);
        var normal = new Vector2(-along.Y, along.X);
        var edge = new Edge(normal, Vector2.Dot(a, normal));
        return edge.Distance(inside) >= 0 ? edge : edge.Turned();
    }

    public float Distance(Vector2 p) => Vector2.Dot(p, Normal) - Least;

    /// <summary>Moved into the kept side.</summary>
    public Edge Moved(float by) => this with { Least = Least + by };

    /// <summary>Keeps the other side.</summary>
    public Edge Turned() => new(-Normal, -Least);

    /// <summary>What is left of a convex shape; gives its number of corners, at most one more than before.</summary>
    public int Cut(ReadOnlySpan<Vertex> from, Span<Vertex> to)
    {
        int count = 0;
        for (int i = 0; i < from.Length; i++)
        {
            ref readonly var a = ref from[i];
            ref readonly var b = ref from[i + 1 < from.Length ? i + 1 : 0];
            float da = Distance(a.Position), db = Distance(b.Position);
            if (da >= 0) to[count++] = a;
            if (da >= 0 != db >= 0) to[count++] = Vertex.Between(a, b, da / (da - db));
        }
        return count;
    }
}
