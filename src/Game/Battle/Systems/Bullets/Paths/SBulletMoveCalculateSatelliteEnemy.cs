namespace Brimwold;

public sealed class SBulletMoveCalculateSatelliteEnemy(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
