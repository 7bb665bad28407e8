/*
 * Computes only points, one Piece apart, round a center; FlushControl_Monster announces the wall
 * and builds it from them later. Widths and heights are full sizes, the radius is not doubled.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Where the pieces of the wall round an arena stand.</summary>
static class FlushBarrier
{
    const float Piece = 1.4f;

    public static List<Vector3> GetCirclePos(Vector3 center, float radius)
    {
        List<Vector3> places = [];
        // Not rounded: radius 7 gives about 31.4, so 32 pieces, and the last gap is narrower, not
        // wider.
        float count = 2 * MathF.PI * radius / Piece;
        for (int i = 0; i < count; i++) places.Add(center + EcsMath.GetDirection(360 * i / count) * radius);
        return places;
    }

    public static List<Vector3> GetRectanglePos(Vector3 center, float width, float height)
    {
        var places = GetTopBottomPos(center, width, height);
        // Starts one piece in, since the rows above and below already hold the corners.
        for (float z = Piece - height / 2; z < height / 2; z += Piece)
        {
            places.Add(center + new Vector3(-width / 2, 0, z));
            places.Add(center + new Vector3(width / 2, 0, z));
        }
        return places;
    }

    /// <summary>Two walls across the street.</summary>
    public static List<Vector3> GetTopBottomPos(Vector3 center, float width, float height)
    {
        List<Vector3> places = [];
        // Runs past the edge to leave no gap: width 5 ends at 3.1, not 1.7.
        for (float x = -width / 2; x < width / 2 + Piece; x += Piece)
        {
            places.Add(center + new Vector3(x, 0, height / 2));
            places.Add(center + new Vector3(x, 0, -height / 2));
        }
        return places;
    }
}
