/*
 * Widens the orbit of satellite bullets by DistanceAddition per second, with no limit here: 2 per
 * second over half a second adds 1.
 */
namespace Brimwold;

/// <summary>Its circle grows.</summary>
public sealed class SBulletSatelliteDeflection(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveSatellite, CBulletMoveSatelliteDeflection>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
            World.Get<CBulletMoveSatellite>(entity).Distance += World.Get<CBulletMoveSatelliteDeflection>(entity).DistanceAddition * seconds;
    }
}
