namespace Brimwold;

public sealed class SBulletSatelliteEnemyDeflection(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
