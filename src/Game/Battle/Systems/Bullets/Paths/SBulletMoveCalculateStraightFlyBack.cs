/*
 * Sends a bullet back to the object at GoIndex once its reflect counter is used up, and marks it
 * for destruction when it arrives or that object is no longer in use.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Home, when it has bounced often enough.</summary>
public sealed class SBulletMoveCalculateStraightFlyBack(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveStraightFlyBack, CBulletMoveData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            ref var path = ref World.Get<CBulletMoveStraightFlyBack>(entity);
            if (!path.IsActive)
            {
                if (World.Get<CBulletReflectCounter>(entity).Value > 0) continue;
                path.IsActive = true;
                // The straight movement must go, or two systems would write the same next
                // position. Homing itself starts with the next update.
                World.Later.Remove<CBulletMoveStraight>(entity);
                continue;
            }
            var place = World.Get<CBulletTransformData>(entity).Position;
            float step = path.Speed * seconds;
            // A step that would reach or pass home counts as arrival: at speed 20 and 0.05
            // seconds, that is anything within 1 unit.
            if (GoManager.GetData(path.GoIndex) is { InUse: true } home && Vector3.Distance(home.Root.Position, place) > step)
                World.Get<CBulletMoveData>(entity).NextPos = place + (home.Root.Position - place).Normalized() * step;
            else World.Get<CDestroy>(entity).Destroy = true;
        }
    }
}
