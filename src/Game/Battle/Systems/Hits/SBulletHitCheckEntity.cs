namespace Brimwold;

public sealed class SBulletHitCheckEntity(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
