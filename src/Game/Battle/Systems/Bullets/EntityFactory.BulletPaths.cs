/*
 * Turns the flight parameter given to Create into the components that the path systems read. As a
 * rule one component holds what is given and a second, named Param, holds the state that its
 * system advances at each update, so the two must be added together. AddPath picks them by the
 * parameter's type, and AddOrbit serves both kinds of flight round a monster. Only the two
 * straight flights return a flag; the others give 0.
 */
using System.Numerics;

namespace Brimwold;

// How a bullet flies. Each gives the flags that tell of it. What comes down or back does so sooner when it is faster: else it would miss whom it hit.
public static partial class EntityFactory
{
    /// <summary>
    /// Runs after Create has added the transform and the shape, because some cases write to them. A
    /// parameter of a type not listed here adds nothing and logs nothing.
    /// </summary>
    static long AddPath(EntityWorld world, Entity entity, IBulletTypeParam param, Vector3 position, in BulletStats stats)
    {
        float speed = stats.Speed;
        var hero = BattleManager.PlayerState!.Position;
        switch (param)
        {
            case BulletParam_Straight straight:
                world.Add(entity, new CBulletMoveStraight(straight.Direction.Normalized(), speed));
                // With no direction there is no angle to take, so the bullet keeps the one it was
                // created with.
                if (straight.Direction != default) world.Get<CBulletTransformData>(entity).Angle = EcsMath.GetAngle(straight.Direction);
                return ComponentFlags.CBulletMoveStraight;
            case BulletParam_StraightFlyBack home:
                world.Add(entity, new CBulletMoveStraight(home.Direction, speed));
                world.Add(entity, new CBulletReflectCounter(home.ReflectCount));
                world.Add(entity, new CBulletMoveStraightFlyBack(false, home.GoIndex, speed));
                return ComponentFlags.CBulletReflectCounter;
            case BulletParam_FlyBack back:
                // The braking grows with SpeedRate: if speed and rate both double, it still turns
                // after the same time, twice as far out.
                world.Add(entity, new CBulletMoveFlyBack(back.Direction.Normalized(), back.Acceleration * stats.SpeedRate));
                world.Add(entity, new CBulletMoveFlyBackParam(speed));
                break;
            case BulletParam_OffsetWithPlayer:
                world.Add(entity, new CBulletMoveWithPlayerPos(position - hero));
                break;
            case BulletParam_FollowPlayer:
                world.Add(entity, new CBulletMoveFollowPlayer(speed));
                break;
            case BulletParam_Satellite orbit:
                // Here the speed is a turn in degrees a second, not units.
                world.Add(entity, new CBulletMoveSatellite(speed, orbit.Distance, orbit.IsPlayerPos, orbit.StartPos));
                world.Add(entity, new CBulletMoveSatelliteParam(orbit.CurrentAngle));
                if (orbit.DistanceAddition != 0) world.Add(entity, new CBulletMoveSatelliteDeflection(orbit.DistanceAddition));
                break;
            case BulletParam_EnemySatellite orbit:
                AddOrbit(world, entity, orbit);
                break;
            case BulletParam_EnemySatelliteAddtion pulse:
                AddOrbit(world, entity, new(pulse.Radius, pulse.AngleSpeed, pulse.CurrentAngle, pulse.GoIndex));
                world.Add(entity, new CBulletMoveSatelliteEnemyDeflection(
                    pulse.Expend, pulse.Shrink, pulse.TriggerExpendRadius, pulse.TriggerShrinkRadius, pulse.RadiusAddition));
                world.Add<CBulletMoveSatelliteEnemyDeflectionParam>(entity);
                break;
            case BulletParam_Parabola thrown:
                // The throw starts from where the hero is now, not from the position passed in.
                // With gravity scaled by the square of the rate, height and range stay the same
                // while the flight shortens: 10 up against 20 peaks at 2.5, and so does 20 up
                // against 80, in half the time.
                var start = EcsMath.GetDirection(thrown.Angle) * speed;
                // Twice as fast it would rise four times as high, over the heads of those near him.
                world.Add(entity, new CBulletMoveParabola(hero, start.X, start.Z, thrown.Gravity * stats.SpeedRate * stats.SpeedRate));
                world.Add<CBulletMoveParabolaParam>(entity);
                break;
            case BulletParam_Bezier curve:
                // The time comes from the straight distance: 10 units at speed 5 take 2 seconds
                // however far the curve bends, so a bent one is flown faster than its speed says.
                world.Add(entity, new CBulletMoveBezier(Vector3.Distance(curve.Target, position) / speed, position, curve.Target, curve.Middle));
                world.Add<CBulletMoveBezierParam>(entity);
                break;
            case BulletParam_Sin wave:
                world.Add(entity, new CBulletMoveSin(wave.ZScale, wave.XScale, wave.Direction.Normalized(), position, speed));
                world.Add<CBulletMoveSinParam>(entity);
                break;
            case BulletParam_Arc arc:
                world.Add(entity, new CBulletMoveArc(arc.Angle, speed));
                world.Add(entity, new CBulletMoveArcParam(arc.Direction.Normalized()));
                break;
            case BulletParam_WhistleArrow arrow:
                world.Add(entity, new CBulletMoveWhistleArrow(arrow.AngleSpeed, speed));
                world.Add<CBulletMoveWhistleArrowParam>(entity);
                break;
            case BulletParam_Deflection curl:
                world.Add(entity, new CBulletMoveDeflection(speed, curl.AngleSpeedReduce));
                // The radius of a curl is speed over turn, so scaling the turn along with the
                // speed keeps its first circle the same size.
                world.Add(entity, new CBulletMoveDeflectionParam(curl.CurrentAngle, curl.AngleSpeed * stats.SpeedRate));
                break;
            case BulletParam_TrackPlayer track:
                world.Add(entity, new CBulletMoveTrackPlayer(speed, track.IgnoreTrackDuration, track.LimitAngle, track.TotalAngle, track.StartDirection.Normalized()));
                break;
            case BulletParam_Sector sweep:
                // The sector already covers its own width, so only the rest is left to sweep: 120
                // in all with a width of 30 leaves 90.
                world.Add(entity, new CBulletMoveSector(sweep.AngleSpeed, sweep.MaxAngle - stats.ShapeRadian));
                // The width takes the sign of the sweep, so it opens towards the side it moves to.
                ref var shape = ref world.Get<CBulletShapeData>(entity);
                (shape.SectorMarkAngle, shape.SectorRadian) = (sweep.StartAngle, sweep.AngleSpeed < 0 ? -stats.ShapeRadian : stats.ShapeRadian);
                break;
        }
        return 0;
    }

    static void AddOrbit(EntityWorld world, Entity entity, in BulletParam_EnemySatellite orbit)
    {
        world.Add(entity, new CBulletMoveSatelliteEnemy(orbit.AngleSpeed, orbit.Radius, orbit.GoIndex));
        // The centre stays at default until the path system first reads the monster's position.
        world.Add(entity, new CBulletMoveSatelliteEnemyParam(orbit.CurrentAngle, default));
    }
}
