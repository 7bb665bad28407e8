namespace Brimwold;

public sealed class SBulletSatelliteDeflection(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
