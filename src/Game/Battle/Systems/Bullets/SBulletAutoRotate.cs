namespace Brimwold;

public sealed class SBulletAutoRotate(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
