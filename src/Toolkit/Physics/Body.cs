using System.Numerics;

namespace Brimwold;

/// <summary>All points that are at most <paramref name="Radius"/> away from the hull of some corners: a ray, a ball, a capsule, a box.</summary>
readonly record struct Body(Vector3[] Corners, float Radius)
{
    /// <summary>Gilbert, Johnson and Keerthi: the point of (one - other) that is nearest to the origin, found on ever nearer simplices.</summary>
    /// <returns>The way from the other hull to this one, zero when they touch, and where it begins.</returns>
    public (Vector3 Way, Vector3 From) WayFrom(Body other, Vector3 moved)
    {
        const int most = 32;
        var (nearest, from) = (Corners[0] + moved - other.Corners[0], other.Corners[0]);
        var simplex = new List<(Vector3 Difference, Vector3 OnOther)>(4) { (nearest, from) };
        for (int i = 0; i < most && nearest.LengthSquared() > 1e-12f; i++)
        {
            var (mine, theirs) = (Farthest(Corners, -nearest) + moved, Farthest(other.Corners, nearest));
            var difference = mine - theirs;
            // No corner lies nearer than the point that is known.
            if (nearest.LengthSquared() - Vector3.Dot(nearest, difference) <= 1e-6f * nearest.LengthSquared()) break;
            simplex.Add((difference, theirs));
            (nearest, from) = Nearest(simplex);
        }
        return (nearest, from);
    }

    static Vector3 Farthest(Vector3[] corners, Vector3 direction)
    {
        var best = corners[0];
        foreach (var corner in corners.AsSpan(1))
        {
            if (Vector3.Dot(corner, direction) > Vector3.Dot(best, direction)) best = corner;
        }
        return best;
    }

    /// <summary>Leaves in the simplex only the corners that the nearest point lies between.</summary>
    static (Vector3 Point, Vector3 OnOther) Nearest(List<(Vector3 Difference, Vector3 OnOther)> simplex)
    {
        (float Distance, float[] Weights, int Corners) best = (float.MaxValue, [], 0);
        for (int corners = 1; corners < 1 << simplex.Count; corners++)
        {
            var chosen = Enumerable.Range(0, simplex.Count).Where(i => (corners >> i & 1) != 0).Select(i => simplex[i].Difference).ToArray();
            if (Weigh(chosen) is not { } weights) continue;
            float distance = chosen.Zip(weights, static (point, weight) => point * weight).Aggregate(Vector3.Zero, static (sum, part) => sum + part).LengthSquared();
            if (distance < best.Distance) best = (distance, weights, corners);
        }
        var left = Enumerable.Range(0, simplex.Count).Where(i => (best.Corners >> i & 1) != 0).Select(i => simplex[i]).ToArray();
        simplex.Clear();
        simplex.AddRange(left);
        var (point, onOther) = (Vector3.Zero, Vector3.Zero);
        for (int i = 0; i < left.Length; i++)
        {
            point += left[i].Difference * best.Weights[i];
            onOther += left[i].OnOther * best.Weights[i];
        }
        return (point, onOther);
    }

    /// <summary>How much of each corner makes up the point of their line, plane or space that is nearest to the origin; null when it lies outside of them.</summary>
    static float[]? Weigh(Vector3[] corners)
    {
        // Least squares: first + sum(weight * edge) is as short as can be.
        int count = corners.Length - 1;
        var edges = corners.Skip(1).Select(corner => corner - corners[0]).ToArray();
        var matrix = new float[count, count + 1];
        for (int row = 0; row < count; row++)
        {
            for (int column = 0; column < count; column++) matrix[row, column] = Vector3.Dot(edges[row], edges[column]);
            matrix[row, count] = -Vector3.Dot(edges[row], corners[0]);
        }
        for (int pivot = 0; pivot < count; pivot++)
        {
            if (matrix[pivot, pivot] <= 1e-9f) return null;
            for (int row = 0; row < count; row++)
            {
                if (row == pivot) continue;
                float factor = matrix[row, pivot] / matrix[pivot, pivot];
                for (int column = pivot; column <= count; column++) matrix[row, column] -= factor * matrix[pivot, column];
            }
        }
        var weights = new float[count + 1];
        for (int i = 0; i < count; i++) weights[i + 1] = matrix[i, count] / matrix[i, i];
        weights[0] = 1 - weights.Sum();
        return weights.All(static weight => weight >= 0) ? weights : null;
    }
}
