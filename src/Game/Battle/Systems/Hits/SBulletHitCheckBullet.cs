namespace Brimwold;

public sealed class SBulletHitCheckBullet(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
