/*
 * Makes the orbit radius of enemy satellite bullets pulse. The state's RadiusAddition is a running
 * offset on top of the path's Radius, and IsPositive tells whether it grows. The place goes into
 * CorrectPos with Correct set, and SBulletMoveAction clears that flag after the step.
 */
namespace Brimwold;

/// <summary>Its circle grows and shrinks.</summary>
public sealed class SBulletSatelliteEnemyDeflection(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveSatelliteEnemy, CBulletMoveSatelliteEnemyDeflection>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            var pulse = World.Get<CBulletMoveSatelliteEnemyDeflection>(entity);
            ref var state = ref World.Get<CBulletMoveSatelliteEnemyDeflectionParam>(entity);
            // A phase that is switched off is skipped, and this update writes no correction.
            if (!(state.IsPositive ? pulse.Expend : pulse.Shrink))
            {
                state.IsPositive = !state.IsPositive;
                continue;
            }
            state.RadiusAddition += (state.IsPositive ? 1 : -1) * pulse.RadiusAddition * seconds;
            var (path, orbit) = (World.Get<CBulletMoveSatelliteEnemy>(entity), World.Get<CBulletMoveSatelliteEnemyParam>(entity));
            ref var move = ref World.Get<CBulletMoveData>(entity);
            (move.Correct, move.CorrectPos) = (true, orbit.CurrentPos + EcsMath.GetDirection(orbit.CurrentAngle) * (path.Radius + state.RadiusAddition));
            // The limits are compared with the offset, not the whole radius: with Radius 5 and
            // ShrinkRadius 2, growth turns just beyond 7.
            if (state.IsPositive && pulse.Shrink && state.RadiusAddition > pulse.ShrinkRadius) state.IsPositive = false;
            else if (!state.IsPositive && pulse.Expend && state.RadiusAddition < pulse.ExpendRadius) state.IsPositive = true;
        }
    }
}
