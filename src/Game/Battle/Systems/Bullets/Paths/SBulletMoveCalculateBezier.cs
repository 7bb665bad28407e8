/*
 * Places each bullet by the time it has flown, on a quadratic curve through its start and end.
 */
namespace Brimwold;

/// <summary>Along a curve to its aim.</summary>
public sealed class SBulletMoveCalculateBezier(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveBezier, CBulletMoveData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            var path = World.Get<CBulletMoveBezier>(entity);
            // Held at 1 once the time is up, which also avoids dividing by a Time of 0.
            float time = World.Get<CBulletMoveBezierParam>(entity).Value += seconds, t = time < path.Time ? time / path.Time : 1;
            World.Get<CBulletMoveData>(entity).NextPos = path.StartPos * ((1 - t) * (1 - t)) + path.MiddlePos * (2 * t * (1 - t)) + path.EndPos * (t * t);
        }
    }
}
