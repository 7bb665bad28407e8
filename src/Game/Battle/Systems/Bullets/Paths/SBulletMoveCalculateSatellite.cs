namespace Brimwold;

public sealed class SBulletMoveCalculateSatellite(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
