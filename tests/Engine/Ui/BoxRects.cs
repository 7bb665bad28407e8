using System.Numerics;

namespace Brimwold.Engine.Tests;

static class BoxRects
{
    /// <summary>Where a box that is not turned lies on the screen.</summary>
    public static Rect InWorld(this Box box)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        box.WorldCorners(corners);
        return Rect.Between(new(corners[0].X, corners[0].Y), new(corners[2].X, corners[2].Y));
    }
}
