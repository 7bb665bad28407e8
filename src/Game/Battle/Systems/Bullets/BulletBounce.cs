/*
 * Mirrors a bullet's direction when its next position lies beyond a side, then corrects the
 * position, turns the picture and counts the bounce. One call handles one side at most, x before
 * z, so in a corner the other side waits for a later call.
 */
namespace Brimwold;

/// <summary>Turns bullets back at the sides of a rectangle.</summary>
static class BulletBounce
{
    /// <summary>
    /// Kept in CBulletReflectRectangle, one for each axis. After a bounce at the left that side is
    /// barred until the right one is hit.
    /// </summary>
    const int Left = 4, Right = 8, Top = 1, Bottom = 2;

    /// <summary>Never twice in a row at the same side.</summary>
    /// <param name="sides">x and z.</param>
    public static void Bounce(this EntityWorld world, Entity entity, Rect sides)
    {
        ref var move = ref world.Get<CBulletMoveData>(entity);
        ref var last = ref world.Get<CBulletReflectRectangle>(entity);
        ref var path = ref world.Get<CBulletMoveStraight>(entity);
        var (at, way) = (move.NextPos, path.Direction);
        if (at.X < sides.X && last.LastRefXAxis != Left) (last.LastRefXAxis, path.Direction) = (Left, way with { X = -way.X });
        else if (at.X > sides.Right && last.LastRefXAxis != Right) (last.LastRefXAxis, path.Direction) = (Right, way with { X = -way.X });
        else if (at.Z > sides.Top && last.LastRefYAxis != Top) (last.LastRefYAxis, path.Direction) = (Top, way with { Z = -way.Z });
        else if (at.Z < sides.Y && last.LastRefYAxis != Bottom) (last.LastRefYAxis, path.Direction) = (Bottom, way with { Z = -way.Z });
        else return;
        (move.Correct, move.CorrectPos) = (true, at);
        // Reached only after a bounce, so the angle follows the new direction.
        world.Get<CBulletTransformData>(entity).Angle = EcsMath.GetAngle(path.Direction);
        world.CountBounce(entity);
    }

    /// <summary>For those who fly home after so many.</summary>
    public static void CountBounce(this EntityWorld world, Entity entity)
    {
        // Bullets without a counter are not counted.
        if (!world.Get<CId>(entity).HasFlag(ComponentFlags.CBulletReflectCounter)) return;
        ref var left = ref world.Get<CBulletReflectCounter>(entity);
        // Stops at 0: 2, 1, 0, 0.
        left.Value = Math.Max(left.Value - 1, 0);
    }
}
