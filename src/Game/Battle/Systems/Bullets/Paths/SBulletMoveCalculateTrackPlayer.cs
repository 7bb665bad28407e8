/*
 * Turns homing bullets towards the player and writes their next position. LimitAngle bounds the
 * turn per second and TotalAngle the turn of the whole flight; once that is spent, the bullet
 * keeps its last direction.
 */
namespace Brimwold;

/// <summary>It turns towards the hero as long as it can.</summary>
public sealed class SBulletMoveCalculateTrackPlayer(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveTrackPlayer, CBulletMoveData>();

    public override void Update(float seconds)
    {
        var hero = BattleManager.PlayerState!.Position;
        foreach (var entity in _bullets)
        {
            ref var path = ref World.Get<CBulletMoveTrackPlayer>(entity);
            var place = World.Get<CBulletTransformData>(entity).Position;
            if (path is { IgnoreTrackDuration: > 0 } or { TotalAngle: <= 0 }) path.IgnoreTrackDuration -= seconds;
            else if (hero != place)
            {
                // With LimitAngle 90, 0.1 seconds and 5 left of TotalAngle, the limit is 5 and not
                // 9.
                float limit = Math.Min(path.LimitAngle * seconds, path.TotalAngle);
                // The angle really turned is what gets charged, to whichever side it went.
                path.TotalAngle -= Math.Abs(EcsMath.LimitRotateToDirection_XZ(path.CurrentDirection, hero - place, limit, out var direction));
                path.CurrentDirection = direction;
            }
            World.Get<CBulletMoveData>(entity).NextPos = place + path.CurrentDirection * (path.Speed * seconds);
        }
    }
}
